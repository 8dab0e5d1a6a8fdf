// The order in which the matches of a court are played.
#pragma once

#include "core/program.h"
#include "schedule/days/courts_of_day.h"

// Two matches change places on their court; each place keeps its time. False: one of them stands there no
// more, and nothing was changed.
bool exchange_matches(Program &program, const DayCourt &court, qint64 sid, qint64 neighbour);

// Matches without a time come first. Returns the court's matches in their new order.
std::vector<qint64> order_court_by_time(Program &program, const DayCourt &court);
