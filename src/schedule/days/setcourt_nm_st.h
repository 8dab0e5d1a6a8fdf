// Sets or clears the start time of a court, or of many at once.
#pragma once

#include "schedule/days/courts_of_day.h"

#include <QWidget>
#include <optional>

// Start times are texts such as "nb 09:30", or empty. Returns the new one; none: closed without a change.
std::optional<QString> set_court_starttime(QWidget *caller, const DayCourt &court, const QString &starttime);
