// Where a set of tables lies: in the open tournament, or among the copies in the browse database.
#pragma once

#include "platform/database.h"

struct Records {
    Database &db;
    QString prefix; // "" the tournament, "peek_", "browse_", "vm4_single_", "vm4_multiple_"
    QString fn;     // in tables of many results files: this one alone; empty: all

    // A database alone is the tournament's.
    Records(Database &database, const QString &table_prefix = {}, const QString &results_file = {})
        : db(database), prefix(table_prefix), fn(results_file)
    {
    }

    bool is_tournament() const { return prefix.isEmpty(); }
    QString table(const char *name) const { return prefix + name; } // its full name
    Conditions of_file() const;                                     // none, unless it is one file of many
    Conditions of_event(qint64 eid) const;
};
