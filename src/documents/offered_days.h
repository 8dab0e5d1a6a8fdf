// The days that documents offer: those that have matches for them now, whatever their marks say.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <vector>

// `matches` is their condition. An offered "no day" has the id 0.
enum class Offered { Days, DaysAndNoDay };
std::vector<Line> days_with_matches(Database &db, const QString &matches, Offered offered);

std::vector<Line> days_with_player_times(Database &db);
std::vector<Line> days_with_results(Database &db); // or with group matches that lack only a winner
