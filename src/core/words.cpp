/*
 * Lists the sports on offer, each with its words, in a table that is built at the first call and
 * then shared.
 */
#include "core/words.h"

const std::vector<Sport> &sports()
{
    // The words are given by position, in the order of Words. Pool and snooker have equal ones, so
    // words alone do not identify a sport.
    static const std::vector<Sport> all = {
        {"tennis", {"court", "courts", "match", "matches", "c", "m"}},
        {"golf", {"tee", "tees", "match", "matches", "t", "m"}},
        {"soccer", {"pitch", "pitches", "match", "matches", "p", "m"}},
        {"pool", {"table", "tables", "match", "matches", "t", "m"}},
        {"snooker", {"table", "tables", "match", "matches", "t", "m"}},
        {"darts", {"board", "boards", "match", "matches", "b", "m"}},
        {"chess", {"board", "boards", "game", "games", "b", "g"}},
        {"squash", {"court", "courts", "match", "matches", "c", "m"}},
        {"badminton", {"court", "courts", "match", "matches", "c", "m"}},
    };
    return all;
}
