/*
 * Reorders the matches of one court, either by exchanging two or by sorting on time, and checks
 * position, time and live number together. The fixture puts five matches there, the second already
 * played and the fourth without a time.
 */
#include "schedule/board/court_order.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const DayCourt court = {"fri12jun09", 1};

struct CourtOrder : testing::Test, TestTournament {
    // Each match's time is written with it.
    CourtOrder()
    {
        const char *const times[] = {"10:00", "11:00", "09:00", "", "10:00"};
        for (int match = 1; match <= 5; ++match)
            add_match(match, "Ann", "Bo", {court.day, court.cid, times[match - 1]},
                      match == 2 ? match_played : match_live);
        // The matches start in sid order, so a changed order can be traced to the call.
        db.run("update schedule set day_idx=1, matchnumber=sid");
    }

    QString order()
    {
        // The inner query sorts the rows before group_concat joins them. Times are in minutes, 600
        // for 10:00 and -1 for none.
        return db.text("select group_concat(sid || '@' || matchtime_int || '/' || matchnumber_live, ' ') from"
                       " (select * from schedule where scheduledate=? and cid=? order by matchnumber)",
                       {court.day, court.cid});
    }
};

} // namespace

TEST_F(CourtOrder, ExchangedMatchesLeaveTheTimesInPlace)
{
    program.shown_draw = {.eid = 1, .is_shown = true, .first_sid = 1, .last_sid = 1};
    EXPECT_TRUE(exchange_matches(program, court, 2, 1));
    // Times belong to the positions: match 2 takes over 600 and match 1 gets 660. Live numbers
    // skip the played match, which has 0.
    EXPECT_EQ(order(), "2@600/0 1@660/1 3@540/2 4@-1/3 5@600/4");
    EXPECT_TRUE(program.draw_refresh_pending);
    EXPECT_TRUE(exchange_matches(program, court, 2, 4)); // those between are filtered out of the list
    EXPECT_EQ(order(), "4@600/1 1@660/2 3@540/3 2@-1/0 5@600/4");
}

TEST_F(CourtOrder, MatchesThatLeftTheCourtAreNotExchanged)
{
    db.run("update schedule set cid=2 where sid=2");
    const QString before = order();
    EXPECT_FALSE(exchange_matches(program, court, 1, 2));
    EXPECT_FALSE(exchange_matches(program, court, 99, 1));
    EXPECT_EQ(order(), before);
}

TEST_F(CourtOrder, MatchesGoByTheirTimes)
{
    // Here the times go with their matches. No time sorts first as -1, and 1 stays before 5 at
    // 600.
    EXPECT_EQ(order_court_by_time(program, court), (std::vector<qint64>{4, 3, 1, 5, 2}));
    EXPECT_EQ(order(), "4@-1/1 3@540/2 1@600/3 5@600/4 2@660/0");
    EXPECT_TRUE(order_court_by_time(program, {court.day, 9}).empty());
}
