/*
 * Describes the assistant's lists as plain data: control names, column places, titles, tips,
 * filters and selection. The two match lists take their columns from match_columns() and differ in
 * names, states and setting keys, so a column changed there changes in both. The titles repeat the
 * numbers of the tab stops, and the two must be changed together.
 */
#include "schedule/assistant/list_shapes.h"

#include "core/match_states.h"

namespace {

// Builds both texts around the word of the state: with a word w, match_list_shape() gets the name
// w_top and the key be.w_top_birdseye. match_state must be one of the listed states, as its index
// is used unchecked.
StateFilterSetting filter_of(const char *match_state, const QString &name_end, const QString &key_start,
                             const QString &key_end)
{
    const int state = listed_state_index(match_state);
    const QString word = listed_states[state].word;
    return {state, word + name_end, key_start + word + key_end};
}

WideListShape match_columns(const char *list_name, const char *heading_name, const Words &words, int jump)
{
    const QStringList key = {"day=schedule day",
                             "cid=" + words.court + " id",
                             "mid=" + words.match + " id",
                             "eid=event id",
                             "rnd=round",
                             "p1=player1",
                             "p2=player2",
                             "time=matchtime",
                             "a=availability restrictions",
                             "score=matchscore",
                             "details=match details"};
    // Two of the 12 titles have no tab stop, which leaves 10 stops: day starts at 0, and vs at 246
    // lies inside the column of p1, 14 before p2.
    return {.list_name = list_name,
            .heading_name = heading_name,
            .tab_stops = {50, 70, 100, 120, 150, 260, 370, 410, 440, 520},
            .titles = {{"day", 0},
                       {"cid", 50},
                       {"mid", 70},
                       {"eid", 100},
                       {"rnd", 120},
                       {"p1", 150},
                       {"vs", 246},
                       {"p2", 260},
                       {"time", 370},
                       {"a", 410},
                       {"score", 440},
                       {"details", 520}},
            .heading_tip = "click for key",
            .key = key.join("\r\n"),
            .key_opens = WideListShape::KeyOpens::ByRightClick,
            .jump = jump};
}

} // namespace

MatchListShape match_list_shape(const Words &words)
{
    std::vector<StateFilterSetting> states;
    for (const char *state : {match_open, match_live, match_unfinished, match_played})
        states.push_back(filter_of(state, "_top", "be.", "_top_birdseye"));
    return {.list = match_columns("List4", "Label1", words, 13500),
            .states = states,
            .total_name = "Label27",
            .lines_name = "Label21",
            .hold_name = "list4_hfr",
            .hold_tip = "hold full refresh",
            .hold_key = "assistant_list4_hfr",
            .hold_refusal = {},
            .gone = " not found, stale data"};
}

// The columns are those of match_list_shape(), but open matches have no filter here. The other
// texts, _top2 and om. against _top and be., keep the names and keys of the two lists apart.
MatchListShape players_matches_shape(const Words &words)
{
    std::vector<StateFilterSetting> states;
    for (const char *state : {match_unfinished, match_live, match_played})
        states.push_back(filter_of(state, "_top2", "om.", "_top_othermatches"));
    return {.list = match_columns("List3", "Label19", words, 12500),
            .states = states,
            .total_name = "Label36",
            .lines_name = "Label37",
            .hold_name = "list3_hfr",
            .hold_tip = "hold full refresh",
            .hold_key = "assistant_list3_hfr",
            .hold_refusal = {},
            .gone = " not found, stale data"};
}

WideListShape conflict_list_shape(const Words &words)
{
    const QStringList key = {"day=schedule day",     "cid=" + words.court + " id",
                             "time=matchtime",       "mins=overlap minutes",
                             "p1=player1",           "p2=player2",
                             "details=match details"};
    // As in match_columns(), vs has no stop of its own: 271 lies in the column of player1, which
    // runs from 135 to 285. The last stop, 935, has no title.
    return {.list_name = "List1",
            .heading_name = "Label8",
            .tab_stops = {50, 65, 115, 135, 285, 435, 935},
            .titles = {{"day", 0},
                       {"cid", 50},
                       {"time", 65},
                       {"mins", 115},
                       {"player1", 135},
                       {"vs", 271},
                       {"player2", 285},
                       {"details", 435}},
            .heading_tip = "click for key",
            .key = key.join("\r\n"),
            .key_opens = WideListShape::KeyOpens::ByRightClick,
            .jump = 9500};
}

// Three narrow columns, at 0, 16 and 34, come before the name at 50. The key and its tip are
// empty, and this is the one shape here that sets a selection, of a single line.
WideListShape player_list_shape()
{
    return {.list_name = "List5",
            .heading_name = "Label1s",
            .tab_stops = {16, 34, 50},
            .titles = {{"live", 0}, {"dead", 16}, {"unf", 34}, {"name", 50}},
            .heading_tip = {},
            .key = {},
            .key_opens = WideListShape::KeyOpens::ByRightClick,
            .jump = 0,
            .selection = LineList::Selection::Single};
}
