// Everything in a tournament goes by name, but an entries file may hold several players of one name.
#pragma once

#include "players/player_rules.h"

#include <QStringList>

// All but the first of each name get the next free number behind it, in their entries and requests too:
// "Ben Ek 2". Answers the new names.
QStringList number_namesakes(Database &db);

// What the open tournament calls a player of an entries file: his name, or that with his number.
QString name_in_tournament(Database &db, const Player &player);
