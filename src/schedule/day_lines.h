// The tournament's days and the courts of a day as lines, with the marks of the matches that they had at the
// last count.
#pragma once

#include "core/courts.h"
#include "platform/line.h"
#include "schedule/days/courts_of_day.h"

#include <vector>

// "fri05oct07+?"; the id is `scheduledays.idx`. The condition is one on `scheduledays`.
std::vector<Line> day_lines(Database &db, const QString &condition = "true");
QString day_of_line(const QString &line); // "fri05oct07"
QString day_of_line(const Line &line);    // the same; empty for the matches without a day, whose id is 0

// "court 3+?"; the id is the court's. Those without a court of their own stand last.
std::vector<Line> court_lines(Database &db, const Words &words, const QString &day);

CourtOfDay court_of_day(Database &db, const DayCourt &court); // empty for a court that the day doesn't have
