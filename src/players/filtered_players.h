// A list of players and teams to select from.
#pragma once

#include "core/filtered_list.h"
#include "players/players_filter.h"

struct FilteredPlayers : FilteredList {
    FilteredPlayers(const Names &names, QWidget *parent)
        : FilteredList("players", names, {ask_player_filter, player_filter_lines}, filtered_players, parent)
    {
    }
};
