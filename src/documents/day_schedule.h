// The order of play of one day, by court, by time or by event.
#pragma once

#include "documents/document.h"
#include "documents/schedule_line.h"
#include "schedule/listed_states.h"

struct ScheduleOptions {
    ScheduleOrder order = ScheduleOrder::ByCourt;
    ShownDetails shown = {};
    bool match_ids = false;
    int admin_lines = 0; // empty ones below each match, for notes by hand
    StateFilters filters = {};
};

struct DaySchedule {
    Document lines;
    StateCounts counts; // of all matches on the day's courts, whether shown or not
};
DaySchedule day_schedule(Database &db, const Words &words, const QString &day,
                         const ScheduleOptions &options);

// One of its lines, as the match is now. None: the match is gone.
std::optional<QString> day_schedule_line(Database &db, const Words &words, qint64 sid,
                                         const ScheduleOptions &options);
