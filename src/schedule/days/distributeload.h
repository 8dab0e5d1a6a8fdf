// Asks over which courts of a day matches are dealt, and when the first of them start; then deals them.
#pragma once

#include "schedule/days/dealing.h"

#include <QWidget>

// Matches, day and first match number are the caller's. Returns the places given; none: nothing was dealt.
std::vector<DealtMatch> distribute_load(QWidget *caller, const Dealing &dealing);
