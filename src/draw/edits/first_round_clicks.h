// What clicks in the first round of a knock-out draw do for its names, countries and seeds.
#pragma once

#include "draw/sheet/knockout_view.h"

void take_first_round_edits(KnockoutClicks &clicks);
