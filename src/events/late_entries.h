// What the director is told of those who are added to an event when its draw is made already.
#pragma once

#include "core/shown_draw.h"
#include "platform/database.h"

// Behind their number: ",as reserves" and why. Empty: the next draw has them.
QString as_reserves(Database &db, qint64 eid, const ShownDraw &shown_draw);
