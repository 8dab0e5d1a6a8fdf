// The short names under which draws show their players, position by position, beside the full ones.
#pragma once

#include "platform/database.h"

#include <QStringList>

struct AliasSource {
    Database &db;
    QString table = "schedule"; // or a match table of the browse database
    qint64 eid = 0;             // 0: every event
    QString results_file = {};  // in a table of many results files: this one alone; empty: all
};
QStringList alias_list(const AliasSource &source);
