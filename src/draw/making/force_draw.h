// The first round of a knock-out draw, made by hand: as the draw window's "force draw config" has stored it.
#pragma once

#include "draw/making/first_round.h"
#include "events/event_rules.h"

// Its countries and availability marks are taken anew from the players, and stored. Nothing else is.
FirstRound force_first_round(Database &db, const Event &event);
