// Matches that lose their days or times by a command, counted and worded for the question before it.
#pragma once

#include "core/losses.h"
#include "core/words.h"

#include <vector>

enum class Lose { Places, Times }; // a place goes with its time

struct LostPlaces {
    Losses losses;   // without byes, which nobody sees in the schedule
    qint64 days = 0; // on which they stand
    qint64 played = 0;

    // "This will take away 6 places in the schedule (2 of played matches),continue?"; empty if nothing goes.
    QString question(const Words &words) const;
};
LostPlaces lost_places(Database &db, Lose lose, const QString &where, const Values &values);
LostPlaces lost_places(Database &db, Lose lose, const std::vector<qint64> &sids);

// Before a command on chosen lines, which is easily given with one too many of them: one that plays no more,
// or of another day. Empty: there is nothing to ask.
QString question_before_loss(Database &db, const Words &words, Lose lose, const std::vector<qint64> &sids);
