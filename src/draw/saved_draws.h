// Saving, rolling back and deleting draws, knock-out or round robin. Each is one transaction.
//
// The first save of a draw creates its match records. From then on every edit in the draw window goes into
// their working copies at once, and counts for everyone from the next save on; or at once as well, where the
// director wants to save as he goes.
#pragma once

#include "core/losses.h"
#include "draw/event_draw.h"
#include "draw/match_change.h"

#include <functional>

// The first save also marks the event as drawn and makes reserves of entries that weren't drawn. A later one
// makes the edits official; without an edit it writes nothing. Load the draw again afterwards.
void save_draw(Database &db, const Event &event, const EventDraw &draw);

void stamp_draw(Database &db, qint64 eid); // results changed: its picture and paper tell this time
QString stamp_of_draw(Database &db, qint64 eid);

bool has_unsaved_edits(Database &db, qint64 eid);
std::vector<qint64> events_with_unsaved_edits(Database &db);
Losses unsaved_edits(Database &db, qint64 eid); // results, and changes to sides and byes
void save_edits(Database &db, qint64 eid);
void rollback_draw(Database &db, qint64 eid); // to the last save

// Another computer may have saved or dropped them meanwhile: each edited value as a text, by which it is
// found again, saved or not.
QStringList edited_values(Database &db, qint64 eid);
bool are_kept(Database &db, qint64 eid, const QStringList &edited_values);

void delete_draw(Database &db, qint64 eid);
void delete_all_draws(Database &db);

// Carries out an edit of a saved draw: `write` puts the new values into the match records.
void store_edit(Database &db, qint64 eid, bool save_as_you_go, const std::function<void(Into into)> &write);
