// What the first round of a knock-out draw refuses. Each answers with the refusal as the director reads it;
// empty: all is well.
#pragma once

#include "draw/sheet/knockout_sheet.h"

// A reserve who is in the draw already, a pair also by one of its two.
QString reserve_refusal(const KnockoutSheet &sheet, const QString &reserve, const QString &singdobs);

struct ShortNames {
    QString first_round, sub_round;
};
// By itself; then beside those of the other places.
struct ShortNameRefusal {
    QString text;
    bool is_sub_round = false; // which of the two is at fault
};
ShortNameRefusal short_name_refusal(const ShortNames &names, const QString &singdobs);
ShortNameRefusal used_name_refusal(const KnockoutSheet &sheet, int place, const ShortNames &names);
