/*
 * Takes the given events one by one, makes each missing draw and saves it before the next is
 * begun, and gathers successes, refusals and open points in the caller's `done`.
 */
#include "draw/sheet/all_draws.h"

#include "core/names.h"
#include "doubles/raw_entries.h"
#include "draw/draw_types.h"
#include "draw/making/left_out.h"
#include "draw/saved_draws.h"

namespace {

bool has_entries_or_places(Database &db, qint64 eid)
{
    // No entries but 2 qualifiers is enough; a null in either column makes the sum null, which
    // counts as no places.
    return has_entries(db, eid) ||
           db.exists("select 1 from events where eid=? and wildcards+qualifiers>0", {eid});
}

} // namespace

void make_all_draws(Database &db, const std::vector<qint64> &eids, AllDraws &done,
                    const std::function<void(qint64)> &progress)
{
    for (const qint64 eid : eids) {
        const std::optional<Event> event = read_event(db, eid);
        const DrawType *type = event ? draw_type(event->drawtype) : nullptr;
        // A missing event has a null type too, so `!type` must stand before `event->drawdone`.
        if (!type || event->drawdone || !has_entries_or_places(db, eid))
            continue;
        progress(eid);
        const MadeDraw made = type->make(db, *event);
        if (!made.draw) {
            done.errors.append(event_list_line(eid, event->eventname) + ":" +
                               (QStringList(made.refusal) + left_out_by_do_draw(db, eid)).join(','));
            continue;
        }
        save_draw(db, *event, *made.draw);
        // After the save, so that a throw there leaves this draw uncounted.
        ++done.made;
        if (has_forced_positions(db, eid))
            done.by_chance += event->eventname;
        if (const qint64 requests = open_requests(db, eid); requests > 0)
            done.requests += QString("%1 (%2)").arg(event->eventname).arg(requests);
    }
}
