/*
 * Lists the players of one event or of all events by draw position, with their short names.
 * alias_list reads the match records in order of event and match, puts the event's name above its
 * first record, and lets each record contribute the positions that it is the first to show. Round
 * robins and knock-out draws differ in which records those are.
 */
#include "draw/texts/alias_list.h"

#include "core/names.h"
#include "draw/event_draw.h"
#include "draw/side.h"

namespace {

QString alias(const Row &match, Half half)
{
    const Side side = side_of_row(match, half);
    // Three equal names are written once; otherwise they are joined, as in "full=first=sub".
    if (all_three_equal(side.name, side.first_round_name, side.sub_round_name))
        return side.first_round_name;
    // In a knock-out draw a name that stands for no real player gets one word instead of three.
    // Open sides are let through to the joined form.
    if (match.text("drawtype") != "rr" && !is_real_name(side.name, Reading::AsWritten) && !side.is_open())
        return placeholder_kind(side.name, Reading::AsWritten) == Placeholder::Bye ? "bye"
                                                                                   : side.first_round_name;
    return QStringList{side.name, side.first_round_name, side.sub_round_name}.join('=');
}

QString position_line(qint64 position, const Row &match, Half half)
{
    return QString("(%1)").arg(position) + alias(match, half);
}

// Player 1 of a group meets every other in its first matches.
QStringList round_robin_lines(const Row &match)
{
    // In a group of 4, match 1 gives positions 1 and 2, and matches 2 and 3 give 3 and 4 through
    // their bottom sides; from match 4 on everybody is listed already. The position is taken from
    // rid, which has to run along with the match number here.
    const qint64 number = match.number("rid");
    if (number == 1)
        return {position_line(1, match, Half::Top), position_line(2, match, Half::Bottom)};
    if (match.number("match") < match.number("ds"))
        return {position_line(number + 1, match, Half::Bottom)};
    return {};
}

QStringList knockout_lines(const Row &match)
{
    if (match.number("rid") != 1)
        return {};
    // Match 3 of round 1 holds positions 5 and 6.
    const qint64 bottom = 2 * match.number("match");
    return {position_line(bottom - 1, match, Half::Top), position_line(bottom, match, Half::Bottom)};
}

} // namespace

QStringList alias_list(const Records &records, qint64 eid)
{
    const Conditions chosen = eid == 0 ? records.of_file() : records.of_event(eid);
    QStringList lines{"alias(full name,first round name,sub-round name)", ""};
    qint64 shown = 0;
    records.db.each("select " + match_columns(records) + " from " + records.table("schedule") + " where " +
                        chosen.all() + " order by eventname, eid, match, rid",
                    chosen.values, [&](const Row &match) {
                        // Starting from 0 makes the first event differ from the one before, yet
                        // without an empty line above it. The query has to keep an event's records
                        // together, or its name would appear repeatedly.
                        const qint64 earlier = std::exchange(shown, match.number("eid"));
                        if (earlier != shown)
                            lines += earlier == 0 ? QStringList{match.text("eventname")}
                                                  : QStringList{"", match.text("eventname")};
                        lines +=
                            match.text("drawtype") == "rr" ? round_robin_lines(match) : knockout_lines(match);
                    });
    return lines;
}
