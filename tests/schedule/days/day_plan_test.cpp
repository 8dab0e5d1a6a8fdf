#include "schedule/days/day_plan.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const Words tennis{"court", "courts", "match", "matches", "c", "m"};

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

DayPlan three_days_with_courts()
{
    DayPlan plan = plan_days({2007, 10, 5}, {2007, 10, 7});
    plan.generate_courts({0, 1, 2}, 2, tennis);
    return plan;
}

struct DayPlanTest : testing::Test, TestTournament {
    void add_match(const char *day, int day_idx, int cid)
    {
        db.run(
            "insert into schedule (scheduledate, day_idx, cid, nbat, matchtime, matchtime_int, matchnumber,"
            " matchnumber_live) values (?, ?, ?, 'nb ', '10:00', 600, 3, 2)",
            {day, day_idx, cid});
    }
    QStringList matches()
    {
        const auto all = db.rows(
            "select scheduledate || ' ' || day_idx || ' ' || cid || ' ' || nbat || matchtime || ' ' ||"
            " matchtime_int || ' ' || matchnumber || ' ' || matchnumber_live as line"
            " from schedule order by sid",
            {}, [](const Row &row) { return row.text("line"); });
        return QStringList(all.begin(), all.end());
    }
};

} // namespace

TEST(DayPlanning, DaysFollowTheCalendar)
{
    EXPECT_EQ(keys(plan_days({2007, 12, 30}, {2008, 1, 2})),
              (QStringList{"1 sun30dec07", "2 mon31dec07", "3 tue01jan08", "4 wed02jan08"}));
    EXPECT_EQ(keys(plan_days({2008, 2, 28}, {2008, 3, 1})),
              (QStringList{"1 thu28feb08", "2 fri29feb08", "3 sat01mar08"}));
    EXPECT_EQ(keys(plan_days({2008, 1, 2}, {2008, 1, 1})), QStringList());
}

TEST(DayPlanning, ChosenDaysGetNewCourtsAndTheOthersGo)
{
    DayPlan plan = plan_days({2007, 10, 5}, {2007, 10, 8});
    plan.generate_courts({1, 3}, 1, tennis);
    plan.days[1].courts[0].courtname = "Centre";
    plan.generate_courts({0, 1}, 3, tennis);

    EXPECT_EQ(keys(plan), (QStringList{"2 sat06oct07", "4 mon08oct07"}));
    for (const PlannedDay &day : plan.days)
        EXPECT_EQ(day.courts, (QList<PlannedCourt>{{1, "", ""},
                                                   {2, "", ""},
                                                   {3, "", ""},
                                                   {-1, "first available court", ""},
                                                   {-3, "court to be confirmed", ""},
                                                   {-4, "day clipboard", ""}}));
}

TEST(DayPlanning, CourtsAndDaysAreDeleted)
{
    DayPlan plan = three_days_with_courts();
    plan.delete_court(0, 1);
    plan.delete_court_on_all_days(2);
    EXPECT_EQ(cids(plan.days[0]), (std::vector<qint64>{-1, -3, -4}));
    EXPECT_EQ(cids(plan.days[1]), (std::vector<qint64>{1, -1, -3, -4}));
    plan.delete_days({0, 1});
    EXPECT_EQ(keys(plan), QStringList("3 sun07oct07"));
}

TEST_F(DayPlanTest, ASavedPlanReplacesDaysAndCourtsAndFreesTheMatches)
{
    save_day_plan(program, three_days_with_courts());
    db.run("update scheduledays set live_cnt=7, ind='?'");
    db.run("update scheduledays_courts set live_cnt=7, ind='?', courtname='Centre', starttime='nb 09:30'"
           " where cid=1");
    add_match("sat06oct07", 2, 1);
    add_match("sat06oct07", 2, -4);
    add_match("", 0, -2);
    EXPECT_EQ(question_before_freeing(db, program.config.words()),
              "This will take 2 matches off their days,continue?");

    int announced = 0;
    QObject::connect(&program.changes, &Changes::days_changed, [&] { ++announced; });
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
    EXPECT_EQ(matches(), (QStringList{" 0 0  -1 0 0", " 0 0  -1 0 0", " 0 -2 nb 10:00 600 3 2"}));
    EXPECT_TRUE(program.draw_refresh_pending);
    EXPECT_EQ(db.text("select dates from tournament"), "fri05oct07-sun07oct07");
    EXPECT_EQ(program.tournament_dates, "fri05oct07-sun07oct07");
    EXPECT_EQ(announced, 1);

    save_day_plan(program, {});
    EXPECT_EQ(db.number("select count(*) from scheduledays"), 1);
    EXPECT_EQ(program.tournament_dates, "");
}
