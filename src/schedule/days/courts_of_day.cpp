/*
 * Reads the numbered courts of a day and writes a name or start time into the stored court rows.
 * Both setters pass their single field to update_courts, which turns the scope into the condition
 * that picks the rows.
 */
#include "schedule/days/courts_of_day.h"

std::vector<qint64> numbered_courts(Database &db, const QString &day)
{
    // Places without a court of their own have negative ids and so stay out.
    return db.rows("select cid from scheduledays_courts where sdate=? and cid>0 order by cid", {day},
                   [](const Row &row) { return row.number("cid"); });
}

static void update_courts(Database &db, const DayCourt &court, CourtScope scope, const Field &field)
{
    switch (scope) {
    case CourtScope::ThisCourt:
        db.update("scheduledays_courts", {field}, "sdate=? and cid=?", {court.day, court.cid});
        break;
    case CourtScope::AllCourtsOnAllDays:
        // Here neither day nor court of the given place matters, and the condition holds for every
        // row.
        db.update("scheduledays_courts", {field}, "true");
        break;
    case CourtScope::AllCourtsOnThisDay:
        db.update("scheduledays_courts", {field}, "sdate=?", {court.day});
        break;
    case CourtScope::ThisCourtOnAllDays:
        db.update("scheduledays_courts", {field}, "cid=?", {court.cid});
        break;
    }
}

void set_starttime(Database &db, const DayCourt &court, CourtScope scope, const QString &starttime)
{
    update_courts(db, court, scope, {"starttime", starttime});
}

void set_courtname(Database &db, const DayCourt &court, CourtScope scope, const QString &courtname)
{
    update_courts(db, court, scope, {"courtname", courtname});
}
