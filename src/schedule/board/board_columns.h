// The columns of the board's three lists of matches, and what else tells them apart.
#pragma once

#include "schedule/match_list.h"

MatchListShape unscheduled_list_shape();
MatchListShape clipboard_list_shape();
MatchListShape court_list_shape();
