// Puts many players, teams or entries into one event at once.
#pragma once

#include "platform/database.h"

#include <QStringList>
#include <functional>

struct EntryBatch {
    qint64 target = 0;                              // the event that receives them
    QStringList lines;                              // names, or pairs written "A/B"
    bool as_reserve = false;                        // singles entries only; into a made draw they always are
    std::function<void(int)> progress = [](int) {}; // the number of lines handled so far
};

struct BatchResult {
    QString refusal; // of the batch as a whole: nothing was added
    int added = 0;
    bool as_reserve = false; // what was added are reserves, as the director wanted
    QStringList refusals;    // one line each; what was added beside them stays
};

BatchResult add_entries_of_event(Database &db, qint64 source, const EntryBatch &batch);
BatchResult add_players(Database &db, const EntryBatch &batch);
