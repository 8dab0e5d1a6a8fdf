/*
 * Writes played matches day by day and, within a day, court by court. Days without results are
 * dropped first, so that no title stands over nothing; then each day is appended and its count
 * goes into the total at the end. Lines are added to the given document, which keeps what it
 * already holds.
 */
#include "documents/results_by_schedule.h"

#include "core/courts.h"
#include "core/match_states.h"
#include "documents/result_lines.h"
#include "draw/match_rows.h"

QStringList days_played(Database &db, const QStringList &days)
{
    QStringList played;
    // The days keep the order in which they were given, and a day given twice is listed twice.
    for (const QString &day : days)
        if (!day.isEmpty() &&
            db.exists("select 1 from schedule where scheduledate=? and match_state=?", {day, match_played}))
            played << day;
    return played;
}

CourtResults add_results_of_day(Document &document, Database &db, const Words &words, const QString &day,
                                const ResultsLayout &layout)
{
    CourtResults results;
    qint64 court = 0; // matches without a court that come first need no heading
    // Sorting by court first is needed: a heading is written at each change of court, so mixed
    // rows would repeat headings and count a court more than once.
    db.each(matches_where + "scheduledate=? and match_state=? and cid<>? order by cid, matchnumber",
            {day, match_played, cid_day_clipboard}, [&](const Row &match) {
                // Stores the new court and yields the one before. Courts 0, 0, 2, 2, 3 give
                // headings before the third and the fifth match: 5 matches and 2 courts.
                const qint64 earlier = std::exchange(court, match.number("cid"));
                if (court != earlier) {
                    add_texts(document, {"", court_heading(db, day, court, words)});
                    ++results.courts;
                }
                document.push_back({top_first(result_texts(match, layout.shown), layout.blanks_before_score),
                                    match.number("sid")});
                ++results.matches;
            });
    return results;
}

void add_results_of_days(Document &document, Database &db, const Words &words, const QStringList &days,
                         const ResultsLayout &layout)
{
    const QString rule(40, '-');
    int matches = 0;
    for (const QString &day : days_played(db, days)) {
        add_texts(document, {rule, "results by schedule for " + day});
        matches += add_results_of_day(document, db, words, day, layout).matches;
    }
    // Written even if no day has results; the total is then 0.
    add_texts(document, {rule, "", QString("(total %1=%2)").arg(words.matches, QString::number(matches)), "",
                         created_text()});
}
