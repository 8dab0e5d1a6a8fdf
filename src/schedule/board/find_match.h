// Where on the board a match is found.
#pragma once

#include "schedule/days/courts_of_day.h"

#include <optional>

struct FoundMatch {
    DayCourt place; // no day: among the unscheduled matches or on the clipboard
    QString match_state;
    qint64 eid = 0;
};
std::optional<FoundMatch> find_match(Database &db, qint64 sid);
