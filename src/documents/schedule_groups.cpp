/*
 * Puts matches under headings as they arrive and counts both. The caller sorts the rows by
 * sort_keys, passes them to add one by one and asks for the totals last. Only the group of the
 * match before is remembered, so a row out of order would open its group again and count it twice.
 * The counts are not reset, so each document needs an object of its own.
 */
#include "documents/schedule_groups.h"

// The number goes into the SQL text as it stands, so it must name a column. Outside the order by
// court, cid settles ties between equal numbers.
QString ScheduleGroups::sort_keys(ScheduleOrder order, const QString &number)
{
    switch (order) {
    case ScheduleOrder::ByCourt:
        return "cid, " + number;
    case ScheduleOrder::ByEvent:
        return "eid, " + number + ", cid";
    case ScheduleOrder::ByTime:
        break;
    }
    return "matchtime, " + number + ", cid";
}

void ScheduleGroups::add(Document &document, const Row &match, const QString &line)
{
    const QString earlier = std::exchange(group_, group_of(match));
    // The first match needs its own test: without a time its group is an empty text, equal to the
    // initial one, and it would get no heading.
    if (groups_ == 0 || group_ != earlier) {
        add_texts(document, {"", heading_of(match)});
        ++groups_;
    }
    document.push_back({line, match.number("sid")});
    ++matches_;
}

QString ScheduleGroups::totals() const
{
    // Groups are courts only in this order; in the others their number is left out.
    const QString courts = order_ == ScheduleOrder::ByCourt
                               ? QString(",total %1=%2").arg(words_.courts, QString::number(groups_))
                               : QString();
    return QString("(total %1=%2%3)")
        .arg(matches_ == 1 ? words_.match : words_.matches, QString::number(matches_), courts);
}

QString ScheduleGroups::group_of(const Row &match) const
{
    switch (order_) {
    case ScheduleOrder::ByCourt:
        return match.text("cid");
    case ScheduleOrder::ByEvent:
        // The id and not the name, so that two events with the same name get separate headings.
        return match.text("eid");
    case ScheduleOrder::ByTime:
        break;
    }
    return match.text("matchtime");
}

QString ScheduleGroups::heading_of(const Row &match) const
{
    switch (order_) {
    case ScheduleOrder::ByCourt:
        return court_heading(db_, match.text("scheduledate"), match.number("cid"), words_);
    case ScheduleOrder::ByEvent:
        return match.text("eventname");
    case ScheduleOrder::ByTime:
        break;
    }
    const QString time = match.text("matchtime");
    return "time " + (time.isEmpty() ? "none" : time);
}
