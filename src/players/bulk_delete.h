// Deletes many players and teams at once. Who is entered in an event stays.
#pragma once

#include "platform/database.h"

#include <QStringList>
#include <functional>
#include <vector>

// For the question before they are deleted: ",12 players,Ann Lee has paid 20". Who would stay doesn't count;
// of a single one only the money is named.
QString players_lost(Database &db, const std::vector<qint64> &pids);

struct BulkDelete {
    int deleted = 0;
    QStringList refusals; // one line for each player who stays
};

BulkDelete delete_players(Database &db, const std::vector<qint64> &pids,
                          const std::function<void(int deleted)> &progress);
