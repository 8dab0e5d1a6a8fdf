// Reads entries files: into the open tournament, or into the tables in which they are browsed.
#pragma once

#include "core/clear_data.h"
#include "core/faults.h"
#include "core/program.h"
#include "core/records.h"

#include <QStringList>

// What a file's events, players and entries take the place of.
constexpr ClearTournament replaced_by_entries = {.players = true, .events = true, .entries = true};

struct LoadedEntries {
    int without_player = 0, without_event = 0; // entries left out, for the file doesn't name it
    QStringList numbered; // the new names of those who shared theirs with an earlier player or team
    QString renamed;      // the tournament's name, where the file changed it
};
// Puts the file's events, players and entries in place of all that the tournament held but its days, courts
// and details. None: it is no whole entries file, or holds what can't be stored, and nothing has changed.
[[nodiscard]] OrFault<LoadedEntries> load_entries(Program &program, const QString &text);

// Replaces what the tables hold by what there is of a file, and answers the name of its tournament. None: it
// holds what can't be stored, and the tables are as they were.
OrFault<QString> read_entries_to_browse(const Records &tables, const QString &text);
