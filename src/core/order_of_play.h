// The order in which the matches of a court are played.
#pragma once

#include "platform/database.h"

#include <QString>

// Numbers the matches of every court of a day 1, 2, 3, ... in the order they have, and among them those that
// can be played now. An empty day means all days. Belongs into the transaction that changed a match.
void live_match_numbers_do(Database &db, const QString &day);
