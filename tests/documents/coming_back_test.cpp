// What pages show when the director comes back to them, after something was changed elsewhere.
#include "draw/results/match_result.h"
#include "register.h"
#include "schedule/moves.h"
#include "support/drawn_events.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

const QString friday = "fri12jun09", saturday = "sat13jun09";

// Tells where a list is found: the window of its feature, the tab in it, and the name of the list.
struct OpenPage {
    Feature feature;
    int tab;
    const char *list;
};
const OpenPage match_list = {Feature::Assistant, 0, "List4"},
               players_matches = {Feature::Assistant, 2, "List3"},
               schedule = {Feature::Documents, 0, "List6"}, player_times = {Feature::Documents, 1, "List8"},
               results = {Feature::Documents, 2, "List9"};

// A draw of 4 with both semi-finals on Friday's court 1, told by every page.
struct ComingBack : testing::Test, WithDraws<TestShell> {
    // The days and courts are entered before the matches are moved to them. The first semi-final
    // gets its result here, so that match 2 is the one the test changes.
    ComingBack() : WithDraws(register_all_windows)
    {
        db.insert("scheduledays", {{"idx", 1}, {"sdate", friday}});
        for (const int cid : {1, 2})
            db.insert("scheduledays_courts", {{"idx", 1}, {"sdate", friday}, {"cid", cid}});
        knockout(4);
        move_to_court(program(), {1, 2}, {friday, 1});
        store_result(program(), 1, {Half::Top, "6-1", {}});
        // The days were written straight into the database, so the signals are sent by hand.
        emit program().changes.days_changed();
        emit program().changes.drawn_events_changed();
    }

    // Opening a page for the first time and coming back to it are the same call, so the test uses
    // this for both.
    LineList *open(const OpenPage &open)
    {
        shell().ishow(open.feature);
        choose_tab(page(open), open.tab);
        return find<LineList>(page(open), open.list);
    }
    QWidget *page(const OpenPage &open) { return shell().window(open.feature); }
};

} // namespace

TEST_F(ComingBack, PagesShowWhatWasChangedElsewhere)
{
    open(match_list);
    click(page(match_list), "Label57");
    open(players_matches);
    click(page(players_matches), "Command3");
    auto *players = find<LineList>(page(players_matches), "List5");
    // The line is found by its whole text, tabs included, so a change in the columns of this list
    // has to be followed here.
    click_line(players, static_cast<int>(players->texts().indexOf("1\t0\t0\tP3")));
    // The cases below still look for match 2 in List3, so the page has to keep the matches of P3
    // although no player is selected any more.
    players->select_quietly(-1); // by a search in vain
    open(schedule);
    choose(find<QComboBox>(page(schedule), "Combo1"), friday);
    click(page(schedule), "Check3"); // without countries
    click(page(schedule), "Command1");
    // Command1 is not clicked after this choice. The expected lines, such as (1) P3 vs P4, still
    // have the layout by court, so coming back rebuilds the schedule as it was last made and not
    // from what the boxes say now.
    choose(find<QComboBox>(page(schedule), "Combo12"), "by event"); // for the next refresh
    open(player_times);
    click(page(player_times), "Command14");
    open(results);
    click(page(results), "Command6");
    // Match 2 is selected in every list but the results, whose selection is not compared below.
    for (const OpenPage &opened : {match_list, players_matches, schedule, player_times})
        click_ids(open(opened), {2});

    // The cases build on one another and must stay in this order: the replacement puts Zoe in the
    // place of P4, the result lets her win, and the last case moves that finished match to another
    // day.
    const struct {
        const char *what;
        std::function<void()> change;
        std::vector<std::pair<OpenPage, QString>> then; // in the line of the second semi-final
    } cases[] = {
        {"a moved match",
         [this] {
             move_to_court(program(), {2}, {friday, 2});
         },
         {{match_list, friday + "\t2\t"},
          {players_matches, friday + "\t2\t"},
          {schedule, "(1) P3 vs P4"},
          {player_times, "court2 "}}},
        {"a replacement",
         [this] { db.run("update schedule set mbttt='Zoe', mbfrn='Zoe', p3='Zoe' where sid=2"); },
         {{match_list, "\tP3\tZoe\t"}, {players_matches, "\tP3\tZoe\t"}, {schedule, "(1) P3 vs Zoe"}}},
        {"a result",
         [this] {
             // The bottom half wins, so Zoe gets the star, and the match number 1 is now shown as
             // -1.
             store_result(program(), 2, {Half::Bottom, "6-2", {}});
         },
         {{match_list, "\tZoe*\t"},
          {players_matches, "\tZoe*\t"},
          {schedule, "(-1) P3 lost to Zoe*"},
          {player_times, " m-1c2 "},
          {results, "Zoe(ger) def P3(ger)"}}},
        {"a day more",
         [this] {
             // The new day has to exist before the match can be moved to it.
             db.insert("scheduledays", {{"idx", 2}, {"sdate", saturday}});
             move_to_court(program(), {2}, {saturday, 2});
         },
         {{player_times, saturday}, {results, "Zoe(ger) def P3(ger)"}}},
    };
    for (const auto &[what, change, then] : cases) {
        // Another feature is brought to the front before the change, so that each page has to
        // catch up when it is opened again. The changes send no signal from here.
        shell().ishow(Feature::Draw);
        change();
        for (const auto &[changed, text] : then) {
            SCOPED_TRACE(std::string(what) + " " + changed.list);
            const LineList *list = open(changed);
            // The line is looked up by the id of the match, because its text and its place may
            // both have changed.
            const int line = list->line_of(2);
            ASSERT_GE(line, 0);
            EXPECT_TRUE(list->text(line).contains(text)) << list->text(line).toStdString();
            if (changed.list == results.list)
                continue;
            // The lists of the assistant serve to move matches, so they give up the selection once
            // match 2 is played, which is from the third case on. The lists of the documents keep
            // it throughout.
            const bool would_be_moved = changed.feature == Feature::Assistant;
            const bool is_played = db.exists("select 1 from schedule where sid=2 and match_state='3'");
            EXPECT_EQ(list->selected_ids(),
                      would_be_moved && is_played ? std::vector<qint64>() : std::vector<qint64>{2});
        }
    }
    // None of the steps may have raised a message.
    EXPECT_EQ(messages.take(), QStringList());
}
