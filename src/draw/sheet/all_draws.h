// "do all draws": makes and saves the draw of every event that has none yet.
#pragma once

#include "platform/database.h"

#include <QStringList>
#include <functional>

struct AllDraws {
    int made = 0;
    QStringList errors;    // a line for each event that has entries or places and still no draw
    QStringList by_chance; // the events whose force draw configuration wasn't asked
    QStringList requests;  // the events that have some which still want a partner, with their number
};

// An event without any entry or place is passed over. What fails in the database ends the run; the draws
// saved until then stay. `progress` hears of each event before its draw is made.
void make_all_draws(
    Database &db, const std::vector<qint64> &eids, AllDraws &done,
    const std::function<void(qint64 eid)> &progress = [](qint64) {});
