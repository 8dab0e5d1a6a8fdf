// What a command takes away, counted and worded for the question before it.
#pragma once

#include "platform/database.h"

class Losses {
public:
    Losses &add(qint64 count, const QString &one, const QString &several = {}); // else `one` with an "s"
    Losses &add(const Losses &more);

    bool nothing() const { return things_ == 0; }
    qint64 things() const { return things_; }          // more than one are asked about
    QString text() const { return parts_.join(", "); } // "8 results, 15 places in the schedule, 1 note"

private:
    qint64 things_ = 0;
    QStringList parts_;
};

Losses places_in_schedule(qint64 count);

// Of these matches: results and running scores, places in the order of play, and notes.
Losses match_losses(Database &db, const QString &where = "1", const Values &values = {});
Losses note_losses(Database &db, const QString &where = "1", const Values &values = {}); // these alone
