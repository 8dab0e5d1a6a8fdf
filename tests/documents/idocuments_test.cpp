/*
 * Drives the documents window through its widgets on a small test tournament and checks the lists,
 * messages, files and prints that come out. The fixture writes the draw and its days, announces
 * them and opens the window; the tests then choose, click and read. Rows changed straight in the
 * database are followed by a signal, a change of tab or a button, depending on which way of
 * refreshing is being tested. Messages pile up until they are taken, so an empty take proves that
 * nothing was said since the last one.
 */
#include "documents/idocuments.h"

#include "core/order_of_play.h"
#include "platform/text_files.h"
#include "register.h"
#include "support/drawn_events.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"

namespace {

const QString friday = "fri12jun09", saturday = "sat13jun09";

// A draw of 4: the semi-finals on Friday, the final on Saturday. Days were never counted.
struct DocumentsTest : testing::Test, WithDraws<TestShell> {
    QWidget *page;
    LineList *schedule;

    DocumentsTest() : WithDraws(register_all_windows)
    {
        for (const char *name : {"P1", "P2", "P3"})
            add_player(name, "");
        for (const int idx : {1, 2})
            db.insert("scheduledays", {{"idx", idx}, {"sdate", idx == 1 ? friday : saturday}});
        knockout(4);
        // Both semi-finals get their sid as match number, which is why match 2 is later expected
        // as "(2) P3 vs P4".
        db.run("update schedule set scheduledate=?, day_idx=1, cid=1, matchnumber=sid where sid<3", {friday});
        db.run("update schedule set scheduledate=?, day_idx=2, cid=2 where sid=3", {saturday});
        // The live numbers are worked out from the scheduled rows, so both updates have to come
        // first.
        live_match_numbers_do(db, "");
        emit program().changes.players_changed();
        emit program().changes.days_changed();
        emit program().changes.drawn_events_changed();
        program().config.set("addres.onsave", "close confirm");
        page = shell().window(Feature::Documents);
        shell().ishow(Feature::Documents);
        schedule = find<LineList>(page, "List6");
        // Unticked, the lines show bare names; PlayersAreShownAsTheyWereJustSaved ticks it to get
        // the country behind them, as in "P1(fra)".
        find<QCheckBox>(page, "Check3")->setChecked(false);
    }

    // Fills the schedule list. Call it before line_of or enter_result, which look for their match
    // among the listed lines.
    void show_friday()
    {
        choose(find<QComboBox>(page, "Combo1"), friday);
        click(page, "Command1");
    }

    // Of a semi-final: the top side wins.
    void enter_result(qint64 sid, bool hold_refresh, qint64 then = 0)
    {
        program().config.set("hold_refresh_on_add_result", hold_refresh ? "1" : "0");
        click_ids(schedule, {sid});
        // The steps are handed over before Command24 is clicked, because that click opens the
        // dialog they work on.
        when_window_opens([then](QWidget *result) {
            // A sid in then moves the dialog to that match before the winner is clicked. So
            // enter_result(1, true, 2) selects match 1 but gives the result to match 2, and match
            // 1 stays open.
            if (then != 0) {
                type(find<QWidget>(result, "Text1"), QString::number(then));
                click(result, "Command3");
            }
            click(result, "lblmt");
            click(result, "Command1");
        });
        click(page, "Command24");
    }

    QString line_of(qint64 sid) const { return schedule->text(schedule->line_of(sid)).trimmed(); }
};

} // namespace

TEST_F(DocumentsTest, ScheduleAsksForADayAndListsLiveMatches)
{
    click(page, "Label1");
    EXPECT_EQ(messages.take(), QStringList("select day"));
    EXPECT_EQ(program().config.text("idocs.dead_bottom"), "0");
    EXPECT_EQ(program().config.text("idocs.live_bottom"), "1");
    // With nothing listed the buttons keep quiet. Once Friday is shown and no line is selected,
    // Command15 does ask for a match.
    for (const char *button : {"Command15", "Command24", "Command5"})
        click(page, button); // of an empty document
    EXPECT_EQ(messages.take(), QStringList());

    show_friday();
    EXPECT_EQ(line_of(2), "(2) P3 vs P4  Open semis");
    EXPECT_EQ(find<QLabel>(page, "live_bottom")->text(), "2");
    click(page, "Command15");
    EXPECT_EQ(messages.take(), QStringList("select match"));
    click_line(schedule, 0);
    click(page, "Command24");
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(DocumentsTest, AResultGoesIntoTheDocumentThatIsShown)
{
    show_friday();
    // Neither the change of order nor the news about the days may empty the shown document, since
    // the lines of both matches are looked up right after.
    choose(find<QComboBox>(page, "Combo12"), "by event");
    emit program().changes.days_changed();

    enter_result(1, true, 2); // the dialog goes on to the other match
    EXPECT_EQ(line_of(1), "(1) P1 vs P2  Open semis");
    // The result shows up although refreshing is held. A played match has a minus before its
    // number and a star behind the winner.
    EXPECT_EQ(line_of(2), "(-2) P3* bt P4  Open semis");
    enter_result(1, false);
    EXPECT_EQ(line_of(1), "(-1) P1* bt P2  Open semis");
    // The second result is entered with refreshing on, and the selection has to survive that.
    EXPECT_EQ(schedule->current_id(), 1);
    EXPECT_EQ(messages.take(), QStringList());

    ScriptedFileDialogs files;
    // One path is enough, as only saving asks for a file; printing goes to the PdfPrinter.
    files.paths = {folder.path() + "/day.txt"};
    const PdfPrinter printer;
    choose(find<QComboBox>(page, "Combo2"), "save to file");
    choose(find<QComboBox>(page, "Combo2"), "print(p)");
    EXPECT_EQ(files.offered_names, QStringList("schedule for " + friday));
    // Each line is closed by CR LF, the last one too, hence the extra "\r\n" behind the join.
    EXPECT_EQ(read_text(folder.path() + "/day.txt"), schedule->texts().join("\r\n") + "\r\n");
    EXPECT_TRUE(printer.text(0).contains("P3* bt P4"));
}

TEST_F(DocumentsTest, PlayersAreShownAsTheyWereJustSaved)
{
    find<QCheckBox>(page, "Check3")->setChecked(true);
    show_friday();
    click_ids(schedule, {1});
    db.run("update schedule set mt_country='fra' where sid=1");
    // The country was written past the window, so this signal is what brings it into the list. The
    // selected match stays selected.
    emit program().changes.players_changed();
    EXPECT_TRUE(line_of(1).startsWith("(1) P1(fra) vs "));
    EXPECT_EQ(schedule->current_id(), 1);
}

TEST_F(DocumentsTest, GoneMatchesLeadNowhere)
{
    show_friday();
    // Kept to show that the document stays as it was, even after its matches were deleted and new
    // ones were made.
    const QStringList texts = schedule->texts();
    const int line = schedule->line_of(1);
    db.run("delete from schedule");
    emit program().changes.drawn_events_changed();
    knockout(4); // gets the same ids
    EXPECT_EQ(schedule->texts(), texts);
    // An id alone must not be enough to find a match: the ids exist again, but they belong to a
    // new draw, so each button has to refuse them.
    for (const char *button : {"Command15", "Command18", "Command4", "Command24"}) {
        click_line(schedule, line);
        // Drops what the click on the line may have said, so that the first message is the
        // button's own. If the button says nothing, value(0) gives an empty string and the check
        // fails without a crash.
        messages.take();
        click(page, button);
        EXPECT_TRUE(messages.take().value(0).startsWith("match not found")) << button;
    }
}

TEST_F(DocumentsTest, DaysComeWithTheirMatches)
{
    choose_tab(page, 2);
    auto *days = find<LineList>(page, "List2"), *results = find<LineList>(page, "List9");
    EXPECT_EQ(days->count(), 0);
    // All three matches become played and won by the top side. No signal is sent; the days appear
    // because the tab is left and entered again.
    db.run("update schedule set match_state='3', mwttt=mtttt where sid<4");
    choose_tab(page, 1);
    click_line(find<LineList>(page, "List1"), 1);
    choose_tab(page, 2);
    EXPECT_EQ(days->texts(), (QStringList{friday, saturday}));
    EXPECT_EQ(days->selected_ids().size(), 2u);
    click_line(days, 1);
    choose_tab(page, 1);
    EXPECT_EQ(find<LineList>(page, "List1")->selected_ids(), std::vector<qint64>{2});
    choose_tab(page, 2);
    emit program().changes.days_changed(); // new marks
    EXPECT_EQ(days->selected_ids(), std::vector<qint64>{2});

    choose(find<QComboBox>(page, "Combo14"), "results by round"); // refreshes at once
    // Saturday has the final alone: tournament, blank, heading, days, blank, the match, blank, "1
    // match" and the line with the creation time make 9.
    EXPECT_EQ(results->count(), 9);
    // Without this table the refresh cannot succeed. It must give a single message and leave the
    // nine old lines in place.
    db.run("drop table tournament");
    click(page, "Command6");
    EXPECT_EQ(messages.take().size(), 1);
    EXPECT_EQ(results->count(), 9);
}

TEST_F(DocumentsTest, AClickOnAPlayerMakesHisDocumentEachTime)
{
    auto *players = find<LineList>(page, "List7"), *times = find<LineList>(page, "List8");
    choose_tab(page, 1);
    click_line(players, 1);
    EXPECT_EQ(times->text(1), "times for P2");
    click(page, "Command14");
    EXPECT_EQ(times->text(2), "playertimes");
    // The same player's line as before, so the click itself has to bring his times back over the
    // document made by Command14.
    click_line(players, 1);
    EXPECT_EQ(times->text(1), "times for P2");
}

TEST_F(DocumentsTest, ListsEndInAnEmptyLineWhenSaved)
{
    choose_tab(page, 3);
    click(page, "Command2");
    auto *list = find<LineList>(page, "List3");
    // A heading, a blank line and the three players.
    EXPECT_EQ(list->count(), 5);
    ScriptedFileDialogs files;
    files.paths = {folder.path() + "/players.txt"};
    choose(find<QComboBox>(page, "Combo10"), "save to file");
    EXPECT_EQ(read_text(folder.path() + "/players.txt"), list->texts().join("\r\n") + "\r\n\r\n");

    // "(1)Open" comes twice because choosing the draw that is already chosen must list the aliases
    // as well.
    for (const char *draws : {"(1)Open", "(1)Open", "all draws"}) {
        click(page, "Command27");
        choose(find<QComboBox>(page, "Combo3"), draws);
        EXPECT_TRUE(list->text(0).startsWith("alias(")) << draws;
    }
}
