/*
 * Checks that matches are counted by state for days and courts, and that the counts appear as
 * marks behind the names in the lists. Matches are inserted first, live_match_counts_all then
 * writes the counts, and the lists are read from the database afterwards.
 */
#include "schedule/days/match_counts.h"

#include "schedule/board/board_lists.h"
#include "schedule/day_lines.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct MatchCounts : testing::Test, TestTournament {
    MatchCounts()
    {
        // The courts go in unsorted, to show that the list sorts them by number with the special
        // ones last. The old mark must be gone after counting.
        for (const int idx : {1, 3}) {
            db.insert("scheduledays", {{"idx", idx}, {"sdate", day(idx)}, {"ind", "old"}});
            for (const int cid : {1, 10, 2, -1, -3, -4})
                db.insert("scheduledays_courts", {{"idx", idx}, {"sdate", day(idx)}, {"cid", cid}});
        }
    }

    // Index 0 stands for matches without a day.
    static QString day(int idx) { return idx == 0 ? "" : idx == 1 ? "fri12jun09" : "sun14jun09"; }

    void add_matches(const QStringList &states, int idx, int cid)
    {
        for (const QString &state : states)
            db.insert("schedule",
                      {{"match_state", state}, {"scheduledate", day(idx)}, {"day_idx", idx}, {"cid", cid}});
    }

    QStringList courts(int idx)
    {
        QStringList texts;
        for (const Line &line : court_lines(db, program.config.words(), day(idx)))
            texts << line.text;
        return texts;
    }
};

} // namespace

// State 1 gives +, 2 gives ?, 2.1 gives ^ and 3 gives ¿, while 0 gives no mark. Day 1 has two of
// state 1, one of 2, two of 2.1 and one of 3, hence 2121.
TEST_F(MatchCounts, DaysAndCourtsShowWhatTheyHave)
{
    add_matches({"3", "2.1", "1", "2", "1"}, 1, 2);
    add_matches({"2.1"}, 1, -4);
    add_matches({"0"}, 3, 1);
    add_matches({"2", "1"}, 0, 0);
    add_matches({"2"}, 0, -2);
    int announced = 0;
    QObject::connect(&program.changes, &Changes::days_changed, [&] { ++announced; });

    live_match_counts_all(program);
    // A second run must not add to the first counts, yet it announces the change again.
    live_match_counts_all(program);
    EXPECT_EQ(announced, 2);
    EXPECT_EQ(day_lines(db), (std::vector<Line>{{"fri12jun09+?^¿", 1}, {"sun14jun09", 3}}));
    EXPECT_EQ(day_of_line("fri12jun09+?^¿"), "fri12jun09");
    EXPECT_EQ(courts(1),
              (QStringList{"court 1", "court 2+?^¿", "court 10", "court fa", "court tbc", "court dcb^"}));
    EXPECT_EQ(db.text("select empty_cnt || live_cnt || unf_cnt || dead_cnt || unf_cnt_ind from scheduledays"
                      " where idx=1"),
              "2121^");
    EXPECT_EQ(db.text("select empty_cnt || live_cnt || ind from scheduledays where idx=0"), "12+?");

    const QStringList map = day_court_map(db, program.config.words());
    EXPECT_EQ(map.mid(0, 3), (QStringList{"day-court map", "", "fri12jun09,dcb,,^"}));
    // A title, a blank line and six courts on each of two days make 14.
    EXPECT_EQ(map.size(), 14);
}

TEST_F(MatchCounts, ACourtHasANameAndAStart)
{
    db.run("update scheduledays_courts set courtname='Centre', starttime='nb 09:30' where idx=3 and cid=2");
    EXPECT_EQ(court_of_day(db, {day(3), 2}).courtname, "Centre");
    EXPECT_EQ(court_of_day(db, {day(3), 2}).starttime, "nb 09:30");
    // A court that the day does not have gives an empty name.
    EXPECT_EQ(court_of_day(db, {day(3), 7}).courtname, "");
    EXPECT_EQ(count_courts(court_lines(db, program.config.words(), day(3))), 4);
}
