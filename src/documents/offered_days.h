// The days that documents offer: those that have matches for them now, whatever their marks say.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <vector>

std::vector<Line> days_with_player_times(Database &db);
std::vector<Line> days_with_results(Database &db); // "no day" has the id 0
