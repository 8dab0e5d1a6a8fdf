/*
 * Holds the players and matches of a group in memory and derives the standings from them. Matches
 * are numbered by their order in matches_, which the constructor sets, and player and match
 * numbers become indexes by subtracting 1. Editing a match doesn't touch the standings, which stay
 * as they were until count_standings is called again.
 */
#include "draw/roundrobin/round_robin.h"

#include "core/numbers.h"

#include <algorithm>

RoundRobin::RoundRobin(std::vector<Side> players, Scoring scoring)
    : players_(std::move(players)), scoring_(scoring)
{
    // Four players give 1-2, 1-3, 1-4, 2-3, 2-4 and 3-4 in this order, so 1-4 is match 3.
    for (int top = 1; top <= drawsize(); ++top)
        for (int bottom = top + 1; bottom <= drawsize(); ++bottom) {
            RoundRobinMatch match;
            match.top = top;
            match.bottom = bottom;
            if (scoring == Scoring::PointsAlone)
                match.score = "0/0";
            matches_.push_back(match);
        }
    count_standings();
}

std::vector<MatchPlay> RoundRobin::match_plays() const
{
    std::vector<MatchPlay> plays;
    for (const RoundRobinMatch &match : matches_)
        plays.push_back(match.play);
    return plays;
}

QStringList RoundRobin::names() const
{
    QStringList names;
    for (const Side &player : players_)
        names.append(player.name);
    return names;
}

std::vector<Side *> RoundRobin::sides()
{
    std::vector<Side *> sides;
    // The pointers lead into players_ and hold as long as that vector isn't resized.
    for (Side &player : players_)
        sides.push_back(&player);
    return sides;
}

bool RoundRobin::has_unstored_edits() const
{
    return std::ranges::any_of(matches_, [](const RoundRobinMatch &match) {
        return !are_points(match.points[0]) || !are_points(match.points[1]);
    });
}

const Side &RoundRobin::side(int match_number, Half half) const
{
    const RoundRobinMatch &played = match(match_number);
    return player(half == Half::Top ? played.top : played.bottom);
}

QString RoundRobin::caption(int match_number, Half half) const
{
    // An undecided match has an empty optional, which equals neither half, so no side gets the
    // mark.
    return side(match_number, half).first_round_name + (match(match_number).winner == half ? "*" : "");
}

void RoundRobin::count_standings()
{
    const size_t players = players_.size();
    standings_.has_beaten.assign(players, std::vector<bool>(players));
    standings_.wins.assign(players, 0);
    standings_.places.clear();
    for (int player = 1; player <= drawsize(); ++player)
        standings_.places.push_back({player, 0});

    for (const RoundRobinMatch &match : matches_) {
        // The places still stand in the order of the players here, so a number less 1 finds its
        // player; after the sort below it need not. Points that are no number count as 0.
        standings_.places[match.top - 1].points += points_value(match.points[0]);
        standings_.places[match.bottom - 1].points += points_value(match.points[1]);
        if (!match.winner)
            continue;
        const auto [winner, loser] = *match.winner == Half::Top ? std::pair(match.top, match.bottom)
                                                                : std::pair(match.bottom, match.top);
        standings_.has_beaten[winner - 1][loser - 1] = true;
        ++standings_.wins[winner - 1];
    }
    for (Standings::Place &place : standings_.places)
        place.points = round3(place.points); // or 1.1 + 2.2 would be more than 3.3
    // A stable sort leaves players with equal points in the order of their numbers.
    std::ranges::stable_sort(standings_.places, std::greater(), &Standings::Place::points);
}
