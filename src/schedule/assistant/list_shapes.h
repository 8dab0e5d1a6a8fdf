// The columns of the assistant's lists, and what else tells them apart.
#pragma once

#include "schedule/match_list.h"

MatchListShape match_list_shape(const Words &words);
MatchListShape players_matches_shape(const Words &words);
WideListShape conflict_list_shape(const Words &words);
WideListShape player_list_shape();
