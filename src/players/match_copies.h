// What matches copy of the register: their players' countries, and marks for who can't play at all times.
#pragma once

#include "players/player_rules.h"

struct CountryChange {
    QString player;
    std::optional<QString> before; // else it doesn't matter
    QString now;
};
// The country of a match's side, "gbr" or a pair's "gbr/fra", after one of its players got another one. Where
// it wasn't the player's before, the director has set it himself, and it stays.
QString followed_country(const QString &side, const QString &country, const CountryChange &change);

// After the player was saved. Nobody can set a country in a group: there it follows in any case.
void renew_match_copies(Database &db, const Player &before, const Player &now);
