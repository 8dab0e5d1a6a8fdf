// The match records of a draw, as they are created at its first save.
#pragma once

#include "events/event_rules.h"

// Creates the records of a knock-out draw, without sides, and returns the id of the first; the others follow
// it. Inside the caller's transaction; the event has no records.
qint64 add_draw_stub(Database &db, const Event &event, int drawsize);
