// One side of a match, with the seven values that a match record keeps of it.
#pragma once

#include "core/names.h"

#include <QString>
#include <optional>

struct Side {
    QString name; // in full: a player, a team, two partners joined by "/", or "bye", "wildcard", "qualifier"
    QString first_round_name; // how round 1 shows it
    QString sub_round_name;   // how the later rounds show it
    QString country;          // a pair's two joined by "/"
    QString seeding;          // a number, "wc", "q", "ll" or none
    QString availability;     // a "." for each partner who can't play at all times
    QString sex;              // "m", "f", "mm", "mf", "fm", "ff" or none

    bool is_open() const { return name.isEmpty(); } // nobody has reached this place yet
    bool operator==(const Side &) const = default;
};

enum class Half { Top, Bottom };

Side side_of_row(const Row &match, Half half); // as it was last saved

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

// The condition for entries that can be drawn: one from an entries file may lack its name, and a pair one of
// its two.
inline const QString can_be_drawn = "(trim(player)<>'' and (sd<>'doubles' or"
                                    " (trim(player) not like '/%' and trim(player) not like '%/')))";

Side side_of_entry(const Row &entry); // still without short names and seeding
Side side_of_placeholder(Placeholder kind);
