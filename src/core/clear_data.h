// Empties the open tournament, whole or in parts.
#pragma once

#include "core/losses.h"

struct ClearTournament {
    bool players = false, events = false, entries = false, payments = false, days = false, details = false;
};

// Draws, results, schedule and folders always go.
void clear_tournament_data(Database &db, const ClearTournament &what);

Losses tournament_losses(Database &db, const ClearTournament &what); // what would go
