// Fills a new tournament with as much as a figure needs.
#pragma once

#include "platform/database.h"

QString player_name(int number);
void fill(Database &db, int players, int events, int matches);
