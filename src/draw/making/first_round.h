// What making a knock-out draw gives: its first round, or why there is none.
#pragma once

#include "draw/side.h"

#include <QStringList>
#include <vector>

struct FirstRound {
    std::vector<Side> sides; // by position; none: refused
    QString refusal;
    QStringList report;       // the refusal at length, where one line can't say it
    int last_name_number = 0; // see `DisplayNames`
};
