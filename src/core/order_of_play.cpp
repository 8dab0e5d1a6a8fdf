#include "core/order_of_play.h"

namespace {

// Only rows whose numbers change are written: after most edits these are few.
void number_courts(Database &db, const QString &scope, const Values &values)
{
    db.run("update schedule set matchnumber=place, matchnumber_live=live_place from"
           " (select sid as numbered_sid, row_number() over court as place,"
           "  iif(match_state in ('2', '2.1'),"
           "      count(*) filter (where match_state in ('2', '2.1')) over court, 0) as live_place"
           "  from schedule where " +
               scope +
               "  window court as (partition by day_idx, cid order by matchnumber, sid"
               "                   rows unbounded preceding))"
               " where sid=numbered_sid and (matchnumber<>place or matchnumber_live<>live_place)",
           values);
}

} // namespace

void live_match_numbers_do(Database &db, const QString &day)
{
    if (!day.isEmpty()) {
        number_courts(db, "scheduledate=?", {day});
        return;
    }
    // The clipboard keeps the order in which matches were put on it.
    db.run("update schedule set matchnumber_live=0 where day_idx=0 and matchnumber_live<>0");
    number_courts(db, "day_idx<>0", {});
}
