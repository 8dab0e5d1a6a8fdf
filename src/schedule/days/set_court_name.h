// Gives a court its name or location.
#pragma once

#include "schedule/days/courts_of_day.h"

#include <QWidget>
#include <optional>

std::optional<QString> set_court_name(QWidget *caller, const DayCourt &court,
                                      const QString &name); // the new one; none: closed without a change
