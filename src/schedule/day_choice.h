// A drop-down list of the tournament's days.
#pragma once

#include "platform/line.h"

#include <QComboBox>
#include <vector>

// The chosen day stays, while it is there, whatever its number and marks are by now.
void refill_days(QComboBox *box, const std::vector<Line> &days);
