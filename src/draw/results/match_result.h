// Results stored by match id: the draw window has its own way, for an edit there can wait for a save.
#pragma once

#include "core/program.h"
#include "draw/side.h"

#include <optional>

struct MatchResult {
    std::optional<Half> winner; // none: the match is undecided
    QString score, long_score;
    double points1 = 0, points2 = 0; // of the top and the bottom side of a round-robin match

    bool operator==(const MatchResult &) const = default;
};

// The match that the winner of a knock-out match goes on to; after the final, the record of the event's
// winner.
struct FollowingMatch {
    qint64 sid;
    Half half; // that the winner takes
    QString scheduledate;
    bool is_decided;
};
std::optional<FollowingMatch> following_match(Database &db, qint64 sid);

// Writes the result into the match and its winner into the following one. Inside the caller's transaction,
// which then derives the match states and renumbers the days. False: there is no such match.
bool write_result(Database &db, qint64 sid, const MatchResult &result);

// One result and everything that follows from it.
bool store_result(Program &program, qint64 sid, const MatchResult &result);
