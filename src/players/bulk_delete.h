// Deletes many players and teams at once. Who is entered in an event stays.
#pragma once

#include "platform/database.h"

#include <QStringList>
#include <functional>
#include <vector>

// For the question before they are deleted: ",Ann Lee has paid 20". Empty: nobody has, of those who would go.
QString payments_lost(Database &db, const std::vector<qint64> &pids);

struct BulkDelete {
    int deleted = 0;
    QStringList refusals; // one line for each player who stays
};

BulkDelete delete_players(Database &db, const std::vector<qint64> &pids,
                          const std::function<void(int deleted)> &progress);
