// What an event is: which choices go together, how its name and fee are checked, and how it is added, changed
// and deleted with everything that hangs on it.
#pragma once

#include "core/losses.h"
#include "platform/database.h"
#include "platform/line.h"

#include <QString>
#include <QStringList>
#include <functional>
#include <optional>
#include <vector>

// A row of `events`, as far as the director defines it.
struct Event {
    qint64 eid = 0;
    QString eventname;
    QString singdobs = "singles"; // or "doubles"
    QString sex = "male";         // or "female", "mixed", "neutral"
    QString pte = "p";            // players only; "t" teams only, "e" either
    double fee = 0;               // of each player
    QString drawtype = "ko";      // or "rr"
    int pts = 0;                  // scoring mode of a round robin
    bool drawdone = false;
};

Event event_of_row(const Row &row);
std::optional<Event> read_event(Database &db, qint64 eid);
Event require_event(Database &db, qint64 eid); // one that is gone raises DatabaseError

qint64 count_events(Database &db);
std::vector<Line> drawn_events(Database &db); // "(3)Open"

// The condition for entries that can be drawn: one from an entries file may lack its name, and a pair one of
// its two.
inline const QString can_be_drawn = "(trim(player)<>'' and (sd<>'doubles' or"
                                    " (trim(player) not like '/%' and trim(player) not like '%/')))";

// Entries of players and teams, or requests for doubles.
bool has_entries(Database &db, qint64 eid);
// Entries and draws are made for an event's kind: from the first on, the kind stays as it is.
bool is_kind_fixed(Database &db, const Event &event);

// Why the chosen kind can't be; empty: it can.
QString kind_conflict(const Event &event);
bool is_event_name_taken(Database &db, const Event &event); // by another event

// Contradictions between an event's name and its kind, one report line each.
QStringList check_event_names(qint64 eid, const QString &name, const QString &sex, const QString &singdobs);
// Contradictions between all events' names and their kinds, one line each.
QStringList check_all_event_names(Database &db);

double fee_of_text(const QString &text); // a checked text; three decimals, 0 when blank

// The draw type is the director's default: 0 knock-out, 1 to 3 round robin with that scoring mode.
Event insert_event(Database &db, Event event, qint64 default_draw_type);

struct EventChanges {
    bool name = false, kind = false, fee = false;
};
// Stores name and fee, and the kind unless it is fixed. A new name or fee reaches every copy of it.
EventChanges save_event(Database &db, const Event &changed);

// Of these events, what their deletion takes away. Drawn ones stay.
Losses event_losses(Database &db, const std::vector<qint64> &eids);
// Deletes the events with their entries, matches and hand-made draws. Drawn events stay and are returned.
std::vector<qint64> delete_events(
    Database &db, const std::vector<qint64> &eids,
    const std::function<void(int processed)> &progress = [](int) {});
