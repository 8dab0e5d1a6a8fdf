// Writes the open tournament's events, players and entries in the form that the online entry service
// delivers.
#pragma once

#include "core/records.h"
#include "interchange/doubles_form.h"

#include <QStringList>

struct EntriesFile {
    QStringList lines;
    int left_out = 0; // entries of players who aren't in the register
    // What the form has no place for
    int requests_left_out = 0, pairs_left_out = 0;
    int reserves = 0; // who stand there as entered

    QStringList remarks() const; // what the director is told of all this
};
// The file holds the players' passwords: it is for its owner's eyes alone.
[[nodiscard]] bool write_entries_file(const EntriesFile &file, const QString &path);

EntriesFile entries_file(Database &db, const QString &tournament_name, DoublesForm doubles);
