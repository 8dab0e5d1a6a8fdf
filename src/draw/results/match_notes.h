// The notes of a match: one for each player whom it is known to have, and one for the match as a whole. A
// player's goes when he leaves the match or somebody else takes his place there.
#pragma once

#include "platform/database.h"

#include <map>

struct MatchNotes {
    struct Player {
        QString name, note;
    };
    std::map<int, Player> players; // by their places 1 to 4, the top side's first
    QString general;
};

std::optional<MatchNotes> read_match_notes(Database &db, qint64 sid);
void save_match_notes(Database &db, qint64 sid, const MatchNotes &notes);
void clear_all_match_notes(Database &db); // of all matches of the tournament
