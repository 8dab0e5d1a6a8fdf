// Whom a draw doesn't have although he is entered, and what the director laid out by hand in vain.
#pragma once

#include "platform/database.h"

#include <QStringList>

// Texts for the director; none: everybody is drawn.
QStringList left_out_by_do_draw(Database &db, qint64 eid);
QStringList left_out_by_force_draw(Database &db, qint64 eid);

bool has_forced_positions(Database &db, qint64 eid); // somebody was placed by hand
