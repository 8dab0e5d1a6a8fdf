/*
 * Selects days by the state of their matches: 2 or 2.1 for schedules and player times, 3 for
 * results.
 */
#include "website/days.h"

#include "documents/offered_days.h"

std::vector<Line> schedule_days(Database &db)
{
    return days_with_matches(db, "match_state in ('2', '2.1')", Offered::Days);
}

std::vector<Line> player_times_days(Database &db)
{
    return schedule_days(db);
}

std::vector<Line> results_days(Database &db)
{
    return days_with_matches(db, "match_state='3'", Offered::DaysAndNoDay);
}
