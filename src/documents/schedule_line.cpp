/*
 * Makes the line of a match in two steps: schedule_texts takes the parts from the row, and
 * schedule_line joins them for the wanted order. What the heading of a group already says can thus
 * be left out or moved without reading the row again.
 */
#include "documents/schedule_line.h"

#include "core/courts.h"
#include "core/match_states.h"
#include "core/text.h"
#include "draw/match_rows.h"

QStringList schedule_orders(const Words &words)
{
    // The position in this list is used as a ScheduleOrder, so the two must keep the same order.
    return {"by " + words.court, "by time", "by event"};
}

ScheduleTexts schedule_texts(const Row &match, const Words &words, const ShownDetails &shown)
{
    const QString state = match.text("match_state");
    const QString top = detailed_side(match, Half::Top, shown);
    const QString bottom = detailed_side(match, Half::Bottom, shown);
    // Just a played match has its sides joined by the outcome; in every other state they read "A
    // vs B", even if there is a score. An unfinished match gets "(to finish)" before its score.
    return {
        .number = order_number_text(match.number("matchnumber_live"), match.number("matchnumber")),
        .court = in_brackets(words.court + " " + cid_tag_text(match.number("cid"))),
        .sides = state == match_played ? played_sides(top, bottom, winner_of_played(match))
                                       : top + " vs " + bottom,
        .time = match.text("nbat") + match.text("matchtime"),
        .event = match.text("eventname"),
        .round = match.text("rname"),
        .score = (state == match_unfinished ? " (to finish) " : "") + score_text(match, shown),
        .note = in_brackets(match.text("mg_matchnote")),
    };
}

QString schedule_line(const ScheduleTexts &texts, ScheduleOrder order, const Words &words)
{
    // Bound by position: the names must follow the fields of ScheduleTexts, and a new field needs
    // a name here.
    const auto &[number, court, sides, time, event, round, score, note] = texts;
    const QString match = words.match + " " + number + " " + court + " " + sides;
    switch (order) {
    // The court is left out, as it heads the group. Match 3 starts with "(3) " and its sides;
    // empty parts still leave their blanks.
    case ScheduleOrder::ByCourt:
        return "(" + number + ") " + sides + " " + time + " " + event + " " + round + " " + score + " " +
               note;
    case ScheduleOrder::ByEvent:
        return event + " " + match + " " + time + " " + round + " " + score + " " + note;
    case ScheduleOrder::ByTime: // which heads its group
        return match + "  " + score + " " + event + " " + round + " " + note;
    }
    // Reached only with a value outside the enum.
    return {};
}
