/*
 * Drives the schedule board through its real widgets and compares the lists on the page with the
 * records in the database. The fixture writes events, matches, days and courts directly, announces
 * them through the program's change signals and shows the board; the tests then select lines,
 * press buttons and read lists, records and messages. Taking the messages also empties them, so a
 * test has to take those it doesn't care about before it checks the next. Several tests change
 * records behind the board's back, to tell what a list reloads from what it merely keeps showing.
 */
#include "schedule/board/schedule.h"

#include "core/courts.h"
#include "core/dates.h"
#include "core/match_states.h"
#include "draw/draw_view.h"
#include "platform/text_files.h"
#include "register.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"

#include <QCheckBox>
#include <QPlainTextEdit>
#include <QScrollBar>

namespace {

const QString friday = "fri12jun09", saturday = "sat13jun09";

// Matches 1 to 8 of event 1 and 11 to 14 of event 2, all live and unscheduled; two days with two courts.
struct Board : testing::Test, TestShell {
    QWidget *page;
    // The first two take turns in the same place of the page. The other three depend on each
    // other: the day chosen in days and the line chosen in courts decide what court lists.
    LineList *top, *clipboard, *days, *courts, *court;

    Board() : TestShell(register_all_windows)
    {
        for (const char *event : {"men", "women"})
            add_event(event);
        // Without this the events don't count as drawn, and they would be missing from the choice
        // of events on the board.
        db.run("update events set drawdone=1");
        for (const qint64 sid : {1, 2, 3, 4, 5, 6, 7, 8, 11, 12, 13, 14})
            add_match(sid);
        for (const int idx : {1, 2}) {
            const QString day = idx == 1 ? friday : saturday;
            db.insert("scheduledays", {{"idx", idx}, {"sdate", day}});
            // 1 and 2 are numbered courts, the negative ones are places of the day without a court
            // number. The clipboard, cid -2, has no row here because it belongs to no day.
            for (const int cid : {1, 2, -1, -3, -4})
                db.insert("scheduledays_courts", {{"idx", idx}, {"sdate", day}, {"cid", cid}});
        }
        db.run("update scheduledays_courts set courtname='centre', starttime='nb 09:30' where cid=1");
        // The rows above were written straight to the database, so the program has to be told
        // about them by hand.
        emit program().changes.days_changed();
        emit program().changes.drawn_events_changed();
        page = shell().window(Feature::Schedule);
        top = find<LineList>(page, "List1");
        clipboard = find<LineList>(page, "List1_cb");
        days = find<LineList>(page, "List2");
        courts = find<LineList>(page, "List3");
        court = find<LineList>(page, "List4");
        shell().ishow(Feature::Schedule);
    }

    // Event and match number both come from the sid: 8 gives event 8/10+1 = 1 and match 8, 12
    // gives event 2 and match 2. The names carry the sid as well, so a line of a list shows which
    // match it is.
    void add_match(qint64 sid)
    {
        const QString number = QString::number(sid);
        db.insert("schedule", {{"sid", sid},
                               {"eid", sid / 10 + 1},
                               {"match", sid % 10},
                               {"mt", "a" + number},
                               {"mb", "b" + number},
                               {"mw_ptr", "w" + number},
                               {"drawtype", "ko"},
                               {"rsname", "1.4"},
                               {"match_state", match_live},
                               {"mtttt", "Top" + number},
                               {"mtfrn", "Top" + number},
                               {"mbttt", "Low" + number},
                               {"mbfrn", "Low" + number}});
    }

    void choose_court(int day, int line)
    {
        click_line(days, day);
        click_line(courts, line);
    }

    // Fills the three boxes and applies them to the matches selected in the court's list, so the
    // selection has to be made before the call. The first value brings its own trailing blank, as
    // in "at ".
    void set_time(const char *nbat, const char *hour, const char *minute)
    {
        choose(find<QComboBox>(page, "Combo8"), nbat);
        choose(find<QComboBox>(page, "Combo9"), hour);
        choose(find<QComboBox>(page, "Combo10"), minute);
        click(page, "Command20");
    }

    using Ids = std::vector<qint64>;

    // Where and when each placed match is played: "3:fri12jun09/1#2 at 10:00".
    QStringList placed() const
    {
        QStringList matches;
        // Whatever has a cid other than 0 counts as placed, so matches on the clipboard (cid -2)
        // are included, and an empty result also means an empty clipboard. A match without a time
        // ends in a blank: "2:fri12jun09/1#1 ".
        db.each("select * from schedule where cid<>0 order by day_idx, cid, matchnumber", {},
                [&](const Row &match) {
                    matches << QString("%1:%2/%3#%4 %5%6")
                                   .arg(match.text("sid"), match.text("scheduledate"), match.text("cid"),
                                        match.text("matchnumber"), match.text("nbat"),
                                        match.text("matchtime"));
                });
        return matches;
    }
};

} // namespace

// With "hfr" on and off the same moves end in the same records, and after a refresh in the same lists.
TEST_F(Board, MatchesArePlacedOrderedTimedAndMoved)
{
    // Loads the unscheduled matches and then the court from the records. Held lists may differ
    // from the records until then, so the two passes can be compared only after this.
    const auto reload = [this] {
        click(page, "Command3");
        click(page, "Command7");
    };
    std::vector<std::array<Ids, 2>> lists;
    // The holds are switched at the end of the pass, so the first pass runs without them, the
    // second with them, and after the second they are off again.
    for (const char *held : {"off", "on"}) {
        SCOPED_TRACE(held);
        // Undoes the previous pass in the records alone. The lists don't know about it, which is
        // why the event and the court are chosen anew below.
        db.run(
            "update schedule set scheduledate='', day_idx=0, cid=0, nbat='', matchtime='', matchtime_int=-1, "
            "matchnumber=0, matchnumber_live=0");
        choose(find<QComboBox>(page, "Combo5"), "all events");
        choose_court(0, 0);

        click_ids(top, {2, 3, 5});
        click(page, "Command1");
        EXPECT_EQ(ids_of(court), (Ids{2, 3, 5}));
        EXPECT_EQ(top->line_of(3), -1);
        // A match placed later goes to the end of the court: 1 gets number 4 although its sid is
        // the lowest.
        click_ids(top, {1});
        click(page, "Command1");
        EXPECT_EQ(placed(), (QStringList{"2:fri12jun09/1#1 ", "3:fri12jun09/1#2 ", "5:fri12jun09/1#3 ",
                                         "1:fri12jun09/1#4 "}));

        click_ids(court, {2});
        set_time("at ", "11", "00");
        click_ids(court, {3, 5});
        set_time("nb ", "10", "30");
        // Times stay with the places while matches move. The order is 2, 3, 5, 1 with 11:00,
        // 10:30, 10:30 and none; moving 5 up twice gives 5, 2, 3, 1 with the same times from top
        // to bottom, so 5 now has 11:00 and 2 has 10:30.
        click_ids(court, {5});
        click(page, "Command25");                                      // up
        // This works because the button keeps the focus and the moved match stays selected, so a
        // director can press on without selecting it again.
        QTest::keyClick(page->window()->focusWidget(), Qt::Key_Space); // the same match again
        EXPECT_EQ(ids_of(court), (Ids{5, 2, 3, 1}));
        EXPECT_EQ(court->selected_ids(), Ids{5});
        EXPECT_TRUE(court->text(0).contains("\tat 11:00\t")) << court->text(0).toStdString();
        EXPECT_TRUE(court->text(1).contains("\tnb 10:30\t")) << court->text(1).toStdString();
        click(page, "Command24"); // by time, matches without one first
        // 1 has no time, 2 and 3 share 10:30 and keep their order, and 5 comes last with 11:00.
        EXPECT_EQ(ids_of(court), (Ids{1, 2, 3, 5}));

        choose(find<QComboBox>(page, "Combo6"), saturday);
        choose(find<QComboBox>(page, "Combo7"), "court 2");
        click_ids(court, {2, 5});
        // The two boxes above name the target, and the court on show stays as it is. The moved
        // matches keep their times but are numbered from 1 on the new court.
        click(page, "Command8");
        EXPECT_EQ(ids_of(court), (Ids{1, 3}));
        click_ids(court, {3});
        click(page, "Command27"); // to the clipboard
        click_ids(court, {1});
        click(page, "Command2"); // to the unscheduled matches
        EXPECT_EQ(court->count(), 0);
        // line_of gives -1 for a match that isn't listed, so 0 or more means that 1 is back among
        // the unscheduled matches.
        EXPECT_GE(top->line_of(1), 0);
        EXPECT_EQ(ids_of(clipboard), Ids{3});
        click(page, "Command23"); // the whole clipboard onto the court
        EXPECT_EQ(clipboard->count(), 0);
        // 3 had 10:30 before it went to the clipboard and comes back without a time, while 2 and
        // 5, moved from court to court, still have theirs.
        EXPECT_EQ(placed(), (QStringList{"3:fri12jun09/1#1 ", "2:sat13jun09/2#1 nb 10:30",
                                         "5:sat13jun09/2#2 at 11:00"}));
        reload();
        lists.push_back({ids_of(top), ids_of(court)});
        for (const char *hold : {"schedule_hfr", "list4_hfr"})
            click(page, hold);
        // Shows the clipboard for the click on its own hold; the second click brings the
        // unscheduled matches back for the next pass.
        click(page, "Label26");
        click(page, "cb_hfr");
        click(page, "Label26");
    }
    EXPECT_EQ(lists[0], lists[1]);
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_EQ(program().config.text("cb_hfr_upper"), "0");
}

TEST_F(Board, HeldListsShowMovedMatchesWhateverTheirFilters)
{
    click(page, "list4_hfr");
    // Switches live matches off in the court's list, so a live match would be missing there after
    // any loading.
    click(page, "live_bottom");
    EXPECT_EQ(program().config.text("schedule.live_bottom"), "0");
    click(page, "Command3");
    choose_court(0, 0);
    click_ids(top, {4});
    click(page, "Command1");
    // With the hold on, the line is put into the list directly and the filter isn't asked, so the
    // director sees where the match went.
    EXPECT_EQ(ids_of(court), Ids{4});
    EXPECT_EQ(find<QLabel>(page, "live_bottom")->text(), "0"); // counted at the next loading
    // Loading the court applies the filter again: match 4 is counted as live but no longer listed.
    click(page, "Command7");
    EXPECT_EQ(ids_of(court), Ids());
    EXPECT_EQ(find<QLabel>(page, "live_bottom")->text(), "1");
    EXPECT_EQ(find<QLabel>(page, "Label25")->text(), "0");

    // More lines than a list may have when its refresh is to be held. The hold is refused with a
    // message and its setting stays off.
    top->set_lines(std::vector<Line>(30001));
    click(page, "schedule_hfr");
    EXPECT_EQ(messages.take(), QStringList("list is full,cannot hold refresh"));
    EXPECT_EQ(program().config.text("schedule_hfr_upper"), "0");
}

TEST_F(Board, TheClipboardTakesThePlaceOfTheUnscheduledMatches)
{
    click(page, "Command3");
    // 6 goes to the clipboard before 2, to make the order of arrival differ from the order of the
    // sids.
    for (const qint64 sid : {6, 2}) {
        click_ids(top, {sid});
        click(page, "Command28");
    }
    EXPECT_FALSE(clipboard->isVisible());
    click(page, "Label26");
    EXPECT_TRUE(clipboard->isVisible());
    EXPECT_FALSE(top->isVisible());
    // This button sends unscheduled matches to the clipboard, which has no meaning while the
    // clipboard itself is on show.
    EXPECT_FALSE(find<QWidget>(page, "Command28")->isEnabled());
    EXPECT_EQ(ids_of(clipboard), (Ids{2, 6}));
    // Turns 2, 6 into 6, 2. The steps that follow check that this order survives filling the other
    // list and leaving the board and coming back.
    click(page, "Command45");
    EXPECT_EQ(ids_of(clipboard), (Ids{6, 2}));
    choose(find<QComboBox>(page, "Combo5"), "(2) women"); // fills the hidden list
    shell().ishow(Feature::Draw);
    shell().ishow(Feature::Schedule);
    EXPECT_EQ(ids_of(clipboard), (Ids{6, 2}));
    choose(find<QComboBox>(page, "Combo5"), "all events");
    EXPECT_EQ(clipboard->palette().color(QPalette::Base), QColor(Qt::yellow));

    click_ids(clipboard, {6});
    click(page, "Command4"); // back to the schedule
    EXPECT_EQ(ids_of(clipboard), Ids{2});
    click(page, "Label26");
    EXPECT_GE(top->line_of(6), 0);
    click(page, "Command30"); // all the others
    // Clipboard matches would appear here too, so this shows that the last one really left it.
    EXPECT_EQ(placed(), QStringList());
    EXPECT_EQ(find<QLabel>(page, "Label23_cb")->text(), "0");
}

TEST_F(Board, ButtonsAskForWhatIsMissing)
{
    click(page, "Command3");
    // Gives the messages that one click caused, or an empty text if it caused none. As they are
    // taken each time, a message can't leak into the next check.
    const auto asked = [this](const char *button) {
        click(page, button);
        return messages.take().join("; ");
    };
    EXPECT_EQ(asked("Command1"), "select day");
    EXPECT_EQ(asked("Command23"), "Select day");
    EXPECT_EQ(asked("Command29"), "select day");
    EXPECT_EQ(asked("Command43"), "select day/court");
    // From here a day is chosen but no court, which separates the buttons that need a court from
    // Command29, which goes on to ask for matches.
    click_line(days, 0);
    EXPECT_EQ(asked("Command7"), "select court");
    EXPECT_EQ(asked("Command44"), "select court");
    EXPECT_EQ(asked("Command29"), "select matches");
    click_line(courts, 0);
    // An empty selection is no mistake here: the button does nothing and says nothing.
    EXPECT_EQ(asked("Command1"), ""); // nothing is selected
    // These work on a single match and ask for one; the buttons of the next loop accept several
    // and say "matches".
    for (const char *button : {"Command42", "Command38", "Command36", "Command25", "Command6", "Command46"})
        EXPECT_EQ(asked(button), "select match") << button;
    for (const char *button : {"Command28", "Command37", "Command2", "Command8", "Command20", "Command5",
                               "Command19", "Command21", "Command27"})
        EXPECT_EQ(asked(button), "select matches") << button;

    // With a match selected on the court the buttons get one step further and ask for what comes
    // next: the target day for moving, and the hour for setting a time.
    click_ids(top, {1});
    click(page, "Command1");
    click_ids(court, {1});
    EXPECT_EQ(asked("Command8"), "select day");
    choose(find<QComboBox>(page, "Combo8"), "at ");
    EXPECT_EQ(asked("Command20"), "enter hour");
}

TEST_F(Board, AMatchIsFoundWhereverItIs)
{
    // Places match 7 as a played one on Saturday's court to be confirmed, and the next line puts
    // match 8 on the clipboard. Neither change is announced, so the command has to look the places
    // up in the records.
    db.run("update schedule set scheduledate=?, day_idx=2, cid=-3, match_state='3' where sid=7", {saturday});
    db.run("update schedule set cid=-2 where sid=8");
    // Hides played matches on courts. The command must switch them on again, or it would open the
    // right court without showing match 7.
    click(page, "dead_bottom");
    ASSERT_EQ(program().config.text("schedule.dead_bottom"), "0");

    shell().run_command(CommandId::ScheduleMatch, 7);
    EXPECT_EQ(days->text(days->current()), saturday);
    EXPECT_EQ(courts->current_id(), cid_to_be_confirmed);
    EXPECT_EQ(court->selected_ids(), Ids{7});
    EXPECT_EQ(program().config.text("schedule.dead_bottom"), "1");

    // A match on the clipboard brings the clipboard on show. The hidden list is filled with the
    // unscheduled matches of its event, which are 1 to 6, as 7 and 8 are placed elsewhere.
    shell().run_command(CommandId::ScheduleMatch, 8);
    EXPECT_TRUE(clipboard->isVisible());
    EXPECT_EQ(clipboard->selected_ids(), Ids{8});
    EXPECT_EQ(ids_of(top), (Ids{1, 2, 3, 4, 5, 6})); // of the same event
    // Match 12 is unscheduled and of the other event, so both the list on show and the chosen
    // event have to change.
    shell().run_command(CommandId::ScheduleMatch, 12);
    EXPECT_TRUE(top->isVisible());
    EXPECT_EQ(ids_of(top), (Ids{11, 12, 13, 14}));
    EXPECT_EQ(top->selected_ids(), Ids{12});
    EXPECT_EQ(messages.take(), QStringList());
    shell().run_command(CommandId::ScheduleMatch, 99);
    EXPECT_EQ(messages.take(), QStringList("match not found, stale data"));
}

TEST_F(Board, GoneMatchesLeaveAllLists)
{
    choose(find<QComboBox>(page, "Combo5"), "(2) women");
    choose_court(0, 0);
    click_ids(top, {11, 12});
    click(page, "Command1");
    click_ids(top, {13});
    click(page, "Command28");
    // One match goes from each list: 11 from the court, 13 from the clipboard and 14 from the
    // unscheduled ones. The lists still show them until the change is announced.
    db.run("delete from schedule where sid in (11, 13, 14)");
    // The first line is still the deleted match 11, and clicking it must give a message instead of
    // details.
    click_line(court, 0);
    EXPECT_EQ(messages.take(), QStringList("match not found,stale data"));
    emit program().changes.drawn_events_changed();
    EXPECT_EQ(ids_of(top), Ids());
    EXPECT_EQ(ids_of(clipboard), Ids());
    EXPECT_EQ(ids_of(court), Ids{12});

    auto *events = find<QComboBox>(page, "Combo5");
    // The choice has to follow the event itself and not its text, or renaming would lose it.
    db.run("update events set eventname='ladies' where eid=2");
    emit program().changes.events_changed();
    EXPECT_EQ(events->currentText(), "(2) ladies");
    // An event that is no longer drawn can't stay chosen, so the board falls back to all events.
    db.run("update events set drawdone=0 where eid=2");
    emit program().changes.drawn_events_changed();
    EXPECT_EQ(events->currentText(), "all events");
}

TEST_F(Board, ADeletedDrawLeavesTheCountsOfAllEvents)
{
    const auto counted = [&](const char *label) { return find<QLabel>(page, label)->text(); };
    db.run("update schedule set match_state='3' where sid in (1, 11)");
    click(page, "dead_top"); // these are counted, not listed
    click(page, "Command3");
    // 12 matches less the two played ones, 1 and 11.
    ASSERT_EQ(top->count(), 10);
    db.run("delete from schedule where eid=2");
    db.run("update events set drawdone=0 where eid=2");
    // The four matches of event 2 go, three live and one played. Of the counts 10 live and 2
    // played, 7 and 1 must remain: 8 matches in all, of which 7 are listed.
    emit program().changes.drawn_events_changed();
    EXPECT_EQ(ids_of(top), (Ids{2, 3, 4, 5, 6, 7, 8}));
    EXPECT_EQ(counted("live_top"), "7");
    EXPECT_EQ(counted("dead_top"), "1");
    EXPECT_EQ(counted("Label10"), "8");
    EXPECT_EQ(counted("Label23"), "7");
}

TEST_F(Board, MatchesOfAllDrawsAreListedOnceTheyAreMade)
{
    const qint64 eid = add_event("mixed");
    // Two entries make a draw of a single match, so the board has 12+1 = 13 to list afterwards.
    for (const char *player : {"Zir Lee", "Bo Kim"})
        add_entry(eid, player);
    emit program().changes.events_changed();
    // Nothing has been loaded yet. Making the draws must fill the list without a click on the
    // board.
    EXPECT_EQ(top->count(), 0);
    choose(find<QComboBox>(shell().window(Feature::Draw), "Combo1"), "do all draws");
    EXPECT_EQ(messages.take(), QStringList("1 draws made"));
    EXPECT_EQ(top->count(), 13);
}

TEST(BoardNeverShown, ListsDrawsThatWereSavedAfterAllWereMade)
{
    // Uses a shell of its own, because the Board fixture already shows the board in its
    // constructor.
    TestShell test(register_all_windows);
    const qint64 eid = test.add_event("mixed");
    for (const char *player : {"Zir Lee", "Bo Kim"})
        test.add_entry(eid, player);
    emit program().changes.events_changed();
    choose(find<QComboBox>(shell().window(Feature::Draw), "Combo1"), "do all draws");
    EXPECT_EQ(test.messages.take(), QStringList("1 draws made"));
    // Added after the draws were made and without a signal, so it can be listed only if the board
    // reads the records when it is first shown: the drawn match and this one make 2.
    test.db.insert("schedule", {{"sid", 90}, {"eid", eid}, {"match_state", match_live}});
    shell().ishow(Feature::Schedule);
    EXPECT_EQ(find<LineList>(shell().window(Feature::Schedule), "List1")->count(), 2);
}

TEST_F(Board, ADrawWithUnsavedEditsIsLeftForTheBoardAfterOneQuestion)
{
    const qint64 eid = add_event("mixed");
    for (const char *player : {"Zir Lee", "Bo Kim"})
        add_entry(eid, player);
    emit program().changes.events_changed();
    FeatureWindow *draw = shell().window(Feature::Draw);
    choose(find<QComboBox>(draw, "Combo1"), "do all draws");
    shell().ishow(Feature::Draw);
    choose(find<QComboBox>(draw, "Combo2"), "(3)mixed*");
    // Writes a score into the record while the sheet is open, to have something to recognise on
    // the board at the end.
    db.run("update schedule set imatchscore='6-4', changed=1 where eid=3 and rname<>'winner'");
    // Drops the message about the draws made, which would otherwise be returned with the first
    // question.
    messages.take();

    auto *sheet = draw->findChild<DrawView *>();
    // Makes the sheet count as edited without a real edit, which is enough to cause the question.
    emit sheet->edited();
    // Sets the answer first, then clicks the handle of a match on the sheet, which leads to the
    // board. What it returns shows that the question came exactly once.
    const auto leave = [&](QMessageBox::StandardButton answer) {
        messages.answers = {answer};
        QTest::mouseClick(sheet, Qt::LeftButton, {}, sheet->handle_place(0).center());
        return messages.take();
    };
    // Cancelling keeps the director on the draw, and the edits stay unsaved, so the next attempt
    // asks again.
    EXPECT_EQ(leave(QMessageBox::Cancel), QStringList("save changes?"));
    EXPECT_FALSE(page->isVisible());
    EXPECT_EQ(leave(QMessageBox::Yes), QStringList("save changes?"));
    EXPECT_TRUE(page->isVisible());
    EXPECT_TRUE(top->text(top->current()).contains("6-4"));
}

TEST_F(Board, AClickTellsDetailsAndADoubleClickJumpsSideways)
{
    // Makes the lines much wider than the list, so that its scroll bar can reach 400.
    db.run("update schedule set eventname=?", {QString(300, 'x')});
    click(page, "Command3");
    click_line(top, 2);
    // Round and size come from the "1.4" of the record: round 1 of a draw of 2^4 = 16.
    EXPECT_EQ(top->toolTip(), "(r1,round of 16,ds=16),mid=3,Top3 vs Low3");
    QScrollBar *bar = top->horizontalScrollBar();
    // A double click jumps from 0 to 400 and from 400 back to 0. Any other position, such as 50,
    // was chosen by hand and is left alone.
    double_click_line(top, 0);
    EXPECT_EQ(bar->value(), 400);
    double_click_line(top, 0);
    EXPECT_EQ(bar->value(), 0);
    bar->setValue(50);
    double_click_line(top, 0);
    EXPECT_EQ(bar->value(), 50);

    click(page, "Label9");
    EXPECT_TRUE(messages.take().value(0).startsWith("eid=event id\r\nrnd=round\r\n"));
    // The left button does nothing on this label; its text of ten lines comes with the right
    // button.
    click(page, "Label1");
    EXPECT_EQ(messages.take(), QStringList());
    QTest::mouseClick(find<QWidget>(page, "Label1"), Qt::RightButton);
    EXPECT_EQ(messages.take().value(0).count("\r\n"), 9);
}

TEST_F(Board, MarksAndResultsShowInTheListTheyWereMadeIn)
{
    click(page, "Command3");
    choose_court(0, 0);
    click_ids(top, {1, 2});
    click(page, "Command1");
    click_ids(court, {2});
    // Marks both players of the selected match, and Command11 takes the marks away. Both must show
    // in the line at once, without loading the court.
    click(page, "Command14");
    EXPECT_TRUE(court->text(1).contains("\tTop2^\tLow2^\t")) << court->text(1).toStdString();
    click_ids(court, {2});
    click(page, "Command11");
    EXPECT_TRUE(court->text(1).contains("\tTop2\tLow2\t")) << court->text(1).toStdString();

    click_ids(court, {1});
    // The steps are handed over before the click that opens the window, and run once it is there.
    // Clicking the lower player makes him the winner, which the list shows as a star behind his
    // name.
    when_window_opens([](QWidget *result) {
        click(result, "lblmb");
        type(find<QWidget>(result, "txtscore"), "6-4");
        click(result, "Command1");
    });
    click(page, "Command13");
    EXPECT_TRUE(court->text(0).contains("\tTop1\tLow1*\t\t\t6-4\t")) << court->text(0).toStdString();
    EXPECT_EQ(court->selected_ids(), Ids{1});
    // The key goes to whatever has the focus, so this also checks that the court's list got it
    // back when the window closed.
    QTest::keyClick(page->window()->focusWidget(), Qt::Key_Down);
    EXPECT_EQ(court->selected_ids(), Ids{2}) << "the next result is that of the next match";
}

TEST_F(Board, ListsAreViewedSavedAndPrintedFromTheirMenus)
{
    click(page, "Command3");
    auto *menu = find<ListMenu>(page, "Combo3");
    EXPECT_FALSE(menu->isVisible());
    // The menu stays hidden until a line is clicked with the right button, and it hides again
    // after a choice, so each command needs its own click.
    right_click_line(top, 0);
    EXPECT_TRUE(menu->isVisible());
    const PdfPrinter printer;
    choose(menu, "print(l)");
    EXPECT_EQ(printer.text(0).split('\n').value(0).trimmed(), "unscheduled matches");
    right_click_line(top, 0);
    ScriptedFileDialogs files;
    files.paths = {folder.path() + "/list.txt"};
    choose(menu, "save to file");
    EXPECT_FALSE(menu->isVisible());
    EXPECT_EQ(files.offered_names, QStringList("unscheduled_matches.txt"));
    const QStringList saved = read_text(folder.path() + "/list.txt").value_or("").split("\r\n");
    EXPECT_EQ(saved.mid(0, 3), (QStringList{"unscheduled matches", "",
                                            "day\tmid\tcid\teid\trnd\tp1\tp2\ttime\t\ta\tdetails"}));
    // The first three lines of the file are the title, an empty line and the column names, so the
    // matches start at index 3, just as they are listed.
    EXPECT_EQ(saved.value(3), top->text(0));

    QString caption, text;
    // Caption and text are copied out while the viewer is open, as the checks come after it has
    // done its work.
    when_window_opens([&](QWidget *viewer) {
        caption = viewer->windowTitle();
        text = find<QPlainTextEdit>(viewer, "text")->toPlainText();
    });
    choose_court(0, 0);
    choose(find<ListMenu>(page, "Combo11"), "screenscrape");
    EXPECT_EQ(caption, "fri12jun09/court 1");
    // The viewer has the column names directly below the caption, without the empty line that a
    // saved file has.
    EXPECT_TRUE(text.startsWith("fri12jun09/court 1\neid       rnd ")) << text.toStdString();
}

TEST_F(Board, ListsAreLoadedAgainWhenTheDirectorComesBack)
{
    click(page, "Command3");
    choose_court(0, 0);
    click_ids(top, {1, 2});
    click(page, "Command1");
    click_ids(court, {2});
    click_ids(top, {4});
    // Renames the players of all matches while another window is on show, and returns the name
    // column of one line from each list. Old names would show that a list wasn't loaded again on
    // return.
    const auto replaced = [&](const QString &name) {
        shell().ishow(Feature::Draw);
        db.run("update schedule set mtfrn=?", {name});
        shell().ishow(Feature::Schedule);
        return QStringList{top->text(0).section('\t', 2, 2), clipboard->text(0).section('\t', 2, 2),
                           court->text(1).section('\t', 2, 2)};
    };
    click_ids(top, {3});
    click(page, "Command28");
    click_ids(top, {5});
    EXPECT_EQ(replaced("New"), (QStringList{"New", "New", "New"}));
    // Loading again must not cost the director the selection.
    EXPECT_EQ(top->selected_ids(), Ids{5});
    // A held list skips the refresh after a move, but coming back to the board has to load it all
    // the same.
    click(page, "list4_hfr");
    EXPECT_EQ(replaced("Newer"), (QStringList{"Newer", "Newer", "Newer"}));
}

TEST_F(Board, AMatchShowsAtOnceThatAPlayerCannotPlayAtAllTimes)
{
    add_player("Ann", "Lee");
    // The availability is kept with the player, so the match has to name the player added above
    // for the two to be connected.
    db.run("update schedule set mtttt='Ann Lee', p1='Ann Lee' where sid=3");
    click(page, "Command3");
    click_ids(top, {3});
    when_window_opens([](QWidget *details) {
        type(find<QWidget>(details, "availabilityrestrictions"), "from noon");
        click(details, "Command1");
    });
    click(page, "Command39");
    EXPECT_EQ(messages.take(), QStringList("ok"));
    // The dot behind the names marks the restriction. It has to appear in the line as soon as the
    // details are saved.
    EXPECT_TRUE(top->text(2).contains("\tLow3\t.\t")) << top->text(2).toStdString();
    EXPECT_EQ(top->selected_ids(), Ids{3});
}

// Elsewhere a listed match was placed on the court on show.
TEST_F(Board, MatchesPutOnTheClipboardOrTakenFromItLeaveTheCourtOnShow)
{
    click(page, "Command3");
    choose_court(0, 0);
    // Gets the board into the state to be tested: match 3 is put on the court and loaded there,
    // then its record moves to the given place without a signal. The court goes on showing a match
    // that is now unscheduled (cid 0) or on the clipboard (-2), and the next move must remove that
    // line.
    const auto place_and_load = [&](qint64 cid) {
        db.run("update schedule set scheduledate=?, day_idx=1, cid=1 where sid=3", {friday});
        click(page, "Command7");
        EXPECT_EQ(ids_of(court), Ids{3});
        db.run("update schedule set scheduledate='', day_idx=0, cid=? where sid=3", {cid});
    };
    place_and_load(0);
    click_ids(top, {3});
    click(page, "Command28");
    EXPECT_EQ(ids_of(court), Ids());
    place_and_load(-2);
    click(page, "Label26");
    click_ids(clipboard, {3});
    click(page, "Command4");
    EXPECT_EQ(ids_of(court), Ids());
    click(page, "Label26");
    place_and_load(-2);
    // The same for all matches of the clipboard at once, which doesn't go through a selection.
    click(page, "Command30");
    EXPECT_EQ(ids_of(court), Ids());
}

// A horizontal scroll bar would hide one of the few days that fit.
TEST_F(Board, DaysWithAllMarksFitBesideTheirScrollBar)
{
    // Adds seven days to the two of the fixture, each with all four marks, so that the lines are
    // as wide as they get.
    for (int idx = 3; idx <= 9; ++idx)
        db.insert("scheduledays",
                  {{"idx", idx}, {"sdate", day_forms({2009, 5, 20 + idx}).fmt2}, {"ind", "+?^¿"}});
    emit program().changes.days_changed();
    QCoreApplication::processEvents(); // the list takes its lines' size
    // The test means something only if there are too many days for the list, since the vertical
    // bar then takes away some of the width.
    EXPECT_GT(days->verticalScrollBar()->maximum(), 0);
    EXPECT_EQ(days->horizontalScrollBar()->maximum(), 0);
}

TEST_F(Board, TheMenusOfDaysAndCourtsFreeMatches)
{
    auto *day_menu = find<CommandMenu>(page, "Combo1"), *court_menu = find<CommandMenu>(page, "Combo4");
    click(page, "Command3");
    choose_court(0, 0);
    click_ids(top, {1, 2});
    click(page, "Command1");
    choose(day_menu, "free all days");
    // No answer is prepared for the question, and it starts at No, so nothing may change.
    EXPECT_EQ(messages.take(), QStringList("This will take away 2 places in the schedule,continue?"));
    EXPECT_EQ(messages.last_start, QMessageBox::No);
    EXPECT_EQ(placed().size(), 2);
    messages.answers = {QMessageBox::Yes};
    choose(day_menu, "free all days");
    EXPECT_EQ(placed(), QStringList());
    EXPECT_EQ(court->count(), 0);
    messages.take();

    // Both matches are unscheduled again, so the list has to be loaded before they can be
    // selected.
    click(page, "Command3");
    click_ids(top, {1, 2});
    click(page, "Command1");
    click_ids(court, {1});
    set_time("at ", "09", "05");
    // One time is quickly set again, so it goes without a question. From two on there is one, as
    // the checks below show.
    choose(court_menu, "clear times court"); // a single one
    EXPECT_EQ(placed().value(0), "1:fri12jun09/1#1 ");
    click_ids(court, {1, 2});
    set_time("at ", "09", "05");
    const QStringList before = placed();
    // Without a prepared answer the three commands must each ask and then leave the records as
    // they were.
    for (const auto &[menu, command] : {std::pair(court_menu, "clear times court"),
                                        {court_menu, "free court"},
                                        {day_menu, "free current day"}}) {
        choose(menu, command);
        EXPECT_EQ(placed(), before) << command;
    }
    EXPECT_EQ(messages.take(), (QStringList{"This will take away 2 times,continue?",
                                            "This will take away 2 places in the schedule,continue?",
                                            "This will take away 2 places in the schedule,continue?"}));
    messages.answers = {QMessageBox::Yes, QMessageBox::Yes};
    choose(court_menu, "clear times court");
    // Clearing times leaves the matches on their places; it takes "free court" to remove them.
    EXPECT_EQ(placed().value(0), "1:fri12jun09/1#1 ");
    choose(court_menu, "free court");
    EXPECT_EQ(placed(), QStringList());
    messages.take();
    choose(day_menu, "all live to cb"); // none has a day
    // The clipboard counts as a place here, so all 12 matches are found again.
    EXPECT_EQ(placed().size(), 12);
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_EQ(clipboard->count(), 12) << "though it isn't on show";
    click(page, "Command23");
    // Puts two played matches among the 12 on the court. The question then says how many played
    // ones it concerns, as their places are a record of what happened.
    db.run("update schedule set match_state='3' where sid in (1, 2)");
    choose(day_menu, "all dead to cb");
    EXPECT_EQ(messages.take(),
              QStringList("This will take away 2 places in the schedule (2 of played matches),continue?"));
    EXPECT_EQ(messages.last_start, QMessageBox::No);
    EXPECT_EQ(court->count(), 12);
    EXPECT_FALSE(db.exists("select 1 from schedule where cid=-2"));
    click(page, "cb_hfr");
    messages.answers = {QMessageBox::Yes};
    choose(day_menu, "all dead to cb");
    // With the hold on, the records change but the clipboard's list and its counts don't, which
    // the next check shows.
    EXPECT_EQ(db.number("select count(*) from schedule where cid=-2"), 2);
    EXPECT_EQ(find<QLabel>(page, "Label10_cb")->text(), "0") << "its refresh is held";
    messages.take();
    click(page, "Command9"); // no day is chosen then
    choose(day_menu, "free current day");
    EXPECT_EQ(messages.take(), QStringList("select day"));
}

TEST_F(Board, MatchesAreDealtOverTheCourtsOfTheDay)
{
    click(page, "Command3");
    choose_court(0, 1);
    EXPECT_EQ(find<QLabel>(page, "Label13")->text(), "");
    // Three matches go in turn over the two numbered courts: 1 to court 1, 2 to court 2, 3 to
    // court 1 again. The places without a number get none.
    click_ids(top, {1, 2, 3});
    when_window_opens([](QWidget *deal) {
        find<QCheckBox>(deal, "Check1")->setChecked(true);
        click(deal, "Command1");
    });
    click(page, "Command29");
    EXPECT_EQ(placed(), (QStringList{"1:fri12jun09/1#1 ", "3:fri12jun09/1#2 ", "2:fri12jun09/2#1 "}));
    // Court 2 is on show, so it must list the match it got without being loaded by hand.
    EXPECT_EQ(ids_of(court), Ids{2});
    EXPECT_EQ(top->line_of(1), -1);

    click_line(courts, 0);
    EXPECT_EQ(find<QLabel>(page, "Label13")->text(), "centre");
    EXPECT_EQ(find<QLabel>(page, "Label2")->text(), "nb 09:30");
    // The day clipboard has no start time, so the field for it is hidden.
    click_line(courts, courts->line_of(cid_day_clipboard));
    EXPECT_FALSE(find<QWidget>(page, "Label2")->isVisible());
}

TEST_F(Board, AllMatchesOrTheSeedsAreSelected)
{
    db.run("update schedule set mbseeding='2' where sid in (3, 12)");
    click(page, "Command3");
    click_ids(top, {1});
    // Adds the seeded matches 3 and 12 to the selection and keeps match 1 in it.
    click(page, "Command33");
    EXPECT_EQ(top->selected_ids(), (Ids{1, 3, 12}));
    click(page, "Command34");
    click(page, "Command32");
    // The two buttons together select the 12 matches less the 2 with a seed.
    EXPECT_EQ(top->selected_ids().size(), 10);
    click(page, "Command31");
    EXPECT_EQ(top->selected_ids(), Ids());
}
