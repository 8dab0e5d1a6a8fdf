/*
 * Toggles the winner of a match and derives its points or its score, in memory alone.
 */
#include "draw/roundrobin/round_robin_edits.h"

void click_side(RoundRobinMatch &match, Half side)
{
    if (match.winner == side)
        match.winner.reset();
    else
        match.winner = side;
}

void apply_scoring(RoundRobinMatch &match, Scoring scoring)
{
    if (scoring == Scoring::WinIsPoint) {
        // An undecided match equals neither half and gets 0 for both sides, which also takes back
        // an earlier 1.
        match.points = {match.winner == Half::Top ? "1" : "0", match.winner == Half::Bottom ? "1" : "0"};
    } else if (scoring == Scoring::PointsAlone && are_points(match.points[0]) &&
               are_points(match.points[1])) {
        match.score = score_of_points(match.points[0], match.points[1]);
        match.long_score.clear();
    }
}
