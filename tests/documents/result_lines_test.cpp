/*
 * Checks how one match is put into words: winner first, a given player first or top side first.
 * The fixture's read stores a single match with the wanted winner and returns its texts, which the
 * functions under test then arrange into a line.
 */
#include "documents/result_lines.h"

#include "draw/match_rows.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

constexpr ShownDetails every_detail = {true, true, true, true};

struct ResultLines : testing::Test, TestTournament {
    // Ann Fox, seeded 1, on top against Bea Cox.
    ResultTexts read(const QString &winner, const ShownDetails &shown)
    {
        // The table is emptied first, so the query below can only find the row of this call. Texts
        // read earlier are kept by the test and stay usable.
        db.run("delete from schedule");
        db.insert("schedule", {{"eventname", "Open singles"},
                               {"rname", "r1"},
                               {"mtttt", "Ann Fox"},
                               {"mbttt", "Bea Cox"},
                               {"p1", "Ann Fox"},
                               {"p3", "Bea Cox"},
                               {"mwttt", winner},
                               {"mtseeding", "1"},
                               {"mt_country", "gbr"},
                               {"matchscore", "6-3"}});
        // The "1" completes the where clause with a condition that holds for every row. The result
        // is dereferenced at once, so the row has to be there.
        return *db.row(matches_where + "1", {}, [&](const Row &match) { return result_texts(match, shown); });
    }
};

} // namespace

TEST_F(ResultLines, KeepTheSeedWithItsOwnSide)
{
    const ShownDetails shown = {.seeding = true, .short_score = true};
    const ResultTexts lost = read("Bea Cox", shown);
    // The seed follows Ann Fox to the second place. The 9 is the number of blanks before the
    // score; player_first puts three.
    EXPECT_EQ(winner_first(lost, 9), "Open singles r1 Bea Cox def Ann Fox(1)         6-3");
    EXPECT_EQ(player_first(lost, Half::Top), "Open singles r1 Ann Fox(1) lost to Bea Cox   6-3");
    EXPECT_EQ(player_first(lost, Half::Bottom), "Open singles r1 Bea Cox def Ann Fox(1)   6-3");
    // With the top side always in front, the star is what marks the winner, here on the second
    // name.
    EXPECT_EQ(top_first(lost, 1), "Open singles r1 Ann Fox(1) lost to Bea Cox* 6-3 ");

    const ResultTexts won = read("Ann Fox", shown);
    EXPECT_EQ(winner_first(won, 9), "Open singles r1 Ann Fox(1) def Bea Cox         6-3");
    EXPECT_EQ(top_first(won, 1), "Open singles r1 Ann Fox(1)* bt Bea Cox 6-3 ");
}

TEST_F(ResultLines, ShowWhatIsAskedFor)
{
    // A winner who is neither side reads as a win for the bottom side. With no details wanted the
    // score is left out, but its nine blanks stay.
    EXPECT_EQ(winner_first(read("somebody else", {}), 9), "Open singles r1 Bea Cox def Ann Fox         ");
    EXPECT_EQ(top_first(read("Ann Fox", every_detail), 1),
              "Open singles r1 Ann Fox(gbr)(1)* bt Bea Cox 6-3 ");
    // Changes the row left by the last read. Blanks around a name and its case must not matter,
    // whether they are in the row or in the name asked for.
    db.run("update schedule set matchlongscore='63', p3=' bea COX'");
    db.each(matches_where + "1", {}, [](const Row &match) {
        // Both scores together are joined by "~"; one alone stands bare.
        EXPECT_EQ(score_text(match, every_detail), "6-3~63");
        EXPECT_EQ(score_text(match, {.long_score = true}), "63");
        EXPECT_EQ(side_of_player(match, "Bea Cox"), Half::Bottom);
        EXPECT_EQ(side_of_player(match, "ann fox "), Half::Top);
    });
}
