/*
 * Checks how matches are dealt over the courts of a day and how they get times in a row, by
 * writing to a schedule table and reading the rows back as text. A time is stored as text and as
 * minutes after midnight, with -1 for none, and both are compared. A match needs a day before
 * set_consecutive_times gives it a time, so those tests deal first.
 */
#include "schedule/days/dealing.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const QString day = "fri05oct07";

struct DealingTest : testing::Test, TestTournament {
    DealingTest()
    {
        // No sid is given, so the tests count on sids 1 to 7 in this order. The 08:00 shows
        // whether an old time is replaced or cleared.
        for (int match = 1; match <= 7; ++match)
            db.run("insert into schedule (eid, match, nbat, matchtime, matchtime_int) values (1, ?, 'at ',"
                   " '08:00', 480)",
                   {match});
        db.run("insert into schedule (sid, rname) values (50, 'winner')");
    }

    // Each line: court, place on it, time.
    QStringList placed()
    {
        const auto all = db.rows(
            "select cid || '.' || matchnumber || ' ' || nbat || matchtime || ' ' || matchtime_int as line"
            " from schedule where scheduledate=? and day_idx=2 order by sid",
            {day}, [](const Row &row) { return row.text("line"); });
        return QStringList(all.begin(), all.end());
    }
};

} // namespace

// Sid 50 has no match number, so it is passed over and uses up no court: 7, 6 and 5 open courts 1,
// 2 and 3, then 4, 3 and 2 follow at 11:00, and 1 is left for 12:00.
TEST_F(DealingTest, EachRoundGivesOneMatchToEachCourt)
{
    std::vector<qint64> shown;
    const auto dealt = deal_matches(program,
                                    {.sids = {7, 6, 50, 5, 4, 3, 2, 1},
                                     .day = day,
                                     .day_idx = 2,
                                     .courts = {1, 2, 3},
                                     .start = {"nb ", "10:00"},
                                     .minutes = 60},
                                    [&](qint64 cid) { shown.push_back(cid); });
    EXPECT_EQ(placed(),
              (QStringList{"1.3 nb 12:00 720", "3.2 nb 11:00 660", "2.2 nb 11:00 660", "1.2 nb 11:00 660",
                           "3.1 nb 10:00 600", "2.1 nb 10:00 600", "1.1 nb 10:00 600"}));
    // The callback gets the court of each dealt match, then a closing 0.
    EXPECT_EQ(shown, (std::vector<qint64>{1, 2, 3, 1, 2, 3, 1, 0}));
    ASSERT_EQ(dealt.size(), 7);
    EXPECT_EQ(dealt[4], (DealtMatch{3, 2, {"nb ", "11:00"}}));
}

TEST_F(DealingTest, MatchesFallInBehindThoseOnTheCourtAlready)
{
    db.run("update schedule set scheduledate=?, day_idx=2, cid=4, matchnumber=sid where sid<=2", {day});
    // Places run on from 2 in the order of the list, so sid 4 gets 3 and sid 3 gets 4. Without a
    // start both lose their 08:00.
    deal_matches(program, {.sids = {4, 3}, .day = day, .day_idx = 2, .courts = {4}});
    EXPECT_EQ(placed(), (QStringList{"4.1 at 08:00 480", "4.2 at 08:00 480", "4.4  -1", "4.3  -1"}));
}

TEST_F(DealingTest, TheDaysThatMatchesComeFromAreNumberedAnew)
{
    db.run("update schedule set scheduledate='sat06oct07', day_idx=3, cid=1, matchnumber=sid,"
           " match_state='2' where sid<=3");
    // Sids 2 and 3 stay behind on places 2 and 3 and must close up to 1 and 2.
    deal_matches(program, {.sids = {1}, .day = day, .day_idx = 2, .courts = {1}});
    EXPECT_EQ(db.text("select group_concat(matchnumber || '.' || matchnumber_live) from"
                      " (select * from schedule where day_idx=3 order by sid)"),
              "1.1,2.2");
}

// With one court every match is a round. 23:00 plus 90 minutes would be 24:30 and is held at
// 24:00, while a first time of 24:30 is kept as given.
TEST_F(DealingTest, NoRoundStartsAfterMidnight)
{
    const struct {
        const char *start;
        QString times;
    } cases[] = {
        {"23:00", "23:00,24:00,24:00"}, {"22:30", "22:30,24:00,24:00"}, {"24:30", "24:30,24:00,24:00"}};
    for (const auto &[start, times] : cases) {
        const std::vector<qint64> sids = {1, 2, 3};
        const MatchTime first{"nb ", start};
        const auto stored = [&] {
            return db.text(
                "select group_concat(matchtime) from (select * from schedule order by sid limit 3)");
        };
        deal_matches(program, {sids, day, 2, {1}, first, 90});
        EXPECT_EQ(stored(), times);
        set_consecutive_times(program, sids, first, 90);
        EXPECT_EQ(stored(), times);
    }
}

TEST_F(DealingTest, ConsecutiveTimesLeaveTheOrderOfPlay)
{
    deal_matches(program, {.sids = {1, 2, 3, 4, 5}, .day = day, .day_idx = 2, .courts = {1}});
    db.run("update schedule set matchtime='' where sid=7");
    db.run("update schedule set match_state=iif(sid=3, '3', '0') where sid in (3, 5)"); // played, and a bye
    // Sids 3 and 5 get no time and use up no step, so sid 4 follows 14:45 at 15:30.
    set_consecutive_times(program, {1, 2, 3, 5, 4, 7}, {"at ", "14:00"}, 45);
    EXPECT_EQ(placed(), (QStringList{"1.1 at 14:00 840", "1.2 at 14:45 885", "1.3  -1", "1.4 at 15:30 930",
                                     "1.5  -1"}));
    EXPECT_EQ(db.text("select matchtime from schedule where sid=7"), ""); // it has no day
}

TEST_F(DealingTest, ADrawOnShowIsLoadedAgain)
{
    program.shown_draw = {.eid = 1, .is_shown = true, .first_sid = 4, .last_sid = 7};
    for (const qint64 sid : {3, 4}) {
        const bool is_shown = sid == 4;
        deal_matches(program, {.sids = {sid}, .day = day, .day_idx = 2, .courts = {1}});
        // The exchange resets the flag, so both functions must raise it themselves. Sid 3 is
        // before the shown range.
        EXPECT_EQ(std::exchange(program.draw_refresh_pending, false), is_shown);
        set_consecutive_times(program, {sid}, {"at ", "14:00"}, 45);
        EXPECT_EQ(std::exchange(program.draw_refresh_pending, false), is_shown);
    }
}
