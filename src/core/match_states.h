// How far a match is, as `schedule.match_state` says it. A text: "2.1" is no number between others.
#pragma once

#include "platform/database.h"

constexpr auto match_bye = "0";
constexpr auto match_open = "1"; // a side isn't known yet
constexpr auto match_live = "2"; // can be played
constexpr auto match_unfinished = "2.1";
constexpr auto match_played = "3";

// The condition, in any match table, for a match of a group that nobody has won: both sides have the same
// points. It is over, unless the director has marked it as unfinished.
inline const QString is_level = "(drawtype='rr' and mwttt='' and mwtag='' and points1=points2 and points1>0)";

// The condition for a match of a group that has points, but no winner yet, as nobody clicked him.
inline const QString is_undecided =
    QString("(drawtype='rr' and match_state='%1' and mwttt='' and (points1<>0 or points2<>0))")
        .arg(match_live);

// Derives the states of one event's matches, or of all, from their sides and results. Only "unfinished" is
// the director's own.
void update_match_states(Database &db, qint64 eid);
void update_all_match_states(Database &db);

// Marks live matches as unfinished, or unfinished ones as live; others stay as they are. A match with level
// points can be marked alone. Returns those changed.
std::vector<qint64> set_unfinished(Database &db, const std::vector<qint64> &sids, bool unfinished);
