#include "events/late_entries.h"

QString as_reserves(Database &db, qint64 eid, const ShownDraw &shown_draw)
{
    if (db.exists("select 1 from events where eid=? and drawdone", {eid}))
        return ",as reserves (draw done)";
    // The first save of a new draw makes reserves of all whom it doesn't have.
    const bool has_new_draw = !shown_draw.refuse_removal(eid).isEmpty();
    return has_new_draw ? ",as reserves (draw not saved yet)" : "";
}
