// What clicks in the sheet of a knock-out draw do for results.
#pragma once

#include "draw/sheet/knockout_view.h"

void take_results_in_sheet(KnockoutClicks &clicks);
void send_byes_through(KnockoutView &view);
