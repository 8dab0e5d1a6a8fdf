// The days that the website's schedules, player times and results offer: those that have matches for them
// now, whatever their marks say.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <vector>

std::vector<Line> schedule_days(Database &db);
std::vector<Line> player_times_days(Database &db);
std::vector<Line> results_days(Database &db); // "no day" has the id 0
