// Countries and availability marks: copies of what the register says of the players, taken anew before a
// draw.
#pragma once

#include "draw/event_draw.h"

void pull_ar_countries(Database &db, qint64 eid);    // of the event's entries, without reserves
void pull_ar_countries_fd(Database &db, qint64 eid); // of its hand-made first round
void pull_ar_country(Database &db, qint64 ent_idx);  // of one entry
void pull_ar(Database &db, EventDraw &draw);         // the marks alone, of a draw on show
