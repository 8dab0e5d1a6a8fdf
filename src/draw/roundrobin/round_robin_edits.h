// Results that are entered in the grid of a round robin.
#pragma once

#include "draw/roundrobin/round_robin.h"

// The side wins, or its win is taken back.
void click_side(RoundRobinMatch &match, Half side);

// What follows of the points or of the winner, as the group scores. Points that are no number change nothing.
void apply_scoring(RoundRobinMatch &match, Scoring scoring);

// Stores the result that the draw holds for the match. Nothing is stored of a draw that was never saved, nor
// points that are no number.
void store_result(Database &db, qint64 eid, const RoundRobin &draw, int match, bool save_as_you_go);
