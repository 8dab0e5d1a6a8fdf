// Deals matches over the courts of a day, like cards: one for each court, then the next round, later by the
// minutes that a match is allowed. They come behind the matches that a court has already.
#pragma once

#include "schedule/days/match_times.h"

#include <functional>

struct Dealing {
    std::vector<qint64> sids; // in the order in which they are dealt
    QString day;
    qint64 day_idx = 0;
    std::vector<qint64> courts = {}; // at least one
    MatchTime start = {};            // of the first round; empty: the matches get no times
    int minutes = 0;
};

struct DealtMatch {
    qint64 sid = 0, cid = 0;
    MatchTime time;
    bool operator==(const DealtMatch &) const = default;
};

// `progress` hears of each court that gets a match, and of 0 when the matches are numbered.
std::vector<DealtMatch> deal_matches(
    Program &program, const Dealing &dealing,
    const std::function<void(qint64 cid)> &progress = [](qint64) {});
