/*
 * Checks round robin groups below the window: making them, saving and loading them, storing
 * results, counting the standings and laying out the grid. Groups are made from the entries of an
 * event and become schedule rows by save_draw, and load_round_robin reads them back. Several tests
 * change those rows directly and load again, since the standings are counted from what was loaded.
 * A result that is stored but not yet saved stands in the columns that begin with i.
 */
#include "draw/roundrobin/round_robin_edits.h"

#include "draw/roundrobin/round_robin_painting.h"
#include "draw/saved_draws.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct RoundRobinTest : testing::Test, TestTournament {
    Event group(Scoring scoring, const QStringList &players = {"Ada Ant", "Ben Bee", "Cy Cod", "Dan Doe"})
    {
        // The event is turned into a round robin by its row, and read again at the end so that the
        // caller's copy has the draw type and the scoring.
        const qint64 eid = add_event("group");
        db.run("update events set drawtype='rr', pts=? where eid=?", {static_cast<int>(scoring), eid});
        for (const QString &player : players)
            add_entry(eid, player);
        return *read_event(db, eid);
    }
    std::unique_ptr<RoundRobin> make(const Event &event)
    {
        MadeDraw made = make_round_robin(db, event, Countries::AsStored);
        // Ownership passes from the general draw pointer to one of the actual type. The refusal
        // isn't looked at, so this is for groups that can be drawn.
        return std::unique_ptr<RoundRobin>(static_cast<RoundRobin *>(made.draw.release()));
    }
    std::unique_ptr<RoundRobin> saved(const Event &event)
    {
        // The draw is loaded again after saving, so that the tests work on what the table holds
        // and not on what was made.
        save_draw(db, event, *make(event));
        return load_round_robin(db, event);
    }
    QString column(const char *name, qint64 eid, int match = 1)
    {
        return db.text(QString("select %1 from schedule where eid=? and match=?").arg(name), {eid, match});
    }
};

TEST_F(RoundRobinTest, refuses_groups_that_are_too_small_or_too_large)
{
    const QString refusal = "round robin format is for 2-8 players,edit in draw config";
    // A reserve and nameless entries don't count as players, so this group is refused as empty and
    // not as too small.
    const Event empty = group(Scoring::PointsAlone, {});
    add_entry(empty.eid, "Re Serve", true);
    add_nameless_entries(empty.eid);
    EXPECT_EQ(make_round_robin(db, empty, Countries::AsStored).refusal, "no players");
    for (const int players : {1, 9}) {
        const Event event = group(Scoring::PointsAlone, QStringList(players, "Ann Lee"));
        EXPECT_EQ(make_round_robin(db, event, Countries::AsStored).refusal, refusal);
    }
    // Eight is the largest group, and the nameless entries don't push it over the limit. Eight
    // players meet in 8 * 7 / 2 = 28 matches.
    const Event full = group(Scoring::PointsAlone, QStringList(8, "Ann Lee"));
    add_nameless_entries(full.eid);
    EXPECT_EQ(make(full)->matches(), 28);
}

TEST_F(RoundRobinTest, creates_a_record_for_each_pair)
{
    const Event event = group(Scoring::PointsAndScores);
    save_draw(db, event, *make(event));
    QStringList records;
    db.each("select * from schedule order by sid", {}, [&](const Row &row) {
        records += QStringList{row.text("sid"),    row.text("match"), row.text("rname"),
                               row.text("rsname"), row.text("mt"),    row.text("mb"),
                               row.text("mtttt"),  row.text("p3"),    row.text("match_state")}
                       .join(' ');
    });
    // Four players make 4 * 3 / 2 = 6 pairs, from 1 against 2 up to 3 against 4. Here mt and mb
    // hold the numbers of the players, not a round and a place as in a knockout.
    EXPECT_EQ(records.size(), 6);
    EXPECT_EQ(records[0], "1 1 match 1/6 1/6 1 2 Ada Ant Ben Bee 2");
    EXPECT_EQ(records[5], "6 6 match 6/6 6/6 3 4 Cy Cod Dan Doe 2");
    // Joined, these are the draw size 4, the type rr and the mark that the draw is done.
    EXPECT_EQ(db.text("select drawsize||drawtype||drawdone from events"), "4rr1");
}

TEST_F(RoundRobinTest, first_save_scores_as_the_group_does)
{
    struct Case {
        Scoring scoring;
        std::array<QString, 2> points;
        // Points alone replace the typed score: 3 and a blank give 3/0, two blanks give no score.
        // Where a win is the point, the typed 7 and 7 are ignored and the lower player, who won,
        // gets 1. With both, the score is kept and 0.33333 is stored as 0.333.
        QString stored; // score, long score, points
    };
    const Case cases[] = {
        {Scoring::PointsAlone, {"3", "1"}, "3/1||3.0|1.0"},
        {Scoring::PointsAlone, {"", ""}, "||0.0|0.0"},
        {Scoring::PointsAlone, {"3", ""}, "3/0||3.0|0.0"},
        {Scoring::WinIsPoint, {"7", "7"}, "6-4|6-4 6-4|0.0|1.0"},
        {Scoring::PointsAndScores, {"0.33333", ".5"}, "6-4|6-4 6-4|0.333|0.5"},
    };
    for (const Case &test : cases) {
        const Event event = group(test.scoring);
        const auto draw = make(event);
        RoundRobinMatch &match = draw->match(1);
        match.points = test.points;
        match.score = " 6-4 ";
        match.long_score = "6-4 6-4";
        match.winner = Half::Bottom;
        save_draw(db, event, *draw);
        EXPECT_EQ(column("matchscore||'|'||matchlongscore||'|'||points1||'|'||points2", event.eid),
                  test.stored);
        // A first save fills the edit columns with the same values as the saved ones, so that the
        // new draw doesn't look edited.
        EXPECT_EQ(column("ipoints1=points1 and imatchscore=matchscore and imwttt=mwttt", event.eid), "1");
        EXPECT_EQ(column("mwttt", event.eid), "Ben Bee");
    }
}

TEST_F(RoundRobinTest, stores_a_result_at_once_but_for_points_that_are_no_number)
{
    const Event event = group(Scoring::PointsAlone);
    auto draw = saved(event);
    // Follows the path of a typed result: the points are set, the score is made from them by the
    // group's scoring, and then the row is stored. The last argument is false, so the saved
    // columns stay as they were.
    const auto enter = [&](const QString &top, const QString &bottom) {
        draw->match(1).points = {top, bottom};
        apply_scoring(draw->match(1), draw->scoring());
        store_result(db, event.eid, *draw, 1, false);
        return column("imatchscore||'|'||ipoints1||'|'||ipoints2", event.eid);
    };
    EXPECT_EQ(enter("3", "1"), "3/1|3.0|1.0");
    EXPECT_TRUE(has_unsaved_edits(db, event.eid));
    EXPECT_EQ(column("matchscore", event.eid), "0/0");
    // With two decimal points the text is no number. The row keeps the earlier result, and the
    // draw remembers that it has an edit which isn't stored.
    EXPECT_EQ(enter("3", "1.2.5"), "3/1|3.0|1.0");
    EXPECT_TRUE(draw->has_unstored_edits());
    // Blank points do count as a number here, namely 0, and so replace the 3/1.
    EXPECT_EQ(enter("", ""), "0/0|0.0|0.0");

    draw = load_round_robin(db, event);
    EXPECT_EQ(draw->match(1).score, "0/0");
    EXPECT_FALSE(has_unsaved_edits(db, event.eid));
}

TEST_F(RoundRobinTest, counts_marks_wins_and_points_by_player)
{
    const Event event = group(Scoring::PointsAndScores);
    auto draw = saved(event);
    db.run("update schedule set mtfrn='same', mbfrn='same'"); // two short names can be alike
    // Match 1 is player 1 against 2 and match 6 is 3 against 4. Player 1 gets a win and 1 point,
    // player 2 gets 0.5, and player 4 a win and 2 points.
    db.run("update schedule set mwttt=mtttt, points1=1, points2=0.5 where match=1");
    db.run("update schedule set mwttt=mbttt, points2=2 where match=6");
    draw = load_round_robin(db, event);
    const Standings &standings = draw->standings();
    // Marks and wins are indexed from 0, while the places below name the players from 1.
    EXPECT_TRUE(standings.has_beaten[0][1]);
    EXPECT_FALSE(standings.has_beaten[1][0]);
    EXPECT_EQ(standings.wins, (std::vector{1, 0, 0, 1}));
    std::vector<int> order;
    for (const Standings::Place &place : standings.places)
        order.push_back(place.player);
    // Ordered by points: 2, 1, 0.5 and 0.
    EXPECT_EQ(order, (std::vector{4, 1, 2, 3}));
}

TEST_F(RoundRobinTest, equal_sums_of_points_are_equal)
{
    const Event event = group(Scoring::PointsAndScores);
    saved(event);
    // Player 2 gets 1.1 + 2.2, which in binary floating point comes out slightly above 3.3.
    // Compared exactly, he would overtake player 1, though both have 3.3 points.
    db.run("update schedule set points1=3.3 where match=1"); // the first player's
    db.run("update schedule set points1=1.1 where match=4"); // the second one's
    db.run("update schedule set points1=2.2 where match=5");
    const auto draw = load_round_robin(db, event);
    EXPECT_EQ(draw->standings().places.front().player, 1);
}

TEST_F(RoundRobinTest, shows_a_long_name_beside_its_short_one)
{
    const Event event = group(Scoring::PointsAlone, {"Christopher Johnson", "Ada Ant"});
    db.run(
        "update evententries set playerfname='Christopher', playersname='Johnson' where player like 'Chr%'");
    db.run("update evententries set country='swe' where player='Ada Ant'");
    const auto draw = make(event);
    // Ada was entered second but is number 1 in the group. Her short name equals the long one, so
    // it isn't repeated, while the other line adds it after an equals sign.
    EXPECT_EQ(player_line(*draw, 1), "(1)Ada Ant(swe)");
    EXPECT_EQ(player_line(*draw, 2), "(2)Christopher Johnson=C.Johnson");
}

TEST(RoundRobinLayoutTest, leaves_every_part_its_place)
{
    using Column = RoundRobinLayout::Column;
    using Mark = RoundRobinLayout::Mark;
    // Row 0 is the heading in both tables. Rows of marks are 195 apart, so row 4 of the standings
    // lies at 900 + 4 * 195 = 1680. Rows of matches are 285 apart, so match 6 lies at 1925 + 6 *
    // 285 = 3635 and the timestamp one row further down.
    const RoundRobinLayout grid(4, {240, 240});
    EXPECT_EQ(grid.mark(0, Mark::Number).topLeft(), QPoint(75, 900));
    EXPECT_EQ(grid.mark_against(1, 4).topLeft(), QPoint(3435, 1095));
    EXPECT_EQ(grid.mark(0, Mark::Wins).x(), 3750);
    EXPECT_EQ(grid.standing(4).topLeft(), QPoint(4265, 1680));
    EXPECT_EQ(grid.standing_points(0).x(), 6365);
    EXPECT_EQ(grid.match(0, Column::Number).y(), 1925);
    EXPECT_EQ(grid.match(6, Column::Points2).topLeft(), QPoint(8415, 3635));
    EXPECT_EQ(grid.timestamp().y(), 3920);
    EXPECT_EQ(grid.size(), QSize(9170, 5360));
}

} // namespace
