/*
 * Finds the days that have at least one match for a document, by a condition that each kind of
 * document supplies.
 */
#include "documents/offered_days.h"

#include "core/match_states.h"
#include "schedule/day_lines.h"

std::vector<Line> days_with_matches(Database &db, const QString &matches, Offered offered)
{
    // The condition stands alone behind "where", so one with "or" in it needs no brackets.
    const QString has_matches = "sdate in (select scheduledate from schedule where " + matches + ")";
    const std::vector<Line> dated = day_lines(db, has_matches);
    if (offered == Offered::Days)
        return dated;

    // Days without a date are found through matches whose scheduledate is empty too. They are
    // listed before the dated ones, each told apart by its ind, as in "no day2".
    std::vector<Line> days =
        db.rows("select ind from scheduledays where sdate='' and " + has_matches, {}, [](const Row &row) {
            return Line{"no day" + row.text("ind"), 0};
        });
    days.insert(days.end(), dated.begin(), dated.end());
    return days;
}

std::vector<Line> days_with_player_times(Database &db)
{
    return days_with_matches(db, "match_state in ('2', '2.1', '3')", Offered::Days);
}

std::vector<Line> days_with_results(Database &db)
{
    return days_with_matches(db, "match_state in ('2.1', '3') or " + is_undecided, Offered::DaysAndNoDay);
}
