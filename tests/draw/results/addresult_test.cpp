/*
 * Works the window for entering results with mouse and keys, then reads the schedule table to see
 * what was stored. The fixture saves a small knock-out draw and one round-robin match, and its
 * open() runs the steps of a test while the window is up. Messages are scripted, so an answer has
 * to be set before the click that raises the question. Many steps type into whatever widget has
 * the focus, which also tests where the window leaves the cursor and the selection.
 */
#include "draw/results/addresult.h"

#include "draw/register.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "support/hands.h"
#include "support/pages.h"
#include "support/shell.h"

namespace {

// The window with the controls that the director works.
struct Form {
    // Has to stay the first field: the initializers below run in the order of declaration and
    // search in this window.
    QWidget *window;
    TextBox *sid = box("Text1");
    QString details() const { return find<TextArea>(window, "Text2")->value(); }
    Switch *top = find<Switch>(window, "lblmt"), *bottom = find<Switch>(window, "lblmb");
    QPushButton *save = find<QPushButton>(window, "Command1");

    TextBox *box(const char *name) const { return find<TextBox>(window, name); }
    // Enter in the id box is what loads the match; typing alone leaves the former one loaded.
    void load(const QString &id) const
    {
        type(sid, id);
        QTest::keyClick(sid, Qt::Key_Return);
    }
    QString texts(std::initializer_list<const char *> names) const
    {
        QStringList all;
        for (const char *name : names)
            all += box(name)->text();
        return all.join(' ');
    }
};

// A knock-out draw of 8 with one bye: matches 1 to 7; 8 holds its winner. Match 9 is one of a round robin.
struct AddResultTest : testing::Test {
    // Comes before db and messages, which are references into it.
    TestShell tournament{register_draw};
    Database &db = tournament.db;
    ScriptedMessages &messages = tournament.messages;
    QStringList refreshed;

    AddResultTest()
    {
        // The events are numbered in the order they are added, so the round robin below becomes
        // event 2, the one that match 9 names.
        const Event event = *read_event(db, tournament.add_event("mens singles"));
        std::vector<Side> sides;
        for (const QString name : {"Ann", "Bob", "Cid", "Dan", "Eva", "Fay", "Gus", "bye"})
            sides.push_back({name, name, name, "", "", "", ""});
        sides[0].seeding = "1";
        KnockoutSheet sheet(sides);
        sheet.never_saved = true;
        save_draw(db, event, sheet);

        tournament.add_event("round robin");
        // Both players have the tag Lee, so the winner can be told by the full name only.
        db.insert("schedule", {{"sid", 9},
                               {"eid", 2},
                               {"drawtype", "rr"},
                               {"mtttt", "Ann Lee"},
                               {"mttag", "Lee"},
                               {"mbttt", "Amy Lee"},
                               {"mbtag", "Lee"}});
        // With "beep" a save sounds and leaves the window open for the next result. Tests that
        // need the window to close on saving set "close" instead.
        program().config.set("addres.onsave", "beep confirm");
    }

    // Registers the steps before the window is shown, because add_result returns only after they
    // have run. Each stored result is noted in refreshed as its id, with " held" when the schedule
    // is not to be refreshed yet.
    void open(qint64 sid, const std::function<void(const Form &)> &steps)
    {
        when_window_opens([=](QWidget *window) { steps(Form{window}); });
        add_result(sid, [this](qint64 saved, bool hold) {
            refreshed += QString::number(saved) + (hold ? " held" : "");
        });
    }
    // The column goes into the SQL as it stands, so it can be a whole expression such as
    // mwttt||','||matchscore, which gives "Ann,6-1".
    QString value(qint64 sid, const char *column)
    {
        return db.text(QString("select %1 from schedule where sid=?").arg(column), {sid});
    }
};

TEST_F(AddResultTest, StoresResultsOfAKnockout)
{
    open(1, [&](const Form &form) {
        EXPECT_EQ(form.top->text(), "(1)Ann");
        EXPECT_EQ(form.top->toolTip(), "Ann=Ann=Ann");
        click(form.bottom);
        click(form.top); // there is one winner
        EXPECT_FALSE(form.bottom->is_on());
        // The tilde is refused on saving, not while typing, so the box has to be filled again
        // below.
        type(form.box("txtscore"), "6-1~");
        click(form.save);
        EXPECT_EQ(messages.take(), QStringList("short score cannot contain the character ~"));
        type(form.box("txtscore"), "6-1");
        type(form.box("txtlscore"), "6-1 6-0");
        // Turns on the holding of refreshes: it marks the saves as "held" and is remembered in the
        // configuration checked at the end.
        click(form.window, "Check1");
        click(form.save);
        // Save was clicked twice, but the refused one made no sound.
        EXPECT_EQ(messages.beeps, 1);
        EXPECT_EQ(value(1, "mwttt||','||matchscore||','||matchlongscore"), "Ann,6-1,6-1 6-0");
        // Match 1 feeds the top of match 5, match 2 its bottom.
        EXPECT_EQ(value(5, "mtttt"), "Ann");
        // The match stays loaded after the save. The click puts the cursor behind the text, so
        // Backspace makes 6-1 into 6- and the 3 completes it to 6-3.
        click(form.box("txtscore"));
        QTest::keyClick(form.window->focusWidget(), Qt::Key_Backspace);
        QTest::keyClicks(form.window->focusWidget(), "3");
        click(form.save);
        EXPECT_EQ(value(1, "matchscore"), "6-3") << "corrected at once";

        // Ready for the next one.
        store_result(program(), 2, {{}, "6-2", "6-2"}); // running scores
        // The box is not emptied first: the save must have selected the old 1, or the id would
        // become 12.
        QTest::keyClicks(form.sid, "2");
        QTest::keyClick(form.sid, Qt::Key_Return);
        // Both score boxes start with the stored 6-2. After the winner is marked, typing replaces
        // the short score; a click into the long one lets the blank and 6-3 go on behind it, so
        // both end as 6-2 6-3.
        click(form.bottom);
        QTest::keyClicks(form.window->focusWidget(), "6-2 6-3"); // the whole score
        click(form.box("txtlscore"));
        QTest::keyClicks(form.window->focusWidget(), " 6-3"); // the rest of it
        // Picks the line that makes a save close the window, stored as "close confirm".
        click_line(find<LineList>(form.window, "list1"), 2);
        click(form.save);
        EXPECT_FALSE(form.window->isVisible());
    });
    // One entry for each successful save, in order; the score with the tilde left none.
    EXPECT_EQ(refreshed, (QStringList{"1 held", "1 held", "2 held"}));
    EXPECT_EQ(program().config.text("addres.onsave"), "close confirm");
    EXPECT_TRUE(program().config.on("hold_refresh_on_add_result"));
    EXPECT_EQ(value(5, "mbttt"), "Dan");
    EXPECT_EQ(value(2, "matchscore||','||matchlongscore"), "6-2 6-3,6-2 6-3");
}

TEST_F(AddResultTest, GoesOnInTheScoreWhenTheWinnerIsMarkedBetween)
{
    using Mark = void (*)(const Form &form);
    // Marks the bottom player, so the focus leaves the score in the middle of typing and has to
    // come back to the end of it.
    const Mark by_mouse = [](const Form &form) { click(form.bottom); };
    // Shift+Tab goes from the score back to the bottom switch, and the blank turns it on.
    const Mark by_keys = [](const Form &form) {
        QTest::keyClick(form.window->focusWidget(), Qt::Key_Backtab);
        type_on(form.window, " ");
    };
    for (const Mark mark : {by_mouse, by_keys}) {
        open(1, [&](const Form &form) {
            type_on(form.window, "6-1 3-");
            mark(form);
            type_on(form.window, "6 10-8\r");
        });
        // 6-1 3- and 6 10-8 join to 6-1 3-6 10-8. Were the text selected on the way back, the
        // first part would be lost.
        EXPECT_EQ(value(1, "mwttt||','||matchscore"), "Bob,6-1 3-6 10-8");
        // Empties match 1, so that the second way starts without a winner and a score.
        store_result(program(), 1, {});
    }
}

TEST_F(AddResultTest, BeginsWithTheResultOfAChosenMatch)
{
    // Types a digit without choosing a box and returns the name of the box that got it. The digit
    // must stand alone there, which shows that the stored text was selected.
    const auto typed_into = [&](qint64 sid) {
        QString name;
        open(sid, [&](const Form &form) {
            QTest::keyClicks(form.window->focusWidget(), "3");
            name = form.window->focusWidget()->objectName();
            EXPECT_EQ(form.box(name.toLatin1())->text(), "3") << "in place of what is stored";
        });
        return name;
    };
    store_result(program(), 1, {Half::Top, "6-1", ""});
    EXPECT_EQ(typed_into(1), "txtscore");
    EXPECT_EQ(typed_into(4), "Text1") << "a bye";
    // Id 0 opens the window without a match, so the cursor waits for an id.
    EXPECT_EQ(typed_into(0), "Text1");
    // Indexed by mode - 1: mode 1 starts in the points, modes 2 and 3 in the score.
    const char *first_boxes[] = {"rr_points1", "rr_score", "rr_score"};
    for (const int mode : {1, 2, 3}) {
        db.run("update events set pts=? where eid=2", {mode});
        EXPECT_EQ(typed_into(9), first_boxes[mode - 1]);
    }
}

TEST_F(AddResultTest, KeepsTheWinnerOnceTheFollowingRoundIsPlayed)
{
    // Ann beats Bob and then Cid. As match 5 has a result, the winner of match 1 can no longer
    // change.
    store_result(program(), 1, {Half::Top, "", ""});
    store_result(program(), 2, {Half::Top, "", ""});
    store_result(program(), 5, {Half::Top, "", ""});
    open(1, [&](const Form &form) {
        // This label is up while the following round of the loaded match has been played.
        EXPECT_TRUE(find<QWidget>(form.window, "Label7")->isVisible());
        // The click is undone with a message and Ann stays marked, but the score may still be
        // corrected.
        click(form.bottom);
        EXPECT_TRUE(form.top->is_on());
        EXPECT_EQ(messages.take(), QStringList("following round played, cannot change winner"));
        type(form.box("txtscore"), "7-5");
        click(form.save);
        EXPECT_EQ(value(1, "mwttt||','||matchscore"), "Ann,7-5");

        // The slip once more, by the same keys as the first time.
        QApplication::setActiveWindow(form.window); // only then does Tab select a text
        QTest::keyClicks(form.window->focusWidget(), "1");
        // Match 1 already holds Ann and 7-5. The repeated keys must replace the score and neither
        // unmark the winner nor append to the old text.
        type_on(form.window, "\t 7-6\r");
        EXPECT_EQ(value(1, "mwttt||','||matchscore"), "Ann,7-6");

        type(form.box("txtscore"), "6-7");
        click(form.bottom); // refused: its score goes without a question
        messages.take();
        // Goes on to the match that the winner plays next, from 1 to 5. The final, fed by match 5,
        // has no result yet, so the label is gone and this winner can be taken back.
        click(form.window, "Command4");
        EXPECT_EQ(form.sid->text(), "5");
        EXPECT_FALSE(find<QWidget>(form.window, "Label7")->isVisible());
        // Ann is the stored winner here, so the click switches her off.
        click(form.top);
        messages.answers = {QMessageBox::Yes};
        click(form.save); // without a winner the result is taken back
        EXPECT_EQ(messages.take(), QStringList("Ann will no longer be the winner of match 5,continue?"));
        // The two texts are joined, so the result is empty only if match 5 lost its winner and the
        // final its player.
        EXPECT_EQ(value(5, "mwttt") + value(7, "mtttt"), "");
    });
}

TEST_F(AddResultTest, SaysWhatIsNotLoaded)
{
    open(0, [&](const Form &form) {
        // The first three buttons need a loaded match. The last one loads, so it asks for an id
        // instead.
        for (const char *button : {"Command1", "Command6", "Command10", "Command3"})
            click(form.window, button);
        EXPECT_EQ(messages.take(),
                  (QStringList{"no match loaded", "no match loaded", "no match loaded", "enter match id"}));
        EXPECT_FALSE(find<QWidget>(form.window, "Command7")->isEnabled()); // nobody shows the schedule

        form.load("4");
        EXPECT_FALSE(form.save->isEnabled()); // a bye
        QTest::keyClicks(form.window->focusWidget(), "4\t\t\t");
        // One message comes from the Enter in load and one from each of the three Tabs: every try
        // to leave the box loads again and keeps the cursor there.
        EXPECT_EQ(messages.take(), QStringList(4, "match 4 doesn't have two players"));
        EXPECT_EQ(form.window->focusWidget(), form.sid);
        form.load("1a");
        form.load("99");
        EXPECT_EQ(messages.take(), (QStringList{"invalid character for integer \"a\"", "match not found"}));
        // A failed load leaves no details of a former match behind.
        EXPECT_EQ(form.details(), "");
        form.load("1");
        EXPECT_TRUE(form.save->isEnabled());
        form.load("8"); // no match: it holds the winner
        EXPECT_EQ(form.details(), "");
        // The save tries the id in the box once more, hence the same message twice.
        click(form.save);
        EXPECT_EQ(messages.take(), (QStringList{"match not found", "match not found"}));
    });
}

// Match 1 is saved, and another id is typed. Whatever the director does next, the result goes into the match
// that he sees in the box, or nowhere.
TEST_F(AddResultTest, StoresIntoTheMatchThatTheBoxNames)
{
    using Leave = void (*)(const Form &form);
    // The ways to leave the id box. Each of them first has to deal with the id that was typed but
    // not loaded.
    const Leave by_tab = [](const Form &form) { QTest::keyClick(form.sid, Qt::Key_Tab); };
    const Leave by_winner = [](const Form &form) { click(form.bottom); };
    const Leave by_score = [](const Form &form) { click(form.box("txtscore")); };
    const Leave by_save = [](const Form &form) { click(form.save); };
    const Leave by_close = [](const Form &form) { click(form.window, "Command2"); };
    // An empty refusal means that the step passes without a message. Closing needs no match, so a
    // wrong id is no obstacle there.
    const struct {
        const char *step, *typed;
        Leave leave;
        const char *refusal;
    } cases[] = {
        {"Tab", "2", by_tab, ""},
        {"the winner", "2", by_winner, ""},
        {"the score", "2", by_score, ""},
        {"save", "2", by_save, ""},
        {"close", "2", by_close, ""},
        {"close with a wrong id", "99", by_close, ""},
        {"Tab with a wrong id", "99", by_tab, "match not found"},
        {"the score with a wrong id", "99", by_score, "match not found"},
        {"save without an id", " ", by_save, "enter match id"},
        {"a match to come", "7", by_winner, "match 7 doesn't have two players"},
    };
    for (const auto &[step, typed, leave, refusal] : cases) {
        SCOPED_TRACE(step);
        // Empties match 2, or Dan and 6-2 from the case before would make this one pass.
        store_result(program(), 2, {});
        open(1, [&](const Form &form) {
            // From the second case on Ann is stored already, and a click would switch her off. Off
            // first, then the click turns her on in every case.
            form.top->set_on(false);
            click(form.top);
            click(form.save);
            QTest::keyClicks(form.window->focusWidget(), typed);
            leave(form);
            EXPECT_EQ(messages.take().join('|'), refusal);
            // After a refusal the cursor must be in the id box with all of its text selected, so
            // that the next digits replace the wrong id.
            const bool can_type_id =
                form.window->focusWidget() == form.sid && form.sid->selectedText() == form.sid->text();
            EXPECT_TRUE(can_type_id || !refusal[0]) << "the next id can be typed";
            // Nothing more to store: the window is closed or the id was refused.
            if (!form.window->isVisible() || refusal[0])
                return;
            // The click on the winner was meant for match 1 on the screen, so it must not mark
            // anybody in match 2, which it has just loaded.
            EXPECT_FALSE(form.top->is_on() || form.bottom->is_on()) << "the click only loads";
            type(form.box("txtscore"), "6-2");
            click(form.bottom);
            click(form.save);
            EXPECT_EQ(value(2, "mwttt||','||matchscore"), "Dan,6-2");
        });
        // Ann without a score is what was saved before the id changed; 6-2 must not turn up here.
        EXPECT_EQ(value(1, "mwttt||','||matchscore"), "Ann,");
    }
}

TEST_F(AddResultTest, StoresNoSlipIntoTheMatchBeforeWhenATabWasMissing)
{
    open(0, [&](const Form &form) {
        // Without the Tab all of it lands in the id box, and the blank makes it no number.
        type_on(form.window, "1 6-1\r");
        EXPECT_EQ(messages.take(), QStringList("invalid character for integer \" \""));
        // The 2 replaces the refused text, Tab loads the match, the blank marks the top player and
        // the score follows, so Cid wins by 6-2.
        type_on(form.window, "2\t 6-2\r");
    });
    EXPECT_EQ(value(1, "mwttt||','||matchscore"), ",");
    EXPECT_EQ(value(2, "mwttt||','||matchscore"), "Cid,6-2");
}

TEST_F(AddResultTest, ReadsAnotherIdAfterAClickOnLoad)
{
    open(0, [&](const Form &form) {
        QApplication::setActiveWindow(form.window); // only then does the box know that it has the focus
        // The second id is typed right after the click on load. Were the first not selected, the
        // box would hold 12.
        for (const char *id : {"1", "2"}) {
            QTest::keyClicks(form.window->focusWidget(), id);
            click(form.window, "Command3");
            EXPECT_EQ(form.sid->text(), id);
        }
        click(form.box("txtscore"));
        // The cursor was in the score; loading has to bring it back to the id with the text
        // selected, so that 1 replaces 2.
        click(form.window, "Command3"); // loads it again
        QTest::keyClicks(form.window->focusWidget(), "1");
        EXPECT_EQ(form.sid->text(), "1");
    });
}

TEST_F(AddResultTest, AsksBeforeASlipTypedTwiceTakesTheWinnerBack)
{
    open(0, [&](const Form &form) {
        // In the first round the click marks Ann. In the second she is marked already, so the same
        // click unmarks her, and the save asks before it takes her win back. It stays, hence Ann
        // both times.
        for (const char *saved : {"Ann", "Ann"}) {
            form.load("1");
            click(form.top);
            QTest::keyClicks(form.window->focusWidget(), "6-1 6-2");
            click(form.save);
            EXPECT_EQ(value(1, "mwttt"), saved);
        }
        EXPECT_EQ(form.box("txtscore")->text(), "6-1 6-2") << "not behind the stored one";
        EXPECT_EQ(messages.take(), QStringList("Ann will no longer be the winner of match 1,continue?"));
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        // The first save beeped, the refused second one did not.
        EXPECT_EQ(messages.beeps, 1);
        QTest::keyClicks(form.window->focusWidget(), "2");
        EXPECT_EQ(form.sid->text(), "2") << "the next id can be typed";
        QTest::keyClick(form.sid, Qt::Key_Return);
        EXPECT_EQ(form.top->text(), "Cid");
        // Were the refused slip still held as a change, loading match 2 would ask whether to save
        // it.
        EXPECT_EQ(messages.take(), QStringList()) << "the slip was refused";
    });
}

TEST_F(AddResultTest, AsksBeforeATypedResultGoes)
{
    program().config.set("addres.onsave", "close confirm");
    // Whether the window closes by this way. Save counts as staying: with another id in the box it
    // settles match 1 and then loads match 2.
    const struct {
        const char *step;
        void (*leave)(const Form &form);
        bool closes;
    } ways[] = {
        {"Enter", [](const Form &form) { QTest::keyClick(form.sid, Qt::Key_Return); }, false},
        {"Tab", [](const Form &form) { QTest::keyClick(form.sid, Qt::Key_Tab); }, false},
        {"save", [](const Form &form) { click(form.save); }, false},
        {"close", [](const Form &form) { click(form.window, "Command2"); }, true},
        {"Escape", [](const Form &form) { QTest::keyClick(form.sid, Qt::Key_Escape); }, true},
    };
    // What each answer leads to. "stays" means that match 1 remains loaded with what was typed:
    // after Cancel, and after a Yes whose save is refused for the tilde. A stored "," is a match
    // without winner and score.
    const struct {
        const char *score;
        QMessageBox::StandardButton answer;
        const char *refusal, *stored;
        bool stays;
    } cases[] = {
        {"6-1", QMessageBox::Yes, "", "Ann,6-1", false},
        {"6-1", QMessageBox::No, "", ",", false},
        {"6-1", QMessageBox::Cancel, "", ",", true},
        {"6~1", QMessageBox::Yes, "short score cannot contain the character ~", ",", true},
    };
    for (const auto &[step, leave, closes] : ways)
        for (const auto &[score, answer, refusal, stored, stays] : cases) {
            SCOPED_TRACE(testing::Message() << step << " " << score << " " << answer);
            store_result(program(), 1, {});
            open(1, [&](const Form &form) {
                click(form.top);
                type(form.box("txtscore"), score);
                // The id changes while the result of match 1 is unsaved, so the question must be
                // about match 1 and not about match 2.
                type(form.sid, "2");
                messages.answers = {answer};
                leave(form);
                // A refusal follows the question directly, as the messages are joined without a
                // separator.
                EXPECT_EQ(messages.take().join(""), QString("save changes?") + refusal);
                // A way that closes still keeps the window open when the result could not be
                // settled.
                EXPECT_EQ(form.window->isVisible(), stays || !closes);
                if (!form.window->isVisible())
                    return;
                // When match 1 stays, the box goes back from 2 to 1; otherwise match 2 is loaded
                // with an empty score, which gives "2 ".
                EXPECT_EQ(form.texts({"Text1", "txtscore"}), stays ? QString("1 ") + score : "2 ");
                EXPECT_EQ(form.top->is_on(), stays);
                messages.answers = {QMessageBox::No};
                form.load("3");
                // The comparison counts as 0 or 1: after Cancel the question comes once more,
                // after the other answers it does not.
                EXPECT_EQ(messages.take().size(), answer == QMessageBox::Cancel)
                    << "else nothing is left to save";
            });
            EXPECT_EQ(value(1, "mwttt||','||matchscore"), stored);
            // Whatever was answered, nothing of match 1 may reach the match named in the box.
            EXPECT_EQ(value(2, "mwttt||matchscore"), "");
        }
}

TEST_F(AddResultTest, ScoresARoundRobinInItsMode)
{
    // Sets the mode of the event and brings match 9 back to no winner, 4/4 and no points, so the
    // modes don't affect each other. Returns what is stored after the steps.
    const auto in_mode = [&](int mode, const std::function<void(const Form &)> &steps) {
        db.run("update events set pts=? where eid=2", {mode});
        db.run("update schedule set mwttt='', matchscore='4/4', points1=0, points2=0 where sid=9");
        open(9, steps);
        return value(9, "mwttt||','||matchscore||','||points1||','||points2");
    };
    // In mode 1 the points are typed and the score is made of them: 1 and 0.5 give 1/0.5. A letter
    // is dropped and an emptied box counts as 0.
    EXPECT_EQ(in_mode(1,
                      [](const Form &form) {
                          EXPECT_EQ(form.texts({"rr_score", "rr_points1"}), "4/4 0");
                          EXPECT_TRUE(form.box("rr_score")->isReadOnly());
                          type(form.box("rr_points1"), "a1");
                          type(form.box("rr_points2"), "0.5");
                          EXPECT_EQ(form.box("rr_score")->text(), "1/0.5");
                          type(form.box("rr_points2"), "");
                          EXPECT_EQ(form.texts({"rr_points2", "rr_score"}), "0 1/0");
                          QTest::keyClicks(form.box("rr_points2"), "3");
                          // The winner comes from the switch and not from the points: Ann Lee wins
                          // with 1 against 3.
                          click(form.top);
                          click(form.save);
                      }),
              "Ann Lee,1/3,1.0,3.0");
    // In mode 2 the points follow the winner: 1 for the marked side, 0 for the other, and both 0
    // when the mark is taken off. The score is typed.
    EXPECT_EQ(in_mode(2,
                      [](const Form &form) {
                          EXPECT_TRUE(form.box("rr_points1")->isReadOnly());
                          click(form.bottom);
                          EXPECT_EQ(form.texts({"rr_points1", "rr_points2"}), "0 1");
                          click(form.bottom);
                          EXPECT_EQ(form.texts({"rr_points1", "rr_points2"}), "0 0");
                          click(form.top);
                          form.bottom->setFocus();
                          // The points can't be edited in this mode, so Tab passes over them to
                          // the score.
                          QTest::keyClick(form.bottom, Qt::Key_Tab);
                          EXPECT_EQ(form.window->focusWidget(), form.box("rr_score"));
                          // Here the tilde is dropped in the box, while the short score of a
                          // knock-out keeps it until the save refuses it.
                          type(form.box("rr_score"), "6-4~ 6-3");
                          click(form.save);
                      }),
              "Ann Lee,6-4 6-3,1.0,0.0");
    // In mode 3 the points are typed and nothing is derived: the score stays 4/4, and marking Amy
    // Lee leaves her points at 0.
    EXPECT_EQ(in_mode(3,
                      [&](const Form &form) {
                          type(form.box("rr_points1"), "1.2.5");
                          click(form.save);
                          EXPECT_EQ(messages.take(),
                                    QStringList("invalid double value, more than one point (.)"));
                          // A comma is taken as the decimal point, so 2,5 is stored as 2.5.
                          type(form.box("rr_points1"), "2,5");
                          click(form.bottom);
                          click(form.save);
                      }),
              "Amy Lee,4/4,2.5,0.0");
}

} // namespace
