/*
 * Uses a round robin group through the draw window as a director does: clicks on players, typing
 * in the boxes of points and scores, and the keys that lead from one box to the next. Each test
 * calls start with a scoring, which makes the draw of three players, and nearly everything after
 * that depends on the scoring and on whether the draw was saved. Results are read from the boxes
 * and from the schedule table, where columns that begin with i hold edits and the others what was
 * saved. One test builds the view without the window to watch the standings of its draw.
 */
#include "draw/register.h"
#include "draw/roundrobin/round_robin_view.h"
#include "platform/controls/geometry.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QScrollArea>

namespace {

using Column = RoundRobinLayout::Column;

struct RoundRobinViewTest : testing::Test {
    TestShell tournament{register_draw};
    Database &db = tournament.db;
    // Made before the event exists, so start has to announce the events before it can choose the
    // group.
    QWidget *window = shell().window(Feature::Draw);
    CommandMenu *actions = find<CommandMenu>(window, "Combo1");

    RoundRobinViewTest()
    {
        tournament.add_event("group");
        for (const QString name : {"Ada Ant", "Ben Bee", "Cy Cod"})
            tournament.add_entry(1, name);
    }

    void start(Scoring scoring)
    {
        // The scoring must be in the table before the draw is made, because it decides which boxes
        // can be typed in and where points come from.
        db.run("update events set drawtype='rr', pts=?", {static_cast<int>(scoring)});
        emit program().changes.events_changed();
        choose(find<QComboBox>(window, "Combo2"), "(1)group");
        choose(actions, "do draw");
    }
    void save() { click(window, "Command1"); }
    TextBox *box(const char *name) { return find<TextBox>(window, name); }

    QWidget *view() { return find<QScrollArea>(window, "draw_container")->widget(); }
    static QPoint player_at(int match, Column column)
    {
        // Has to match the grid on screen: three players, an empty tournament name and the title
        // "group". With other titles the rows would lie at other heights and the clicks would
        // miss.
        const RoundRobinLayout layout(3, title_heights({"", "group"}, 3));
        return in_pixels(layout.match(match, column)).center();
    }
    void click_player(int match, Column column)
    {
        QTest::mouseClick(view(), Qt::LeftButton, {}, player_at(match, column));
    }
    QString stored(const QString &columns)
    {
        // The columns are pasted in, so several can be joined to one text. It looks at match 1,
        // where Ada Ant plays Ben Bee.
        return db.text("select " + columns + " from schedule where match=1");
    }
};

TEST_F(RoundRobinViewTest, takes_a_winner_and_his_point_back)
{
    start(Scoring::WinIsPoint);
    // Where a win is the point, the points follow from the winner and can't be typed.
    EXPECT_FALSE(box("rr_points1_1")->isEnabled());
    click_player(1, Column::Top);
    EXPECT_EQ(box("rr_points1_1")->text(), "0"); // until the draw is saved
    save();
    EXPECT_EQ(stored("mwttt||points1||points2"), "Ada Ant1.00.0");
    // A click on the other player moves the win, and the point with it. The draw has been saved
    // before, so the edit columns change at once.
    click_player(1, Column::Bottom);
    EXPECT_EQ(box("rr_points2_1")->text(), "1");
    EXPECT_EQ(stored("imwttt||ipoints1||ipoints2"), "Ben Bee0.01.0");
    // A second click on the winner takes him back. The stored text then begins with an empty name,
    // which leaves just the two zeros.
    click_player(1, Column::Bottom);
    save();
    EXPECT_EQ(stored("mwttt||points1||points2"), "0.00.0");
}

TEST_F(RoundRobinViewTest, makes_the_score_of_typed_points)
{
    start(Scoring::PointsAlone);
    save();
    // The letter isn't accepted, so the box holds 3.
    type(box("rr_points1_1"), "3a");
    type(box("rr_points2_1"), "1");
    EXPECT_EQ(box("rr_score_1")->text(), "3/1");
    EXPECT_FALSE(box("rr_score_1")->isEnabled());

    // Deleting the last digit leaves a 0 instead of an empty box, and the next digit takes the
    // place of that 0.
    QTest::keyClick(box("rr_points2_1"), Qt::Key_Backspace);
    EXPECT_EQ(box("rr_points2_1")->text(), "0");
    QTest::keyClicks(box("rr_points2_1"), "5.");
    EXPECT_EQ(box("rr_score_1")->text(), "3/5.");

    // Now the text is "5..", which is no number. The save is refused with a message, and the table
    // keeps its old 0/0.
    QTest::keyClicks(box("rr_points2_1"), ".");
    save();
    EXPECT_EQ(tournament.messages.take(), QStringList("invalid double value, more than one point (.)"));
    EXPECT_EQ(stored("matchscore"), "0/0");
}

TEST_F(RoundRobinViewTest, takes_points_typed_one_after_the_other_with_saves_between)
{
    start(Scoring::PointsAndScores);
    shell().ishow(Feature::Draw);
    click(window, "rr_points1_1"); // which shows "0"
    // Tab goes from the first to the second points of match 1. Return saves and leads to the first
    // points of match 2, so the 2 lands there although the save came in between.
    type_on(window, "3\t1\r2\r0\r");
    EXPECT_EQ(db.text("select group_concat(points1||'/'||points2) from schedule"), "3.0/1.0,2.0/0.0,0.0/0.0");
}

TEST_F(RoundRobinViewTest, takes_one_score_after_the_other)
{
    start(Scoring::PointsAndScores);
    shell().ishow(Feature::Draw);
    const auto focus = [this] { return window->window()->focusWidget(); };
    click(window, "rr_score_1");
    for (const char *score : {"6-1", "6-2", "6-3"}) {
        QTest::keyClicks(focus(), score);
        QTest::keyClick(focus(), Qt::Key_Return);
    }
    EXPECT_EQ(db.text("select group_concat(matchscore) from schedule"), "6-1,6-2,6-3");
    // After the last match there is no further score, and the cursor goes to the save button.
    EXPECT_EQ(focus()->objectName(), "Command1");

    // The first and the last box of the grid: stepping out at either end also leads to the save
    // button.
    for (const auto &[end, key] :
         {std::pair("rr_score_1", Qt::Key_Backtab), std::pair("rr_points2_3", Qt::Key_Tab)}) {
        click(window, end);
        QTest::keyClick(focus(), key);
        EXPECT_EQ(focus()->objectName(), "Command1");
    }

    type(box("rr_points1_3"), ".");
    click(window, "rr_score_1");
    QTest::keyClick(focus(), Qt::Key_Return);
    EXPECT_EQ(tournament.messages.take().size(), 1);
    EXPECT_EQ(focus()->objectName(), "rr_points1_3"); // at what keeps the draw from being saved
}

TEST_F(RoundRobinViewTest, leads_to_the_result_that_a_winner_lacks)
{
    start(Scoring::PointsAndScores);
    save();
    shell().ishow(Feature::Draw);
    // Match 2 is won and then taken back, with a win in match 1 between. What is typed next has to
    // go to match 1, whose winner still lacks a score.
    click_player(2, Column::Top);
    click_player(1, Column::Top);
    click_player(2, Column::Top); // back: it was the wrong match
    type_on(window, "6-1");
    // Again a win that is taken back at once. The cursor returns to where it was, so " 6-0" goes
    // on after "6-1", and Tab leads to the points of the same match.
    click_player(2, Column::Top);
    click_player(2, Column::Top);
    type_on(window, " 6-0\t2");
    click(window, "rr_points1_2");
    type_on(window, "2\t1");
    // Match 3 is won and taken back before match 2 is won, so 7-5 belongs to match 2, whose points
    // are already there.
    click_player(3, Column::Top);
    click_player(3, Column::Top);
    click_player(2, Column::Top); // whose score comes last
    type_on(window, "7-5\r");
    click_player(3, Column::Top);
    type_on(window, "6-2\r");
    const QString results = "select group_concat(matchscore||' '||points1) from schedule";
    EXPECT_EQ(db.text(results), "6-1 6-0 2.0,7-5 2.0,6-2 0.0");

    click(window, "rr_points1_2"); // which was wrong
    type_on(window, "1\t2");
    click_player(2, Column::Bottom);
    // The new winner leads to a score that is already filled. Typing replaces the old 7-5 as a
    // whole and doesn't add to it.
    type_on(window, "5-7\r");
    EXPECT_EQ(db.text(results), "6-1 6-0 2.0,5-7 1.0,6-2 0.0");
}

TEST_F(RoundRobinViewTest, goes_on_with_points_where_no_scores_are_typed)
{
    program().config.set("draw.isaveasugo", "1");
    start(Scoring::PointsAndScores);
    save();
    shell().ishow(Feature::Draw);
    click(window, "rr_points1_1");
    // Each match gets its own number as first points, then 0, then its upper player as the winner.
    // Tab and Return both have to lead on to the next match's points, as nobody types scores here.
    for (const int match : {1, 2, 3}) {
        type_on(window, QByteArray::number(match) + "\t0");
        click_player(match, Column::Top);
        type_on(window, match == 2 ? "\r" : "\t");
    }
    click(window, "rr_score_1");
    // The second Return leaves the score of match 2 empty. In the joined text "1.06-1" is 1.0
    // followed by 6-1, and match 2 shows its 2.0 alone.
    type_on(window, "6-1\r\r6-3"); // the second one isn't known
    EXPECT_EQ(db.text("select group_concat(points1||matchscore) from schedule"), "1.06-1,2.0,3.06-3");
}

TEST_F(RoundRobinViewTest, takes_a_double_click_for_one_and_a_drag_for_none)
{
    start(Scoring::PointsAndScores);
    save();
    click_player(2, Column::Bottom);
    QTest::mouseDClick(view(), Qt::LeftButton, {}, player_at(2, Column::Bottom)); // the second press alone
    QTest::mouseRelease(view(), Qt::LeftButton, {}, player_at(2, Column::Bottom));
    // Match 2 is Ada Ant against Cy Cod. Had the second press counted, it would have taken the
    // winner back.
    EXPECT_EQ(db.text("select imwttt from schedule where match=2"), "Cy Cod");
    // Pressed on one player and released on another, which names no winner in either match.
    QTest::mousePress(view(), Qt::LeftButton, {}, player_at(2, Column::Top));
    QTest::mouseRelease(view(), Qt::LeftButton, {}, player_at(1, Column::Top));
    EXPECT_EQ(stored("imwttt"), "");
}

TEST_F(RoundRobinViewTest, counts_the_standings_as_results_are_saved)
{
    start(Scoring::PointsAndScores);
    save();
    const Event event = *read_event(db, 1);
    for (const bool save_as_you_go : {false, true}) {
        program().config.set("draw.isaveasugo", save_as_you_go ? "1" : "0");
        // Loaded anew for each setting, so the second round starts from the saved rows and not
        // from the first round's edits.
        const auto draw = load_round_robin(db, event);
        RoundRobinView grid(*draw, event, {"", "group"}, nullptr);
        QTest::mouseClick(&grid, Qt::LeftButton, {}, player_at(1, Column::Bottom));
        type(find<TextBox>(&grid, "rr_points2_1"), "3");
        // Player 2 has index 1. Without save as you go the result remains an edit, and edits don't
        // count in the standings.
        EXPECT_EQ(draw->standings().wins[1], save_as_you_go ? 1 : 0);
        EXPECT_EQ(draw->standings().places[0].points, save_as_you_go ? 3 : 0);
    }
}

TEST_F(RoundRobinViewTest, takes_both_scores)
{
    start(Scoring::PointsAndScores);
    save();
    click_player(1, Column::Top);
    type(box("rr_score_1"), "6-4~ 6-3");
    when_window_opens([](QWidget *dialog) {
        // The star marks the winner, who was clicked before the dialog opened.
        EXPECT_EQ(find<QLabel>(dialog, "lblmt")->text(), "Ada Ant*");
        type(find<TextBox>(dialog, "text2"), "in 2 hours");
        click(dialog, "Command1");
    });
    QTest::mouseDClick(box("rr_score_1"), Qt::LeftButton);
    // The short score lost its ~ while it was typed, and the dialog stores the long one beside it.
    EXPECT_EQ(stored("imatchscore||','||imatchlongscore"), "6-4 6-3,in 2 hours");
}

} // namespace
