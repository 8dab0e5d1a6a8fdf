// How the names of an entries file become the tournament's. Everything there goes by name, but a file may
// hold several players of one name.
#pragma once

#include "players/player_rules.h"

#include <QStringList>

// A part of a name, with single blanks and a "-" for each "/", which marks a pair in the tournament.
QString stored_name_part(const QString &name);

// All but the first of each name get the next free number behind it, in their entries and requests too:
// "Ben Ek 2". Who is entered comes before who isn't. Answers the new names.
QStringList number_namesakes(Database &db);

// What the open tournament calls a player of an entries file: his name, or that with his number.
QString name_in_tournament(Database &db, const Player &player);
