/*
 * Drives the schedule assistant through its own buttons, boxes and lists, and checks the schedule
 * table, the lines shown and the messages. A fixture fills the database with eight matches on two
 * days, signals the change and shows the page. Tests often write to the database directly; the
 * page learns of that from a signal, from being left and shown again, or from a command that reads
 * anew. Answers to questions and handlers for windows have to be set before the click that needs
 * them.
 */
#include "schedule/assistant/assistant_new.h"

#include "core/courts.h"
#include "core/match_states.h"
#include "platform/text_files.h"
#include "register.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QPlainTextEdit>

namespace {

const QString saturday = "sat12dec26", sunday = "sun13dec26";

// Matches 1 to 8, all live and unscheduled, the even ones of event 2; two days, the second without court 3.
struct Assistant : testing::Test, TestShell {
    QWidget *page;
    // The main list, the list of players with their counts, and the matches of the player chosen
    // there. They are looked up once, so the page must live as long as the test.
    LineList *matches, *players, *players_matches;

    Assistant() : TestShell(register_all_windows)
    {
        for (const char *event : {"men", "women"})
            add_event(event);
        // Only events with a finished draw are offered in the event box; a later test sets this
        // back to 0 and sees its event go.
        db.run("update events set drawdone=1");
        for (const int idx : {1, 2}) {
            const QString day = idx == 1 ? saturday : sunday;
            db.insert("scheduledays", {{"idx", idx}, {"sdate", day}});
            // Court -1 is the one shown as "fa". Court 3 is left out on the second day so that a
            // move that preserves the court can fail.
            for (const int cid : {1, 2, 3, -1})
                if (cid != 3 || idx == 1)
                    db.insert("scheduledays_courts", {{"idx", idx}, {"sdate", day}, {"cid", cid}});
        }
        // "Ann Lee" is also the end of "Mary Ann Lee", which catches a lookup by part of a name.
        // Match 1 is names[1] against names[2], Ann Lee against Bo Ray; match 4 is Mary Ann Lee
        // against Ann Lee. Each name gets four of the eight matches.
        const QString names[] = {"Mary Ann Lee", "Ann Lee", "Bo Ray", "Cy Kim"};
        for (int sid = 1; sid <= 8; ++sid)
            add_match(sid, names[sid % 4], names[(sid + 1) % 4], {}, match_live,
                      {{"eid", 2 - sid % 2},
                       {"eventname", sid % 2 ? "men" : "women"},
                       {"drawtype", "ko"},
                       {"rsname", "1.4"}});
        // The rows were inserted without the program's knowledge, so the signals have to come
        // after the last of them.
        emit program().changes.days_changed();
        emit program().changes.drawn_events_changed();

        page = shell().window(Feature::Assistant);
        matches = find<LineList>(page, "List4");
        players = find<LineList>(page, "List5");
        players_matches = find<LineList>(page, "List3");
        shell().ishow(Feature::Assistant);
    }

    // On a court of Saturday.
    void place(int sid, int cid, const QString &time)
    {
        // The time must be "hh:mm" with two digits on both sides, since the minutes of the day are
        // cut out by position: "10:30" gives 10 * 60 + 30 = 630. The match number is not touched.
        db.run(
            "update schedule set scheduledate=?, day_idx=1, cid=?, nbat='at ', matchtime=?, matchtime_int=?"
            " where sid=?",
            {saturday, cid, time, time.left(2).toInt() * 60 + time.right(2).toInt(), sid});
    }

    // The member hides the free function of the same name, hence the "::".
    void choose(const char *box, const QString &text) { ::choose(find<QComboBox>(page, box), text); }
    void show_tab(int tab) { choose_tab(page, tab); }

    using Ids = std::vector<qint64>;

    // Empty columns keep their separators: a match without day, court or time reads "6  0 0  2",
    // with two spaces where a text is missing.
    QStringList records() const
    {
        QStringList all;
        db.each("select * from schedule order by sid", {}, [&](const Row &match) {
            all << QStringList{match.text("sid"),
                               match.text("scheduledate"),
                               match.text("cid"),
                               match.text("matchnumber"),
                               match.text("nbat") + match.text("matchtime"),
                               match.text("match_state")}
                       .join(' ');
        });
        return all;
    }
};

} // namespace

// With "hfr" on and off the same commands end in the same records, and after a refresh in the same lines.
TEST_F(Assistant, MatchesAreMovedTimedAndMarkedFromTheList)
{
    std::vector<QStringList> ends;
    for (const char *held : {"off", "on"}) {
        SCOPED_TRACE(held);
        // Puts the records back to the same start for the second run, including the states and
        // numbers that the first one changed.
        db.run("update schedule set scheduledate='', day_idx=0, cid=0, nbat='', matchtime='',"
               " matchtime_int=-1, matchnumber=0, matchnumber_live=0, match_state='2'");
        click(page, "Label57");
        EXPECT_EQ(matches->count(), 8);

        click_ids(matches, {1, 3, 5});
        choose("Combo4", saturday);
        choose("Combo6", "court 3");
        click(page, "Command25");
        click_ids(matches, {2, 4});
        choose("Combo6", "court 1");
        click(page, "Command25");
        EXPECT_EQ(matches->text(matches->line_of(4)).section('\t', 0, 1), saturday + "\t1");

        // Match 1 is on court 3, which Sunday lacks, and match 6 has no court to preserve, so two
        // are ignored and only match 2 moves. Match 4 then becomes number 1 on Saturday's court 1.
        click_ids(matches, {1, 2, 6});
        choose("Combo4", sunday);
        choose("Combo6", "preserve court");
        click(page, "Command25");
        EXPECT_TRUE(messages.take().join("").startsWith("2 matches were ignored because "));

        // Match 7 has no day yet and is the one reported as ignored. The first click, with the
        // minute empty, must change nothing and only ask for it.
        click_ids(matches, {3, 4, 7});
        choose("Combo25", "at ");
        choose("Combo26", "10");
        choose("Combo27", "");
        click(page, "Command20");
        choose("Combo27", "30");
        click(page, "Command20");
        EXPECT_EQ(messages.take(),
                  (QStringList{"enter minute", "1 matches with no day where ignored,time value is fixed at "
                                               "nothing at their location"}));
        // The list puts a space of its own after "at ", so there are two here but one in the
        // record.
        EXPECT_EQ(matches->text(matches->line_of(4)).section('\t', 7, 7), "at  10:30");

        // Both are marked, then the mark is taken off match 8 again, which is why only match 4
        // ends in state 2.1.
        click_ids(matches, {4, 8});
        click(page, "Command37");
        EXPECT_TRUE(matches->text(matches->line_of(8)).contains("Ann Lee^"));
        click_ids(matches, {8});
        click(page, "Command40");
        // Two ways to lose a place: this command leaves match 5 with court -2, while the next one
        // leaves match 3 with court 0 and no time.
        click_ids(matches, {5});
        click(page, "Command28");
        click_ids(matches, {3});
        click(page, "Command26");
        EXPECT_EQ(matches->text(matches->line_of(3)).section('\t', 7, 7), " ");

        choose("Combo4", sunday);
        click_ids(matches, {7, 8});
        // The command opens a window of its own. It spreads the matches over Sunday's courts: 7
        // goes to court 1 as number 2, behind match 2, and 8 to court 2 as number 1.
        when_window_opens([](QWidget *window) {
            find<QCheckBox>(window, "Check1")->setChecked(true);
            click(window, "Command1");
        });
        click(page, "Command29");
        EXPECT_EQ(matches->text(matches->line_of(8)).section('\t', 0, 1), sunday + "\t2");

        click(page, "Command4");
        // The list is read anew first, so that lines changed in place and lines loaded from the
        // records can be compared. The eight records come first, which the last check relies on.
        ends.push_back(records() + matches->texts());
        click(page, "list4_hfr");
    }
    EXPECT_EQ(ends[0], ends[1]);
    EXPECT_EQ(ends[0].first(8), (QStringList{"1 sat12dec26 3 1  2", "2 sun13dec26 1 1  2", "3  0 5  2",
                                             "4 sat12dec26 1 1 at 10:30 2.1", "5  -2 4  2", "6  0 0  2",
                                             "7 sun13dec26 1 2  2", "8 sun13dec26 2 1  2"}));
}

// Lines that were selected by "*" may hold more than the director sees.
TEST_F(Assistant, WhatTakesPlacesFromPlayedMatchesOrSeveralDaysAsksOnce)
{
    const QString two_places = "This will take away 2 places in the schedule";
    // The cases rest on the places set in the loop: 1, 2 and 3 on Saturday at 10:00, 3 of them
    // played, 4 on Sunday without a time, 7 with a time but no day. An empty question means that
    // the command goes ahead unasked.
    const struct {
        const char *command;
        Ids chosen;
        QString question;
    } cases[] = {
        {"Command28", {1, 2}, ""}, // both live, on Saturday
        {"Command28", {2, 3}, two_places + " (1 of played matches),continue?"},
        {"Command26", {1, 2, 6}, ""}, // 6 has no place to lose
        {"Command26", {2, 4}, two_places + ",continue?"},
        {"Command26", {3}, ""},
        {"Command5", {1, 3, 7}, "This will take away 2 times (1 of played matches),continue?"},
        {"Command5", {1, 4}, ""}, // 4 has no time
        {"Command29", {3, 4}, two_places + " (1 of played matches),continue?"},
        {"Command29", {2, 4}, ""},
        {"Command25", {1, 2, 3, 4}, ""},
        {"Command20", {1, 2, 3, 4}, ""},
    };
    click(page, "Label57");
    for (const auto &[command, chosen, question] : cases) {
        SCOPED_TRACE(std::string(command) + " " + question.toStdString());
        // The state is not reset, as match 3 is to be played in all cases; places and times are,
        // because the command before may have changed them.
        db.run("update schedule set scheduledate='', day_idx=0, cid=0, nbat='', matchtime='',"
               " matchtime_int=-1");
        for (const int sid : {1, 2, 3})
            place(sid, 1, "10:00");
        db.run("update schedule set match_state='3' where sid=3");
        db.run("update schedule set scheduledate=?, day_idx=2, cid=1 where sid=4", {sunday});
        db.run("update schedule set cid=-2, matchtime='10:00' where sid=7"); // which "c" leaves alone
        choose("Combo4", sunday);
        choose("Combo6", "court 1");
        const QStringList before = records();
        matches->select_ids(chosen);
        // The std::string makes this a comparison of texts, not of pointers. The window of this
        // command is expected only where no question comes first.
        if (question.isEmpty() && command == std::string("Command29"))
            when_window_opens([](QWidget *) {});
        click(page, command);
        EXPECT_EQ(messages.take().join("|"), question);
        // No answer was set, and an unanswered question must leave the records as they were.
        if (!question.isEmpty()) {
            EXPECT_EQ(records(), before);
        }
    }
}

TEST_F(Assistant, ListsComeBackAsTheyWereMade)
{
    // The change is made while the page is hidden, so the page can only learn of it on its return.
    const auto leave_and_return = [this] {
        shell().ishow(Feature::Draw);
        db.run("update schedule set match_state='3', mwttt=mtttt where sid=1");
        shell().ishow(Feature::Assistant);
    };
    leave_and_return();
    EXPECT_EQ(matches->count(), 0); // nobody has asked for it

    type(find<QWidget>(page, "Text1"), "mary");
    click(page, "Command1");
    type(find<QWidget>(page, "Text1"), "bo");
    // Both boxes are changed without a new search. On return the list must repeat the search for
    // "mary" that made it, not what the boxes say now.
    choose("Combo2", saturday);
    leave_and_return();
    EXPECT_EQ(ids_of(matches), (Ids{3, 4, 7, 8}));

    click(page, "list4_hfr");
    click_ids(matches, {8, 4, 3});
    shell().ishow(Feature::Draw);
    db.run("update schedule set mtttt='Zoe', match_state='3' where sid=3");
    shell().ishow(Feature::Assistant);
    EXPECT_TRUE(matches->text(matches->line_of(3)).contains("Zoe"));
    // Match 3 has been played meanwhile and drops out of the selection, although its line stays
    // and shows the new name.
    EXPECT_EQ(matches->selected_ids(), (Ids{4, 8}));
    EXPECT_EQ(matches->current_id(), 4) << "the next result is for a match that is still chosen";
    click(page, "list4_hfr");

    place(1, 2, "10:00");
    place(2, 1, "10:00");
    click(page, "Check1"); // without matches that have no day
    choose("Combo3", "court2");
    click(page, "Command4");
    choose("Combo4", saturday);
    choose("Combo6", "court 2");
    shell().run_command(CommandId::MatchCounts); // lists the days with other marks
    // The day's entry now has a mark after its name, so the choice has to survive a change of its
    // text; only the beginning is compared.
    EXPECT_TRUE(find<QComboBox>(page, "Combo4")->currentText().startsWith(saturday));
    EXPECT_EQ(find<QComboBox>(page, "Combo6")->currentData(), 2);
    EXPECT_EQ(find<QComboBox>(page, "Combo2")->currentIndex(), 1);
    EXPECT_EQ(find<QComboBox>(page, "Combo3")->currentData(), 2);
    click(page, "Command4");
    // Matches 1 and 2 are both on Saturday, but the filter for court 2 leaves only match 1.
    EXPECT_EQ(ids_of(matches), Ids{1});
    db.run("delete from scheduledays where idx=1");
    emit program().changes.days_changed();
    // A filter whose day is gone falls back to the entry that hides nothing.
    EXPECT_EQ(find<QComboBox>(page, "Combo2")->currentText(), "all days");
}

TEST_F(Assistant, ASearchIsRepeatedAfterAChangeWhileItsTextAllowsIt)
{
    choose("Combo5", "(1)men");
    type(find<QWidget>(page, "Text1"), "mary");
    click(page, "Command1");
    // The name is looked for in both events, 3 and 7 in the first, 4 and 8 in the second, so the
    // event box may not go on showing the one chosen before.
    EXPECT_EQ(ids_of(matches), (Ids{3, 4, 7, 8}));
    EXPECT_EQ(find<QComboBox>(page, "Combo5")->currentText(), "all events");

    // Case and the leading space do not matter. The move below repeats the search with this text,
    // so match 3 is moved and at once leaves the list.
    type(find<QWidget>(page, "Text1"), " BO ray");
    choose("Combo4", saturday);
    choose("Combo6", "court 2");
    click_ids(matches, {3});
    click(page, "Command25");
    EXPECT_EQ(ids_of(matches), (Ids{1, 2, 5, 6}));

    // Neither text can be searched for, so the list keeps its matches and only the moved line is
    // brought up to date, without a message. The message comes when the search is asked for by its
    // own button.
    for (const char *text : {"", "O\"Neill"}) {
        type(find<QWidget>(page, "Text1"), text);
        click_ids(matches, {1});
        click(page, "Command25");
        EXPECT_EQ(ids_of(matches), (Ids{1, 2, 5, 6}));
        EXPECT_EQ(matches->text(0).section('\t', 0, 1), saturday + "\t2");
    }
    EXPECT_EQ(messages.take(), QStringList());
    click(page, "Command21");
    EXPECT_EQ(messages.take(), (QStringList{"illegal character \"\"\""}));
}

TEST_F(Assistant, AnEventThatLostItsDrawIsNoLongerChosen)
{
    auto *events = find<QComboBox>(page, "Combo5");
    click(page, "Label57");
    choose("Combo5", "(1)men");
    click(page, "Command4");
    EXPECT_EQ(ids_of(matches), (Ids{1, 3, 5, 7}));
    db.run("update events set drawdone=0 where eid=1");
    db.run("delete from schedule where eid=1");
    emit program().changes.drawn_events_changed();
    // No entry is chosen, rather than the one that moved up into the old position; the next
    // listing then takes this as all events.
    EXPECT_EQ(events->currentIndex(), -1);
    click(page, "Command4");
    EXPECT_EQ(events->currentText(), "all events");
    EXPECT_EQ(ids_of(matches), (Ids{2, 4, 6, 8}));
}

TEST_F(Assistant, ABoardMatchLeadsToWhatItsPlayersPlay)
{
    shell().ishow(Feature::Schedule);
    QWidget *board = shell().window(Feature::Schedule);
    click(board, "Command3");
    click_ids(find<LineList>(board, "List1"), {1}); // Ann Lee against Bo Ray
    click(board, "Command41");

    auto *both = find<LineList>(page, "List6");
    ASSERT_TRUE(both->isVisible());
    EXPECT_EQ(both->texts(), (QStringList{"Ann Lee", "Bo Ray"}));
    click_line(both, 0);
    EXPECT_EQ(players_matches->count(), 0); // nobody was counted

    // Counts the players; from here on a click on one of the two names can find its line in the
    // list.
    click(page, "Command3");
    click_line(both, 0);
    EXPECT_EQ(players->text(players->current()), "4\t0\t0\tAnn Lee"); // not Mary Ann Lee
    EXPECT_EQ(ids_of(players_matches), (Ids{1, 4, 5, 8}));

    db.run("update schedule set match_state='3', mwttt=mtttt where sid=1");
    click(page, "Check4");
    // The match just played has gone from the first count to the second: 4 and 0 become 3 and 1.
    EXPECT_EQ(players->text(players->current()), "3\t1\t0\tAnn Lee");

    click(page, "Check6"); // lists the players as they were counted, and none is chosen
    EXPECT_EQ(players_matches->count(), 0);
    EXPECT_EQ(find<QLabel>(page, "Label36")->text(), "4");
    click_line(both, 0);

    click_ids(players_matches, {4});
    choose("Combo13", sunday);
    choose("Combo12", "court fa");
    click(page, "Command45");
    EXPECT_EQ(db.text("select scheduledate || cid from schedule where sid=4"), sunday + "-1");
    EXPECT_TRUE(players_matches->text(players_matches->line_of(4)).startsWith(sunday + "\tfa\t"));

    emit program().changes.work_tables_cleared();
    EXPECT_EQ(players->count() + players_matches->count() + both->count(), 0);
}

TEST_F(Assistant, TimeConflictsAreFoundListedAndForgotten)
{
    place(1, 1, "10:00"); // Ann Lee in both
    // Thirty minutes after the other match and on another court, so it is a conflict for the 60
    // minutes tried last.
    place(4, 2, "10:30");
    show_tab(1);
    auto *days = find<LineList>(page, "List7");
    auto *conflicts = find<LineList>(page, "List1");
    click(page, "Command2");
    ASSERT_EQ(days->texts(), QStringList{saturday});
    click_line(days, 0);
    // Three refusals and one valid value. The eleven digits do not fit a 32-bit integer and must
    // still be answered as above the maximum of 1440, which is 24 * 60. Yes is set in each round,
    // but only "60" gets as far as the question.
    for (const char *minutes : {"", "00", "99999999999", "60"}) {
        type(find<QWidget>(page, "Text2"), minutes);
        messages.answers = {QMessageBox::Yes};
        click(page, "Command2");
    }
    EXPECT_EQ(
        messages.take(),
        (QStringList{"select day(s)", "value required", "zero invalid in this context", "max 1440,24 hours",
                     "This operation can take some time ,depending on number of matches.You can cancel at "
                     "any time,continue?",
                     "done"}));

    click(page, "Command31");
    // The number counts the matches listed under the players, here 1 and 4 for Ann Lee. A player's
    // heading has the id 0, hence the ids 0, 1, 4.
    choose("Combo8", saturday + "(2)");
    click(page, "Command31");
    EXPECT_EQ(ids_of(conflicts), (Ids{0, 1, 4}));
    EXPECT_EQ(conflicts->text(0), "Ann Lee");
    click_line(conflicts, 0);
    click(page, "list4click1"); // a heading has no players
    click(page, "Command10");
    EXPECT_EQ(messages.take(), (QStringList{"select day", "match not found, stale data"}));
    EXPECT_TRUE(page->isVisible());
    click_line(conflicts, 1);
    click(page, "Command10");
    EXPECT_TRUE(shell().window(Feature::Schedule)->isVisible());

    shell().ishow(Feature::Assistant);
    // Found together with match 4, this would make five: 1, 4 and 5 for Ann Lee, 1 and 5 for Bo
    // Ray. The deletion of match 4 below takes one away, which gives the "(4)" chosen later.
    place(5, 1, "10:15"); // Ann Lee and Bo Ray again
    click_line(days, 0);
    messages.answers = {QMessageBox::Yes};
    click(page, "Command2");
    messages.take();
    EXPECT_EQ(conflicts->count(), 0);
    db.run("delete from schedule where sid=4");
    emit program().changes.drawn_events_changed();
    EXPECT_EQ(conflicts->count(), 0); // nobody has loaded the new ones

    choose("Combo8", saturday + "(4)");
    click(page, "Command31");
    EXPECT_EQ(ids_of(conflicts), (Ids{0, 1, 5, 0, 1, 5}));
    db.run("delete from schedule where sid=5");
    emit program().changes.drawn_events_changed();
    // Match 1 is left alone for both players, and one match cannot conflict, so the day goes from
    // the box too.
    EXPECT_EQ(conflicts->count(), 0);
    EXPECT_EQ(find<QComboBox>(page, "Combo8")->count(), 0);
    shell().ishow(Feature::Assistant);
    click(page, "Command39");
    EXPECT_EQ(messages.take(), (QStringList{"purged"}));
}

TEST_F(Assistant, StatisticsAreAListAndAText)
{
    // The mark in this column is shown right after the name of the day, which turns "no day" into
    // "no day?".
    db.run("update scheduledays set ind='?' where sdate=''");
    emit program().changes.days_changed();
    show_tab(3);
    EXPECT_EQ(find<QComboBox>(page, "Combo1_1")->itemText(1), "no day?");
    choose("Combo16", "day");
    click(page, "Command33");
    auto *list = find<LineList>(page, "List2");
    auto *text = find<QPlainTextEdit>(page, "Text3");
    EXPECT_EQ(list->text(3), "all days\t0\t8\t0\t0\t8\t8\t0\t0\t0\t0\t0\t");
    EXPECT_FALSE(text->isVisible());
    click(page, "Command27");
    EXPECT_TRUE(text->isVisible());
    EXPECT_TRUE(text->toPlainText().startsWith("all days: all days of the tournament\n"));
    // The text ends with the very lines of the list, so the two views cannot drift apart.
    EXPECT_TRUE(text->toPlainText().endsWith("\n\n" + list->texts().join("\n") + "\n"));
    click(page, "Command35");
    EXPECT_TRUE(list->isVisible());
}

TEST_F(Assistant, ABoxOfTheChartLeadsToDrawOrBoard)
{
    show_tab(4);
    // Clicked four times, with one more condition met each time: a timed match, a day, an event.
    // The first three clicks give the three messages, the fourth draws the chart.
    click(page, "Command36");
    place(3, 1, "10:00");
    shell().ishow(Feature::Draw);
    shell().ishow(Feature::Assistant); // the tab lists its days anew
    click(page, "Command36");
    choose("visual_days", saturday);
    click(page, "Command36");
    choose("filterbyevent", "(1)men");
    click(page, "Command36");
    EXPECT_EQ(messages.take(),
              (QStringList{"no matches with times,visual display irrelevant", "select day", "select event"}));

    auto *bands = find<QWidget>(page, "slider");
    // The divisions are between integers: 3769 / 15 is 251, so the click goes to (255, 8).
    const QPoint box((625 + 3144) / 15 + 4, 60 / 15 + 4);
    const int interval = QApplication::doubleClickInterval();
    // A single click acts only once no second one can follow, so the page is still there right
    // after it. One millisecond keeps that wait short. The setting belongs to the whole
    // application and has to be put back.
    QApplication::setDoubleClickInterval(1);
    QTest::mouseClick(bands, Qt::LeftButton, {}, box);
    EXPECT_TRUE(page->isVisible());
    EXPECT_TRUE(QTest::qWaitFor([&] { return shell().window(Feature::Draw)->isVisible(); }));

    QApplication::setDoubleClickInterval(interval);
    shell().ishow(Feature::Assistant);
    QTest::mouseClick(bands, Qt::LeftButton, {}, box);
    // With the normal interval back, the second click comes in time and leads to the board instead
    // of the draw.
    QTest::mouseDClick(bands, Qt::LeftButton, {}, box);
    EXPECT_TRUE(shell().window(Feature::Schedule)->isVisible());
}

TEST_F(Assistant, EveryListIsSavedWithItsHeading)
{
    ScriptedFileDialogs files;
    const QString target = folder.path() + "/saved.txt";
    // The saves share one target, so a result also shows that the text of the save before was
    // replaced. Lines end in "\r\n", which leaves an empty string after the last one.
    const auto saved = [&](const char *menu, const QString &entry) {
        files.paths = {target};
        choose(menu, entry);
        return read_text(target).value_or("").split("\r\n");
    };
    click(page, "Label57");
    QStringList lines = saved("Combo7", "save to file");
    EXPECT_EQ(lines[0], "matchlists");
    EXPECT_EQ(lines[1].size(), 215);
    EXPECT_EQ(lines.mid(2), matches->texts() + QStringList{""});

    show_tab(2);
    click(page, "Command3");
    EXPECT_EQ(saved("Combo18", "save match file").first(3),
              (QStringList{"player match counts", "live\tdead\tunf\tname", "4\t0\t0\tAnn Lee"}));
    program().config.set("app.screenscrape", "1");
    // Set before the right click that opens the viewer. There, unlike in the file, two empty lines
    // stand between the heading and the first player.
    when_window_opens([](QWidget *viewer) {
        const QStringList viewed = find<QPlainTextEdit>(viewer, "text")->toPlainText().split('\n');
        EXPECT_EQ(viewed.mid(2, 4), (QStringList{"live\tdead\tunf\tname", "", "", "4\t0\t0\tAnn Lee"}));
    });
    // Item views take their mouse events through the viewport, so the click is sent there.
    QTest::mouseClick(players->viewport(), Qt::RightButton);
    click_line(players, 0);
    lines = saved("Combo20", "save to file");
    EXPECT_EQ(lines[0], "matches for Ann Lee");
    // The title and the heading, Ann Lee's four matches, and the empty string after the last line
    // end.
    EXPECT_EQ(lines.size(), 2 + 4 + 1);

    show_tab(1);
    // No conflicts were loaded, so there is neither a title nor a line, and the offered name is
    // empty as well.
    EXPECT_EQ(saved("Combo19", "save to file"), QStringList{""});
    show_tab(3);
    click(page, "Command33");
    EXPECT_EQ(saved("Combo10", "save to file")[0], "stats by event");
    // The offered name is the title with ".txt", except for the player counts, which have a fixed
    // name, and the empty list.
    EXPECT_EQ(files.offered_names, (QStringList{"matchlists.txt", "match_file.txt", "matches for Ann Lee.txt",
                                                "", "stats by event.txt"}));
}
