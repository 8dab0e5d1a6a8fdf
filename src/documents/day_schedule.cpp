#include "documents/day_schedule.h"

#include "core/courts.h"

namespace {

QString line_of(const Row &match, const Words &words, const ScheduleOptions &options)
{
    const QString id = options.match_ids ? "[mid=" + match.text("sid") + "] " : "";
    return id + schedule_line(schedule_texts(match, words, options.shown), options.order, words);
}

QString sort_keys(ScheduleOrder order)
{
    switch (order) {
    case ScheduleOrder::ByCourt:
        return "cid, matchnumber";
    case ScheduleOrder::ByEvent:
        return "eid, matchnumber, cid";
    case ScheduleOrder::ByTime:
        break;
    }
    return "matchtime, matchnumber, cid";
}

// A group's heading stands above the first match that has another value here than the one before it.
QString group_of(const Row &match, ScheduleOrder order)
{
    switch (order) {
    case ScheduleOrder::ByCourt:
        return match.text("cid");
    case ScheduleOrder::ByEvent:
        return match.text("eid");
    case ScheduleOrder::ByTime:
        break;
    }
    return match.text("matchtime");
}

QString heading_of(Database &db, const Row &match, ScheduleOrder order, const Words &words)
{
    switch (order) {
    case ScheduleOrder::ByCourt:
        return court_heading(db, match.text("scheduledate"), match.number("cid"), words);
    case ScheduleOrder::ByEvent:
        return match.text("eventname");
    case ScheduleOrder::ByTime:
        break;
    }
    const QString time = match.text("matchtime");
    return "time " + (time.isEmpty() ? "none" : time);
}

QString totals(int matches, int groups, ScheduleOrder order, const Words &words)
{
    const QString courts = order == ScheduleOrder::ByCourt
                               ? QString(",total %1=%2").arg(words.courts, QString::number(groups))
                               : QString();
    return QString("(total %1=%2%3)")
        .arg(matches == 1 ? words.match : words.matches, QString::number(matches), courts);
}

} // namespace

DaySchedule day_schedule(Database &db, const Words &words, const QString &day, const ScheduleOptions &options)
{
    const ScheduleOrder order = options.order;
    DaySchedule schedule;
    Document &lines = schedule.lines;
    add_texts(lines, {tournament_title(db),
                      "schedule (" + schedule_orders(words)[static_cast<int>(order)] + ") for " + day});

    int matches = 0, groups = 0;
    QString group;
    db.each("select * from schedule where scheduledate=? and cid not in (0, ?, ?) order by " +
                sort_keys(order),
            {day, cid_clipboard, cid_day_clipboard}, [&](const Row &match) {
                const QString state = match.text("match_state");
                schedule.counts.add(state);
                if (!options.filters.show(state))
                    return;
                const QString earlier = std::exchange(group, group_of(match, order));
                if (groups == 0 || group != earlier) {
                    add_texts(lines, {"", heading_of(db, match, order, words)});
                    ++groups;
                }
                lines.push_back({line_of(match, words, options), match.number("sid")});
                add_texts(lines, QStringList(options.admin_lines, QString()));
                ++matches;
            });

    add_texts(lines, {"", totals(matches, groups, order, words), "", created_text()});
    return schedule;
}

std::optional<QString> day_schedule_line(Database &db, const Words &words, qint64 sid,
                                         const ScheduleOptions &options)
{
    return db.row("select * from schedule where sid=?", {sid},
                  [&](const Row &match) { return line_of(match, words, options); });
}
