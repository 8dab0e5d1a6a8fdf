// Players, and courts, whose matches on one day start too soon after each other.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <QStringList>
#include <vector>

struct TimeConflict {
    QString day;
    QString who; // a player's name, or the number of a court
    std::vector<qint64> sids;
    int minutes = 0; // less than these lie between two of them
    bool operator==(const TimeConflict &) const = default;
};

struct TimeConflicts {
    std::vector<TimeConflict> of_players, of_courts; // each by day, then by name or number as text
};
TimeConflicts find_time_conflicts(Database &db, const QStringList &days, int minutes);

// The next draw may get the ids of matches that are gone. False: all are there.
bool drop_gone_matches(std::vector<TimeConflict> &conflicts, Database &db);

std::vector<Line> conflict_days(const std::vector<TimeConflict> &conflicts); // "sat12dec26(5)": its matches
// Those of a day: a heading without an id, then the matches.
std::vector<Line> conflict_lines(Database &db, const std::vector<TimeConflict> &conflicts,
                                 const QString &day);

// Days that have a time to look at, with their marks; the id is `scheduledays.idx`.
std::vector<Line> days_with_open_times(Database &db);
