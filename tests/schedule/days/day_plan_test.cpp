/*
 * Checks the plan of days and courts, first in memory and then saved over a schedule that already
 * has matches. plan_days makes the days of a range and can take over the courts of an earlier
 * plan, generate_courts fills chosen days, and save_day_plan writes the result and moves,
 * renumbers or frees the matches. The questions asked before saving must name the same number of
 * places that saving then takes away, so the database tests compare the two.
 */
#include "schedule/days/day_plan.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const Words tennis{"court", "courts", "match", "matches", "c", "m"};

// Shows each day with its number, as in "2 sat06oct07", because numbers may have gaps once days
// are removed.
QStringList keys(const DayPlan &plan)
{
    QStringList all;
    for (const PlannedDay &day : plan.days)
        all.append(QString("%1 %2").arg(day.idx).arg(day.key()));
    return all;
}

std::vector<qint64> cids(const PlannedDay &day)
{
    std::vector<qint64> all;
    for (const PlannedCourt &court : day.courts)
        all.push_back(court.cid);
    return all;
}

// Friday to Sunday, each with courts 1 and 2 and the three places without a number. The first
// argument holds positions in the list of days, which start at 0, while the days' own numbers
// start at 1.
DayPlan three_days_with_courts()
{
    DayPlan plan = plan_days({2007, 10, 5}, {2007, 10, 7});
    plan.generate_courts({0, 1, 2}, 2, tennis);
    return plan;
}

struct DayPlanTest : testing::Test, TestTournament {
    void add_match(const QString &day, int day_idx, int cid, int number)
    {
        // 600 is 10:00 in minutes. The count of live matches is set to 2 whatever the place, so
        // that it isn't 0 before saving.
        db.run(
            "insert into schedule (match_state, scheduledate, day_idx, cid, nbat, matchtime, matchtime_int,"
            " matchnumber, matchnumber_live) values ('2', ?, ?, ?, 'nb ', '10:00', 600, ?, 2)",
            {day, day_idx, cid, number});
    }
    // Of the matches in their order: "2/1#1", the day's number, the court, and the place there; "-" without a
    // place and a time.
    QString places()
    {
        // A dash needs every one of these fields to be cleared. A match that lost its court but
        // kept, say, its time would show as "0/0#..." and fail the comparison.
        return db.text("select group_concat(iif(cid=0 and scheduledate='' and matchtime='' and"
                       " matchnumber=0 and matchnumber_live=0, '-', day_idx || '/' || cid || '#' ||"
                       " matchnumber), ' ') from (select * from schedule order by sid)");
    }
};

} // namespace

TEST(DayPlanning, DaysFollowTheCalendar)
{
    // The ranges cross the end of a year and the 29th of February of a leap year. A range that
    // ends before it starts has no days.
    EXPECT_EQ(keys(plan_days({2007, 12, 30}, {2008, 1, 2})),
              (QStringList{"1 sun30dec07", "2 mon31dec07", "3 tue01jan08", "4 wed02jan08"}));
    EXPECT_EQ(keys(plan_days({2008, 2, 28}, {2008, 3, 1})),
              (QStringList{"1 thu28feb08", "2 fri29feb08", "3 sat01mar08"}));
    EXPECT_EQ(keys(plan_days({2008, 1, 2}, {2008, 1, 1})), QStringList());
}

TEST(DayPlanning, ChosenDaysGetCourtsAndKeepWhatTheyHave)
{
    DayPlan plan = plan_days({2007, 10, 5}, {2007, 10, 8});
    plan.generate_courts({1, 3}, 2, tennis);
    // The days that weren't chosen and have no courts are dropped, and the others keep their
    // numbers 2 and 4.
    EXPECT_EQ(keys(plan), (QStringList{"2 sat06oct07", "4 mon08oct07"}));
    plan.days[0].courts[0] = {1, "Centre", "nb 09:30"};
    // Index 2 is the first available court, as the two numbered courts come before it.
    plan.days[0].courts[2].starttime = "at 10:00";
    const QList<PlannedCourt> monday = plan.days[1].courts;

    // Saturday moves from number 2 to 1 and Monday from 4 to 3; their courts are found by date and
    // not by number.
    plan = plan_days({2007, 10, 6}, {2007, 10, 10}, plan);
    EXPECT_EQ(plan.days[2].courts, monday);
    plan.generate_courts({0, 4}, 3, tennis);
    // Saturday and Wednesday were chosen. Monday stays because it already has courts, Sunday and
    // Tuesday have none and go.
    EXPECT_EQ(keys(plan), (QStringList{"1 sat06oct07", "3 mon08oct07", "5 wed10oct07"}));
    // The third court is put between the numbered ones and the others, and the names and times
    // entered above stay with their courts.
    EXPECT_EQ(plan.days[0].courts, (QList<PlannedCourt>{{1, "Centre", "nb 09:30"},
                                                        {2, "", ""},
                                                        {3, "", ""},
                                                        {-1, "first available court", "at 10:00"},
                                                        {-3, "court to be confirmed", ""},
                                                        {-4, "day clipboard", ""}}));
    EXPECT_EQ(plan.days[1].courts, monday);
    EXPECT_EQ(cids(plan.days[2]), (std::vector<qint64>{1, 2, 3, -1, -3, -4}));
}

TEST(DayPlanning, CourtsAndDaysAreDeleted)
{
    DayPlan plan = three_days_with_courts();
    // Takes the position of the day but the cid of the court: court 1 goes from Friday alone, and
    // court 2 then goes from all days.
    plan.delete_court(0, 1);
    plan.delete_court_on_all_days(2);
    EXPECT_EQ(cids(plan.days[0]), (std::vector<qint64>{-1, -3, -4}));
    EXPECT_EQ(cids(plan.days[1]), (std::vector<qint64>{1, -1, -3, -4}));
    plan.delete_days({0, 1});
    EXPECT_EQ(keys(plan), QStringList("3 sun07oct07"));
}

TEST_F(DayPlanTest, MatchesStayWhereTheirDayAndCourtStay)
{
    // Makes a change that sets a new range of days in October and hands over the old plan, so that
    // days in both ranges keep their courts.
    const auto range = [](int first, int last) {
        return [=](DayPlan &plan) { plan = plan_days({2007, 10, first}, {2007, 10, last}, plan); };
    };
    const struct {
        const char *what;
        std::function<void(DayPlan &plan)> change;
        // How many matches lose their place, which is the number of dashes in the expected places.
        int leaving;
        QString places; // of two matches on the first day, two on the second, two on the third, one on none
    } cases[] = {
        {"nothing", [](DayPlan &) {}, 0, "1/1#1 1/2#1 2/1#2 2/1#1 3/-4#1 3/2#1 0/-2#7"},
        {"a day at the end", range(5, 8), 0, "1/1#1 1/2#1 2/1#2 2/1#1 3/-4#1 3/2#1 0/-2#7"},
        {"a day in front", range(4, 7), 0, "2/1#1 2/2#1 3/1#2 3/1#1 4/-4#1 4/2#1 0/-2#7"},
        {"a day later", range(6, 8), 2, "- - 1/1#2 1/1#1 2/-4#1 2/2#1 0/-2#7"},
        {"a day deleted", [](DayPlan &plan) { plan.delete_days({1}); }, 2,
         "1/1#1 1/2#1 - - 3/-4#1 3/2#1 0/-2#7"},
        {"more courts",
         [](DayPlan &plan) {
             plan.generate_courts({0, 2}, 4, tennis);
         },
         0, "1/1#1 1/2#1 2/1#2 2/1#1 3/-4#1 3/2#1 0/-2#7"},
        {"fewer courts",
         [](DayPlan &plan) {
             plan.generate_courts({0, 1}, 1, tennis);
         },
         1, "1/1#1 - 2/1#2 2/1#1 3/-4#1 3/2#1 0/-2#7"},
        {"an empty court deleted", [](DayPlan &plan) { plan.delete_court(1, 2); }, 0,
         "1/1#1 1/2#1 2/1#2 2/1#1 3/-4#1 3/2#1 0/-2#7"},
        {"a court deleted", [](DayPlan &plan) { plan.delete_court_on_all_days(2); }, 2,
         "1/1#1 - 2/1#2 2/1#1 3/-4#1 - 0/-2#7"},
        {"a day without courts", [](DayPlan &plan) { plan.days[2].courts.clear(); }, 1,
         "1/1#1 1/2#1 2/1#2 2/1#1 3/-4#1 - 0/-2#7"},
        {"no days", [](DayPlan &plan) { plan.days.clear(); }, 6, "- - - - - - 0/-2#7"},
    };
    for (const auto &[what, change, leaving, expected] : cases) {
        SCOPED_TRACE(what);
        db.run("delete from schedule");
        save_day_plan(program, three_days_with_courts());
        // The numbers have gaps on purpose: saving renumbers each court from 1, so 4 becomes 1,
        // and 9 and 3 on the same court become 2 and 1.
        for (const auto &[idx, cid, number] :
             {std::tuple{1, 1, 4}, {1, 2, 1}, {2, 1, 9}, {2, 1, 3}, {3, -4, 1}, {3, 2, 1}})
            add_match(read_day_plan(db).days[idx - 1].key(), idx, cid, number);
        // A match on the clipboard has no day, so no change of the plan may touch it, not even its
        // number 7.
        add_match("", 0, -2, 7);

        DayPlan plan = read_day_plan(db);
        change(plan);
        // Cutting the text before " place" makes the check fit both one place and several. If no
        // match leaves, no question is asked.
        EXPECT_EQ(question_before_saving(db, plan, tennis).section(" place", 0, 0),
                  leaving == 0 ? "" : QString("This will take away %1").arg(leaving));
        // The new plan isn't saved yet, so freeing would still concern all 6 matches that have a
        // day.
        EXPECT_TRUE(question_before_freeing(db, tennis).contains(" 6 "));
        save_day_plan(program, plan);
        EXPECT_EQ(places(), expected);
        // The date and the number of the day are both stored with the match, and they must agree
        // after days were renumbered. A match without a day is compared with an empty date.
        EXPECT_EQ(db.number("select count(*) from schedule where scheduledate<>ifnull((select sdate from"
                            " scheduledays where idx=day_idx), '')"),
                  0);
        // The counts of the days are worked out anew on saving, so freed matches are no longer in
        // them.
        EXPECT_EQ(db.number("select sum(live_cnt) from scheduledays where idx>0"), 6 - leaving);
        EXPECT_EQ(db.text("select scheduledate || nbat || matchtime || matchnumber_live from schedule"
                          " where cid=-2"),
                  "nb 10:002");
    }
}

// The place of a qualifier who didn't come can have been scheduled before.
TEST_F(DayPlanTest, NobodyIsAskedAboutByes)
{
    save_day_plan(program, three_days_with_courts());
    add_match("fri05oct07", 1, 1, 1);
    // Turns the match into a bye. It takes up a place, but no question is worth asking about it,
    // and saving frees the place silently.
    db.run("update schedule set match_state='0'");
    EXPECT_EQ(question_before_saving(db, {}, tennis), "");
    EXPECT_EQ(question_before_freeing(db, tennis), "");
    save_day_plan(program, {});
    EXPECT_EQ(places(), "-");
}

TEST_F(DayPlanTest, ASavedPlanReplacesDaysAndCourts)
{
    save_day_plan(program, three_days_with_courts());
    // Leaves old counts and marks in the tables, which the next saving must clear, while names and
    // start times must survive it.
    db.run("update scheduledays set live_cnt=7, ind='?'");
    db.run("update scheduledays_courts set live_cnt=7, ind='?', courtname='Centre', starttime='nb 09:30'"
           " where cid=1");
    int announced = 0;
    // Connected after the first saving, so the count concerns the second one alone, which must
    // announce itself once and not for each day.
    QObject::connect(&program.changes, &Changes::days_changed, [&] { ++announced; });
    // Reset here, so that finding it set afterwards proves that saving did it.
    program.draw_refresh_pending = false;
    DayPlan plan = read_day_plan(db);
    EXPECT_EQ(plan.days[1].courts.first(), (PlannedCourt{1, "Centre", "nb 09:30"}));
    plan.delete_days({1});
    save_day_plan(program, plan);

    EXPECT_EQ(keys(read_day_plan(db)), (QStringList{"1 fri05oct07", "3 sun07oct07"}));
    EXPECT_EQ(
        db.text("select group_concat(fmt1 || fmt2 || fmt3 || fmt4) from scheduledays_courts where cid=1"),
        "05oct07fri05oct07fri05oct05oct,07oct07sun07oct07sun07oct07oct");
    EXPECT_EQ(db.number("select count(*) from scheduledays_courts where cid=1 and courtname='Centre'"
                        " and starttime='nb 09:30'"),
              2);
    EXPECT_TRUE(db.exists("select 1 from scheduledays where idx=0 and sdate=''"));
    for (const char *table : {"scheduledays", "scheduledays_courts"})
        EXPECT_FALSE(db.exists(QString("select 1 from %1 where live_cnt<>0 or ind<>''").arg(table))) << table;
    EXPECT_TRUE(program.draw_refresh_pending);
    // The dates run from the first day to the last, even with the day between them removed.
    EXPECT_EQ(db.text("select dates from tournament"), "fri05oct07-sun07oct07");
    EXPECT_EQ(program.tournament_dates, "fri05oct07-sun07oct07");
    EXPECT_EQ(announced, 1);

    save_day_plan(program, {});
    // One row remains without any days: number 0 with an empty date, which stands for matches that
    // have no day.
    EXPECT_EQ(db.number("select count(*) from scheduledays"), 1);
    EXPECT_EQ(program.tournament_dates, "");
}
