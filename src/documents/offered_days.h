// The days that documents offer: those that have matches for them now, whatever their marks say.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <vector>

// States as SQL lists them: "'2', '2.1'". An offered "no day" has the id 0.
enum class Offered { Days, DaysAndNoDay };
std::vector<Line> days_with_matches(Database &db, const QString &match_states, Offered offered);

std::vector<Line> days_with_player_times(Database &db);
std::vector<Line> days_with_results(Database &db);
