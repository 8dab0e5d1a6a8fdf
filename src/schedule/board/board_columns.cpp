/*
 * Describes the board's three lists of matches as plain data: columns, control names, tips,
 * filters and messages. The two upper lists share one set of columns, while the court's list has
 * two more, for time and day. The titles must follow the order of the tab-separated fields that
 * top_line and court_line build; a column added on one side only would shift the rest.
 */
#include "schedule/board/board_columns.h"

#include "core/text.h"

namespace {

const QString hold_tip = "hold full refresh", list_is_full = "list is full,cannot hold refresh";

std::vector<StateFilterSetting> state_filters(const QString &list)
{
    // A filter carries its index in `listed_states`, a name made of the state's word and the
    // list's suffix, and the same name behind "schedule.". The suffixes "_top", "_top_cb" and
    // "_bottom" keep the same state's filters in the three lists apart.
    std::vector<StateFilterSetting> settings;
    for (int state = 0; state < static_cast<int>(listed_states.size()); ++state) {
        const QString name = listed_states[state].word + list;
        settings.push_back({state, name, "schedule." + name});
    }
    return settings;
}

QString key_of(const QStringList &lines)
{
    // `join` sets breaks only between lines, so the last line gets its own here.
    return lines.join("\r\n") + "\r\n";
}

WideListShape top_shape(const char *list_name, const char *heading_name, const QString &heading_tip,
                        WideListShape::KeyOpens key_opens)
{
    // "vs" has no tab stop: it is a heading over the end of the player1 column, 14 units before
    // player2 at 160. The other titles stand at 0 or at a tab stop, so a stop that moves must take
    // its title along.
    return {.list_name = list_name,
            .heading_name = heading_name,
            .tab_stops = {25, 50, 160, 270, 300, 380},
            .titles = {{"eid", 0},
                       {"rnd", 25},
                       {"player1", 50},
                       {"vs", 146},
                       {"player2", 160},
                       {"a", 270},
                       {"score", 300},
                       {"details", 380}},
            .heading_tip = heading_tip,
            .key = key_of({"eid=event id", "rnd=round", "player1=player1", "player12=player2",
                           "a=availability restrictions", "score=match score", "details=match details"}),
            .key_opens = key_opens,
            .jump = 6000};
}

} // namespace

MatchListShape unscheduled_list_shape()
{
    return {.list = top_shape("List1", "Label9", "click for key", WideListShape::KeyOpens::ByAnyClick),
            .states = state_filters("_top"),
            .total_name = "Label10",
            .lines_name = "Label23",
            .hold_name = "schedule_hfr",
            .hold_tip = hold_tip,
            .hold_key = "schedule_hfr_upper",
            .hold_refusal = list_is_full,
            .gone = " not found, stale data"};
}

MatchListShape clipboard_list_shape()
{
    return {.list =
                top_shape("List1_cb", "Label9_cb", "click fo rkey", WideListShape::KeyOpens::ByRightClick),
            .states = state_filters("_top_cb"),
            .total_name = "Label10_cb",
            .lines_name = "Label23_cb",
            .hold_name = "cb_hfr",
            .hold_tip = hold_tip + " (clipboard)",
            .hold_key = "cb_hfr_upper",
            .hold_refusal = "cb is full,cannot hold refresh",
            .gone = " not found, stale data"};
}

MatchListShape court_list_shape()
{
    // The time at 270 pushes later columns to the right of where the upper lists have them: "a"
    // from 270 to 310, the score from 300 to 340 and, with the day at 420, the details from 380 to
    // 470.
    const WideListShape list = {
        .list_name = "List4",
        .heading_name = "Label1",
        .tab_stops = {25, 50, 160, 270, 310, 340, 420, 470},
        .titles = {{"eid", 0},
                   {"rnd", 25},
                   {"player1", 50},
                   {"vs", 146},
                   {"player2", 160},
                   {"time", 270},
                   {"a", 310},
                   {"score", 340},
                   {"day", 420},
                   {"details", 470}},
        .heading_tip = "click for key",
        .key = key_of({"eid=event id", "rnd=round", "player1=player1", "player12=player2", "time=matchtime",
                       "a=availability restrictions", "score=match score", "day=schedule day",
                       "details=match details"}),
        .key_opens = WideListShape::KeyOpens::ByRightClick,
        .jump = 6000};
    return {.list = list,
            .states = state_filters("_bottom"),
            .total_name = "Label16",
            .lines_name = "Label25",
            .hold_name = "list4_hfr",
            .hold_tip = hold_tip,
            .hold_key = "schedule_hfr_lower",
            .hold_refusal = list_is_full,
            .gone = " not found,stale data"};
}
