#include "documents/offered_days.h"

#include "schedule/day_lines.h"

static QString is_day_of(const QString &match_states)
{
    return "sdate in (select scheduledate from schedule where match_state in (" + match_states + "))";
}

std::vector<Line> days_with_player_times(Database &db)
{
    return day_lines(db, is_day_of("'2', '2.1', '3'"));
}

std::vector<Line> days_with_results(Database &db)
{
    const QString has_results = is_day_of("'2.1', '3'");
    std::vector<Line> days =
        db.rows("select ind from scheduledays where sdate='' and " + has_results, {}, [](const Row &row) {
            return Line{"no day" + row.text("ind"), 0};
        });
    const std::vector<Line> others = day_lines(db, has_results);
    days.insert(days.end(), others.begin(), others.end());
    return days;
}
