/*
 * Renumbers the matches of a day's courts and gives the unfinished ones a second, live number. The
 * fixture fills several courts and days, and the tests compare both numbers of each row after
 * renumbering everything or a single day.
 */
#include "core/order_of_play.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct OrderOfPlay : ::testing::Test, TestTournament {
    void add_match(const char *day, int day_idx, int cid, int matchnumber, const char *state)
    {
        // The live number starts at 99, so a row that was left alone can be recognised afterwards.
        db.run("insert into schedule (scheduledate, day_idx, cid, matchnumber, match_state, matchnumber_live)"
               " values (?, ?, ?, ?, ?, 99)",
               {day, day_idx, cid, matchnumber, state});
    }

    std::vector<std::pair<qint64, qint64>> numbers()
    {
        return db.rows("select matchnumber, matchnumber_live from schedule order by sid", {},
                       [](const Row &row) {
                           return std::pair(row.number("matchnumber"), row.number("matchnumber_live"));
                       });
    }

    void SetUp() override
    {
        add_match("mon12jun06", 1, 1, 12, "2.1");
        add_match("mon12jun06", 1, 1, 3, "3");
        add_match("mon12jun06", 1, 1, 7, "2");
        add_match("mon12jun06", 1, 1, 7, "0");
        add_match("mon12jun06", 1, -1, 5, "2");
        add_match("tue13jun06", 2, 1, 5, "2");
        add_match("", 0, -2, 4, "2");
        add_match("", 0, 0, 0, "2");
    }
};

TEST_F(OrderOfPlay, EachCourtOfADayIsNumberedByItself)
{
    live_match_numbers_do(db, "");
    // Monday's court 1 holds 3, 7, 7 and 12, which become 1 to 4; equal numbers keep the order in
    // which they were added. States 0 and 3 get live number 0, so just the second 7's neighbour
    // and the 12 are counted, as 1 and 2. Matches without a day keep their number and lose the
    // live one.
    EXPECT_EQ(numbers(), (std::vector<std::pair<qint64, qint64>>{
                             {4, 2}, {1, 0}, {2, 1}, {3, 0}, {1, 1}, {1, 1}, {4, 0}, {0, 0}}));
}

TEST_F(OrderOfPlay, OneDayLeavesTheOthersAlone)
{
    // Naming a day limits both numbers to it: elsewhere gaps and the 99 remain.
    live_match_numbers_do(db, "tue13jun06");
    EXPECT_EQ(numbers(), (std::vector<std::pair<qint64, qint64>>{
                             {12, 99}, {3, 99}, {7, 99}, {7, 99}, {5, 99}, {1, 1}, {4, 99}, {0, 99}}));
}

} // namespace
