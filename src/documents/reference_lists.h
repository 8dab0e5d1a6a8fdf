// The players and the country codes as lists to look things up in.
#pragma once

#include "documents/document.h"

struct PlayerColumns {
    bool rating = false, ranking = false, country = false;
};
Document player_list(Database &db, const PlayerColumns &shown);
Document country_code_list(Database &init_db);
