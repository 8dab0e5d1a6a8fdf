// The dialog that chooses the reserve for a place in the first round of a knock-out draw.
#pragma once

#include "draw/sheet/knockout_view.h"

qint64 choose_reserve(KnockoutView &view, int place); // an entry's id; 0: none
