// What match records say of their winner, and queries for them.
#pragma once

#include "draw/side.h"

#include <optional>

std::optional<Half> winner_half(const Row &match); // none: nobody has won, or neither side

// Of a played match; none: it was drawn. A winner who is neither side counts as the bottom one.
std::optional<Half> winner_of_played(const Row &match);

// "Ann Fox* bt Bea Cox", "Ann Fox drew with Bea Cox"
QString played_sides(const QString &top, const QString &bottom, std::optional<Half> winner);

// Begins a query for the matches of lists and documents, with the columns that they read: to sort whole rows
// takes much longer.
inline const QString matches_where =
    "select sid, eid, rid, rname, rsname, eventname, singdobs, match_state, mtttt, mtfrn, mtseeding,"
    " mt_country, mtar, mbttt, mbfrn, mbseeding, mb_country, mbar, mwttt, p1, p2, p3, p4, matchscore,"
    " matchlongscore, points1, points2, scheduledate, day_idx, cid, nbat, matchtime, matchnumber,"
    " matchnumber_live, p1_matchnote, p2_matchnote, p3_matchnote, p4_matchnote, mg_matchnote,"
    " iif(drawtype='rr', (select pts from events where events.eid=schedule.eid), 0) as scoring"
    " from schedule where ";

// The condition for a player's matches in any match table, by his whole name or a part of it. Finds the
// "winner" rows of the draws, too.
enum class NameSearch { Equals, Contains };
Conditions has_player(const QString &name, NameSearch search = NameSearch::Equals);
