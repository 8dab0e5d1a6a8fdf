/*
 * Builds the printable schedule of one day from the matches in the database. Rows arrive in the
 * sort order of the chosen grouping, pass the state filter and go through ScheduleGroups into the
 * document, with the totals at the end. line_of words the match for the whole list and for
 * day_schedule_line alike, so a single line read again has the same form.
 */
#include "documents/day_schedule.h"

#include "core/courts.h"
#include "documents/schedule_groups.h"
#include "draw/match_rows.h"

namespace {

QString line_of(const Row &match, const Words &words, const ScheduleOptions &options)
{
    const QString id = options.match_ids ? "[mid=" + match.text("sid") + "] " : "";
    return id + schedule_line(schedule_texts(match, words, options.shown), options.order, words);
}

} // namespace

DaySchedule day_schedule(Database &db, const Words &words, const QString &day, const ScheduleOptions &options)
{
    const ScheduleOrder order = options.order;
    DaySchedule schedule;
    Document &lines = schedule.lines;
    add_texts(lines, {tournament_title(db),
                      "schedule (" + schedule_orders(words)[static_cast<int>(order)] + ") for " + day});

    ScheduleGroups groups(db, words, order);
    // Matches without a court and those on the two clipboards are left out.
    db.each(matches_where + "scheduledate=? and cid not in (0, ?, ?) order by " +
                ScheduleGroups::sort_keys(order, "matchnumber"),
            {day, cid_clipboard, cid_day_clipboard}, [&](const Row &match) {
                const QString state = match.text("match_state");
                // Counted before the filter, so that hidden matches are in the counts too.
                schedule.counts.add(state);
                if (!options.filters.show(state))
                    return;
                groups.add(lines, match, line_of(match, words, options));
                add_texts(lines, QStringList(options.admin_lines, QString()));
            });

    add_texts(lines, {"", groups.totals(), "", created_text()});
    return schedule;
}

std::optional<QString> day_schedule_line(Database &db, const Words &words, qint64 sid,
                                         const ScheduleOptions &options)
{
    // Looks up by sid alone: day, court and filters are not checked again.
    return db.row(matches_where + "sid=?", {sid},
                  [&](const Row &match) { return line_of(match, words, options); });
}
