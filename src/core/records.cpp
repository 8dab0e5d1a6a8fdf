/*
 * Builds the conditions that keep a query to one results file and, on top, one event.
 */
#include "core/records.h"

Conditions Records::of_file() const
{
    Conditions conditions;
    if (!fn.isEmpty())
        conditions.add("fn=?", {fn});
    return conditions;
}

Conditions Records::of_event(qint64 eid) const
{
    Conditions conditions = of_file();
    conditions.add("eid=?", {eid});
    return conditions;
}
