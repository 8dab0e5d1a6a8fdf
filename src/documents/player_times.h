// When and where the players play: all players on chosen days, or one of them.
#pragma once

#include "documents/document.h"
#include "schedule/listed_states.h"

#include <QStringList>

enum class TimeFilter { Explicit, NotExplicit, Either };
QStringList time_filters(); // as the director chooses among them, in the same order

struct PlayerTimesOptions {
    StateFilters filters = {};
    TimeFilter time = TimeFilter::Either;
    bool match_context = false; // both sides of the match behind each line
};

struct PlayerTimes {
    Document lines;
    StateCounts counts; // of all matches on courts of these days, whether listed or not
};
PlayerTimes player_times(Database &db, const Words &words, const QStringList &days,
                         const PlayerTimesOptions &options);

// Whatever can be played, on every day.
Document times_of_player(Database &db, const Words &words, const QString &player);
