/*
 * Moves whole groups of matches at once, freeing a day or court or gathering one state on the
 * clipboard, and reads the schedule back after each move. The fixture spreads four matches over
 * two days, two courts and the unscheduled list and adds a winner's row; matches turns each record
 * into one short text to compare.
 */
#include "schedule/board/board_moves.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct BoardMoves : testing::Test, TestTournament {
    BoardMoves()
    {
        const Place places[] = {{"fri12jun09", 1, "10:00"},
                                {"fri12jun09", 2, "10:00"},
                                {"sat13jun09", 1, "10:00"},
                                {"", 0, "10:00"}};
        for (int match = 0; match < 4; ++match)
            add_match(match + 1, "Ann", "Bo", places[match]);
        // Numbers 7 and 8 fit no match's real position, so a renumbering shows up at once.
        db.run("update schedule set day_idx=1, matchnumber=7, matchnumber_live=8");
        db.insert("schedule", {{"sid", 5}, {"match_state", "1"}, {"rname", "winner"}});
        db.run("update schedule set match_state='1' where sid=2");
    }

    QStringList matches()
    {
        const auto lines =
            db.rows("select trim(scheduledate || ' ' || day_idx || '/' || cid || ' ' || matchnumber || '/' ||"
                    " matchnumber_live || ' ' || matchtime) as line from schedule order by sid",
                    {}, [](const Row &row) { return row.text("line"); });
        return QStringList(lines.begin(), lines.end());
    }
};

} // namespace

TEST_F(BoardMoves, FreeingTakesAllMatchesOfADayOrCourt)
{
    free_court(program, {"fri12jun09", 1});
    // Freeing clears day, court, matchnumber and time but leaves the live number at 8. The other
    // court keeps its old numbers.
    EXPECT_EQ(matches(), (QStringList{"0/0 0/8", "fri12jun09 1/2 7/8 10:00", "sat13jun09 1/1 7/8 10:00",
                                      "1/0 7/8 10:00", "0/0 0/0"}));
    EXPECT_TRUE(program.draw_refresh_pending);
    free_day(program, "fri12jun09");
    EXPECT_EQ(matches()[1], "0/0 0/8");
    EXPECT_EQ(matches()[2], "sat13jun09 1/1 7/8 10:00");
}

TEST_F(BoardMoves, GatheringTakesOneStateWhereverItStands)
{
    gather_to_cb(program, "1");
    // Unlike freeing, gathering keeps the time and the matchnumber and clears the live number.
    EXPECT_EQ(matches()[1], "0/-2 7/0 10:00");
    EXPECT_EQ(matches()[4], "0/0 0/0");                  // the draw's winner is no match
    EXPECT_EQ(matches()[0], "fri12jun09 1/1 1/1 10:00"); // what stays is numbered anew
    gather_to_cb(program, "2");
    // Match 4 had no place at all and is gathered too, joining 1, 2 and 3.
    EXPECT_EQ(matches().join("|").count("0/-2 "), 4);
    EXPECT_TRUE(program.draw_refresh_pending);
}
