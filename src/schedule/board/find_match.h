// Where a match is found: on the board, and in its draw.
#pragma once

#include "schedule/days/courts_of_day.h"

#include <optional>

struct FoundMatch {
    DayCourt place; // no day: among the unscheduled matches or on the clipboard
    QString match_state;
    qint64 eid = 0;
    qint64 rid = 0; // its round in the draw, -1 in a round robin
};
std::optional<FoundMatch> find_match(Database &db, qint64 sid);
