// How much each player still has to play, and has played.
#pragma once

#include "platform/database.h"
#include "platform/line.h"

#include <QString>
#include <vector>

struct PlayerCount {
    QString name; // as it was met first
    int live = 0, unfinished = 0, dead = 0;
    bool operator==(const PlayerCount &) const = default;
};
std::vector<PlayerCount> count_players(Database &db); // partners each by himself

enum class PlayerOrder { Name, Live, Dead, Unfinished };
void order_players(std::vector<PlayerCount> &players, PlayerOrder order, bool descending);

QString player_line(const PlayerCount &player); // live, dead, unfinished, name
QString player_of_line(const QString &line);
