/*
 * Drives the knockout sheet with mouse and key events and compares what the sheet shows with what
 * the schedule table holds. The tests share one shell, its database and its scripted messages, and
 * start by making a draw, since there is no sheet to click before that. A click on a name sends a
 * winner on to the next round, and a click on a score place opens a text box there. After the draw
 * is saved, an edit goes at once to the columns that begin with i, such as imwttt and imatchscore,
 * while mwttt and matchscore wait for the next save or for the save-as-you-go setting.
 */
#include "core/names.h"
#include "draw/register.h"
#include "draw/results/match_result.h"
#include "draw/sheet/draw.h"
#include "draw/sheet/knockout_view.h"
#include "platform/controls/text_boxes.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>

namespace {

// The draw window with a draw of 8, of which two places are byes.
struct SheetClicks : testing::Test {
    TestShell tournament{register_draw};
    Database &db = tournament.db;
    ScriptedMessages &messages = tournament.messages;
    Draw *window = dynamic_cast<Draw *>(shell().window(Feature::Draw));

    SheetClicks()
    {
        const qint64 eid = tournament.add_event("mens singles");
        for (const char *name : {"Ann Lee", "Bob Orr", "Cid Fox", "Dan Ray", "Eva Poe", "Fay Kay"})
            tournament.add_entry(eid, name);
        // The window exists before the event is added, so it has to be told of the event before
        // make_draw can choose it by its text.
        emit program().changes.events_changed();
    }
    void make_draw()
    {
        choose(find<QComboBox>(window, "Combo2"), "(1)mens singles");
        choose(find<CommandMenu>(window, "Combo1"), "do draw");
    }
    void save() { click(window, "Command1"); }

    // Looked up anew at each use, because a save makes a new sheet and a kept pointer would go
    // stale. Without a knockout draw in the window the cast gives null, so a draw must be made
    // first.
    KnockoutView *view() { return dynamic_cast<KnockoutView *>(window->view()); }
    const KnockoutSheet &sheet() { return view()->sheet(); }
    // Round 2 of a draw of 8 has four places. Before anybody has won, the filled ones are those
    // reached through a bye.
    int byes_through()
    {
        int through = 0;
        for (int place = 1; place <= 4; ++place)
            through += !sheet().side(2, place).is_open();
        return through;
    }
    // A match of round 1 without a bye.
    int open_match()
    {
        // Needs an open place in round 2, as the loop has no other end. With two byes sent
        // through, two of the four places are still open.
        int match = 1;
        while (!sheet().side(2, match).is_open())
            ++match;
        return match;
    }
    void press(const QRect &place, Qt::MouseButton button = Qt::LeftButton)
    {
        QTest::mouseClick(view(), button, {}, place.center());
    }
    // A place of round 2 stands right above the score of the match that fills it.
    QRect second_round(int place)
    {
        const QRect score = view()->score_place(1, place);
        return score.translated(0, -score.height());
    }
    QRect first_round(int place)
    {
        // The layout must be built from the same titles and draw size as the one on screen,
        // because the title heights move the names down. The event name is fixed here, so this
        // works for the draw of mens singles alone.
        const SheetLayout layout(
            sheet().drawsize(), program().config.on("draw.icc"),
            title_heights({program().tournament_name, "mens singles"}, sheet().drawsize()));
        return in_pixels(layout.name(1, place));
    }
    TextBox *score_box() { return view()->findChild<TextBox *>(); }
    QString stored(const char *column, const QString &place)
    {
        // A place is written as round and side, so "1.4" finds match 2 of round 1, whose sides are
        // 1.3 and 1.4. The column is pasted into the statement and may be an expression such as
        // mwttt||match_state.
        return db.text(QString("select %1 from schedule where mt=? or mb=?").arg(column), {place, place});
    }
};

TEST_F(SheetClicks, SendWinnersOnAndTakeThemBack)
{
    make_draw();
    const int match = open_match();
    // Match m of a round is played by places 2m-1 and 2m, and its winner goes to place m of the
    // next round: match 2 has places 3 and 4 and fills place 2.
    const QString top = sheet().side(1, 2 * match - 1).name;
    press(first_round(2 * match - 1)); // in a draw that was never saved
    EXPECT_EQ(sheet().side(2, match).name, top);
    save();
    EXPECT_EQ(stored("mwttt", QString("1.%1").arg(2 * match)), top);

    // The right button on the winner's place takes him back. The edit column is emptied at once,
    // and the saved one keeps his name.
    press(second_round(match), Qt::RightButton);
    EXPECT_TRUE(sheet().side(2, match).is_open());
    EXPECT_EQ(stored("imwttt", QString("1.%1").arg(2 * match)), "");
    EXPECT_EQ(stored("mwttt", QString("1.%1").arg(2 * match)), top); // until the draw is saved

    int bye = 1;
    while (sheet().side(1, bye).name != "bye")
        ++bye;
    press(first_round(bye));
    EXPECT_EQ(messages.take(), QStringList("cannot send bye to next round"));
}

TEST_F(SheetClicks, SendByesThrough)
{
    make_draw(); // "byes thru auto" is on at first
    EXPECT_EQ(byes_through(), 2);
    program().config.set("draw.byes_thru_on_do_draw", "0");
    // One draw is already in the window, so this answer is ready for a question about dropping it.
    messages.answers = {QMessageBox::Yes};
    choose(find<CommandMenu>(window, "Combo1"), "do draw");
    EXPECT_EQ(byes_through(), 0);
    save();
    choose(find<CommandMenu>(window, "Combo3"), "byes thru");
    EXPECT_EQ(byes_through(), 2);
    // The byes were sent on after the save, so both results stand in the edit column without
    // another save.
    EXPECT_EQ(db.number("select count(*) from schedule where imwttt<>''"), 2);
}

TEST_F(SheetClicks, PlayADrawWithAnEmptyPairToItsEnd)
{
    // With this setting an edit reaches the saved columns at once, which is why mwttt can be read
    // below without a further save.
    program().config.set("draw.isaveasugo", "1");
    choose(find<QComboBox>(window, "Combo2"), "(1)mens singles");
    // Has to be set up before the command that opens the window, as the steps run while that
    // window is open.
    when_window_opens([](QWidget *config) {
        choose(find<QComboBox>(config, "Combo1"), "8");
        click(config, "Command7"); // all in their order: the last pair has two byes
        click(config, "Command4");
    });
    choose(find<CommandMenu>(window, "Combo1"), "force draw config");
    choose(find<CommandMenu>(window, "Combo1"), "force draw");
    save();
    messages.take();

    const auto send_byes = [&] { choose(find<CommandMenu>(window, "Combo3"), "byes thru"); };
    send_byes();
    // Places 7 and 8 are both byes, so one of them moves on to place 4 of round 2. Their match
    // still has no winner's name and keeps state 0, which the joined text shows as "0".
    EXPECT_EQ(sheet().side(2, 4).name, "bye");
    EXPECT_EQ(stored("mwttt||match_state", "1.8"), "0"); // nobody has won it
    EXPECT_EQ(stored("match_state", "2.4"), "0");
    emit view()->handle_clicked(sheet().match_index(2, 2));
    EXPECT_EQ(messages.take(), QStringList("this is a bye and is not listed in the schedule"));

    // Round 2 now holds the players from places 1, 3 and 5 and the bye. The click after the loop
    // sends the first of them to place 1 of round 3.
    for (const int place : {1, 3, 5})
        press(first_round(place));
    press(second_round(1));
    EXPECT_TRUE(sheet().side(3, 2).is_open()); // whoever came to the bye waits
    send_byes();
    EXPECT_EQ(sheet().side(3, 2), sheet().side(1, 5));
    // Both finalists are known now, which makes the final a live match.
    EXPECT_EQ(stored("match_state", "3.2"), match_live);
}

TEST_F(SheetClicks, TakeScores)
{
    make_draw();
    save();
    const int match = open_match();
    const QString place = QString("1.%1").arg(2 * match);
    press(view()->score_place(1, match));
    // The box drops the ~ while typing, so "6-4~ 6-3" is stored as "6-4 6-3", and that without a
    // save.
    QTest::keyClicks(score_box(), "6-4~ 6-3");
    EXPECT_EQ(stored("imatchscore", place), "6-4 6-3");

    when_window_opens([&](QWidget *dialog) {
        EXPECT_EQ(find<TextBox>(dialog, "Text1")->text(), "6-4 6-3");
        EXPECT_EQ(find<QLabel>(dialog, "lblmb")->text(), sheet().side(1, 2 * match).name);
        type(find<TextBox>(dialog, "text2"), "~");
        click(dialog, "Command1");
        // The long score refuses the ~ instead of dropping it, and the dialog stays open so that
        // the text can be typed again.
        EXPECT_EQ(messages.take(), QStringList("long score cannot contain the character ~"));
        type(find<TextBox>(dialog, "text2"), " 6-4 6-3 in 2 hours ");
        click(dialog, "Command14");
        type(find<TextBox>(dialog, "Text1"), "2-0 ");
        click(dialog, "Command1");
        EXPECT_FALSE(dialog->isVisible());
    });
    QTest::mouseDClick(score_box(), Qt::LeftButton);
    // Both texts lose their outer blanks: "2-0 " becomes "2-0", and the long score is trimmed
    // likewise.
    EXPECT_EQ(stored("imatchscore||','||imatchlongscore", place), "2-0,6-4 6-3 in 2 hours");

    EXPECT_EQ(score_box()->text(), "2-0");

    QApplication::setActiveWindow(window->window());
    press(view()->score_place(2, 1));
    // A box that is deleted later remains a child of the view until this event is delivered, and
    // would be counted below.
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    EXPECT_EQ(view()->findChildren<TextBox *>().size(), 1);
    EXPECT_EQ(score_box()->text(), "");
}

// Past byes and matches that still lack a player, also where the sheet must scroll, and each save makes a new
// sheet.
TEST_F(SheetClicks, TakeOneScoreAfterTheOther)
{
    // With the six from the fixture this makes 18 entries in a draw of 32. The 14 byes leave two
    // matches in round 1 and carry 14 players into round 2, so there are scores to type in more
    // than one round.
    for (int number = 7; number <= 18; ++number)
        tournament.add_entry(1, QString("Player %1").arg(number));
    make_draw();
    save();
    std::vector<std::pair<int, int>> matches; // by round
    for (int round = 1; round <= sheet().rounds(); ++round)
        for (int match = 1; match <= sheet().places(round) / 2; ++match)
            if (is_real_name(sheet().side(round, 2 * match - 1).name) &&
                is_real_name(sheet().side(round, 2 * match).name))
                matches.emplace_back(round, match);
    ASSERT_GT(matches.back().first, 1);

    shell().ishow(Feature::Draw);
    QApplication::setActiveWindow(window->window());
    const auto focus = [this] { return window->window()->focusWidget(); };
    // Starts at the second match and steps back, which also shows that Backtab finds the first
    // one.
    const auto begin = [&] {
        press(view()->score_place(matches[1].first, matches[1].second));
        QTest::keyClick(focus(), Qt::Key_Backtab);
    };
    // Tab moves on and leaves the score in the edit column. Return saves as well, so there the
    // score is looked up in the saved column.
    for (const auto &[key, column] :
         {std::pair(Qt::Key_Tab, "imatchscore"), std::pair(Qt::Key_Return, "matchscore")}) {
        begin();
        for (const auto &[round, match] : matches) {
            EXPECT_EQ(focus()->geometry(), view()->score_place(round, match));
            // The visible part has the full size of the box only if the sheet was scrolled far
            // enough to show it whole.
            EXPECT_EQ(focus()->visibleRegion().boundingRect().size(), focus()->size());
            // The second number is 1 for Tab and 0 for Return, so match 3 gets "3-1" and then
            // "3-0", and the second pass can't succeed on what the first one left.
            const QString score = QString("%1-%2").arg(match).arg(key == Qt::Key_Tab);
            QTest::keyClicks(focus(), score);
            QTest::keyClick(focus(), key);
            EXPECT_EQ(stored(column, QString("%1.%2").arg(round).arg(2 * match)), score);
        }
        EXPECT_EQ(focus()->objectName(), "Command1");
    }
    begin();
    // The lower player wins the first match. Backtab then leaves the sheet for the save button,
    // which shows that the cursor was still in the first score.
    press(first_round(2 * matches[0].second)); // the winner's name: the cursor stays in the score
    QTest::keyClick(focus(), Qt::Key_Backtab);
    EXPECT_EQ(focus()->objectName(), "Command1");
    press(first_round(2 * matches[0].second)); // from elsewhere, it goes there
    EXPECT_EQ(focus()->geometry(), view()->score_place(matches[0].first, matches[0].second));
}

TEST_F(SheetClicks, LeadToTheScoreThatAWinnerLacks)
{
    // Eight players fill the draw of 8 without a bye, so the places used below hold players
    // whatever the order of the draw.
    for (const char *name : {"Gus Roe", "Hal Day"})
        tournament.add_entry(1, name);
    make_draw();
    press(first_round(1));
    press(first_round(3));
    save();
    shell().ishow(Feature::Draw);
    QApplication::setActiveWindow(window->window());
    const struct {
        const char *name;
        QRect place;
        Qt::MouseButton button;
        // Says whether the text typed after the click goes on in the score of match 1 or begins
        // another one.
        bool types_on;
    } cases[] = {
        {"its other player", first_round(2), Qt::LeftButton, true},
        {"its winner, taken back", second_round(1), Qt::RightButton, true},
        {"a player of another match", first_round(5), Qt::LeftButton, false},
        {"its winner, who wins the next match", second_round(1), Qt::LeftButton, false},
        {"another winner, taken back", second_round(2), Qt::RightButton, true},
    };
    for (const auto &[name, place, button, types_on] : cases) {
        SCOPED_TRACE(name);
        press(view()->score_place(1, 1));
        type_on(window, "6-1");
        press(place, button);
        type_on(window, " 6-2");
        // In one score the two parts read "6-1 6-2". In two scores group_concat puts a comma
        // between them and the second keeps its leading blank, hence "6-1, 6-2".
        EXPECT_EQ(db.text("select group_concat(imatchscore) from schedule where imatchscore<>''"),
                  types_on ? "6-1 6-2" : "6-1, 6-2");
        messages.answers = {QMessageBox::Yes};
        // Brings back the saved draw with its two winners and no scores, from which the next case
        // starts.
        choose(find<CommandMenu>(window, "Combo1"), "rollback to last save");
    }
}

// An edit in the old sheet would undo the result.
TEST_F(SheetClicks, ShowResultsEnteredById)
{
    make_draw();
    save();
    const int match = open_match();
    when_window_opens([&](QWidget *dialog) {
        // In this first saved draw the number of a match in round 1 also serves as its id in the
        // dialog.
        type(find<TextBox>(dialog, "Text1"), QString::number(match));
        click(dialog, "Command3");
        click(dialog, "lblmb");
        click(dialog, "Command1"); // and close
    });
    shell().run_command(CommandId::AddResults);
    EXPECT_EQ(sheet().side(2, match).name, sheet().side(1, 2 * match).name);
    // The sheet has already taken the result, so no reload is left waiting.
    EXPECT_FALSE(program().draw_refresh_pending);
}

} // namespace
