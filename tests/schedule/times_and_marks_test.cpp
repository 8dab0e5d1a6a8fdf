/*
 * Sets times and live marks on four matches, one for each state, and checks the sids reported as
 * changed as well as the stored columns. Sid 1 lacks one name and sid 4 has no day, so each test
 * has matches that must be passed over.
 */
#include "schedule/times_and_marks.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

using Sids = std::vector<qint64>;

struct TimesAndMarks : testing::Test, TestTournament {
    TimesAndMarks()
    {
        const char *const states[] = {"1", "2", "2.1", "3"};
        for (int sid = 1; sid <= 4; ++sid)
            db.insert("schedule", {{"sid", sid},
                                   {"match_state", states[sid - 1]},
                                   {"mtttt", sid == 1 ? "" : "Ann"},
                                   {"mbttt", "Bea"},
                                   {"scheduledate", sid == 4 ? "" : "fri12jun09"}});
    }

    QString all(const QString &column)
    {
        // The inner select sorts by sid, so the first value belongs to sid 1.
        return db.text("select group_concat(" + column + ") from (select * from schedule order by sid)");
    }
};

} // namespace

TEST_F(TimesAndMarks, OnlyMatchesWithADayGetATime)
{
    program.shown_draw = {.eid = 1, .is_shown = true, .first_sid = 4, .last_sid = 9};
    EXPECT_EQ(set_match_times(program, {1, 4, 3, 9}, {"at ", "24:45"}), (Sids{1, 3}));
    // 24:45 is kept as 24 * 60 + 45 = 1485 minutes, past midnight without wrapping; -1 stands for
    // no time.
    EXPECT_EQ(all("matchtime_int"), "1485,-1,1485,-1");
    EXPECT_EQ(match_time(db, 3), (MatchTime{"at ", "24:45"}));
    // Sid 4 lies in the shown range but wasn't changed, so nothing is marked.
    EXPECT_FALSE(program.draw_refresh_pending);

    program.shown_draw.first_sid = 3;
    set_match_times(program, {3}, {});
    EXPECT_EQ(match_time(db, 3), MatchTime());
    EXPECT_EQ(all("matchtime_int"), "1485,-1,-1,-1");
    EXPECT_TRUE(program.draw_refresh_pending);
    EXPECT_EQ(match_time(db, 9), std::nullopt);
}

TEST_F(TimesAndMarks, LiveAndUnfinishedChangePlaces)
{
    db.run("update schedule set drawtype='rr', points1=1, points2=1 where sid=4"); // drawn
    const Sids whole_court = {4, 3, 2, 1};
    EXPECT_EQ(mark_live_unf(program, whole_court), Sids{2});
    EXPECT_EQ(mark_live_unf(program, whole_court), Sids());
    EXPECT_EQ(all("match_state"), "1,2.1,2.1,3");
    // The finished match is passed over among the whole court's but changes when it is named
    // alone.
    EXPECT_EQ(mark_live_unf(program, {4}), Sids{4});
    EXPECT_EQ(mark_unf_live(program, whole_court), (Sids{4, 3, 2}));
    EXPECT_EQ(all("match_state"), "1,2,2,3");
}
