/*
 * Words the warnings about whom a draw would leave out: requests that still lack a partner and,
 * for a draw made by hand, entries that stand on none of its positions. An empty list means there
 * is nothing to warn of.
 */
#include "draw/making/left_out.h"

#include "doubles/raw_entries.h"
#include "events/event_rules.h"

QStringList left_out_by_do_draw(Database &db, qint64 eid)
{
    const qint64 requests = open_requests(db, eid);
    if (requests == 0)
        return {};
    return {(requests == 1 ? "1 request still wants" : QString("%1 requests still want").arg(requests)) +
            " a partner (resolve doubles)"};
}

QStringList left_out_by_force_draw(Database &db, qint64 eid)
{
    QStringList texts = left_out_by_do_draw(db, eid);
    // The "exists" makes this 0 when no configuration is stored, so its absence isn't reported as
    // lacking everybody.
    const qint64 entries =
        db.number("select count(*) from evententries where eid=?1 and reserve=0 and " + can_be_drawn +
                      " and exists (select 1 from force_draw where eid=?1)"
                      " and trim(player) collate vmtext not in"
                      " (select trim(player) from force_draw where eid=?1)",
                  {eid});
    if (entries > 0)
        texts.prepend(QString("the force draw configuration lacks %1 ").arg(entries) +
                      (entries == 1 ? "entry" : "entries"));
    return texts;
}

// Positions laid out with nothing but byes count as none.
bool has_forced_positions(Database &db, qint64 eid)
{
    return db.exists(
        "select 1 from force_draw where eid=? and trim(player) collate vmtext not in ('', 'bye')", {eid});
}
