/*
 * Checks how a court's name and start time are written to the courts of one or more days, and
 * which courts of a day count as numbered. The fixture gives two days the same three courts, among
 * them a place without a number, so that each scope reaches a different set of rows.
 */
#include "schedule/days/courts_of_day.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct CourtsOfDayTest : testing::Test, TestTournament {
    CourtsOfDayTest()
    {
        for (const char *day : {"fri05oct07", "sat06oct07"})
            for (const int cid : {2, 1, -1})
                db.run("insert into scheduledays_courts (sdate, cid) values (?, ?)", {day, cid});
    }
};

} // namespace

TEST_F(CourtsOfDayTest, AValueReachesTheCourtsOfItsScope)
{
    const struct {
        CourtScope scope;
        QString reached;
    } cases[] = {
        {CourtScope::ThisCourt, "sat1"},
        {CourtScope::AllCourtsOnAllDays, "fri-1,fri1,fri2,sat-1,sat1,sat2"},
        {CourtScope::AllCourtsOnThisDay, "sat-1,sat1,sat2"},
        {CourtScope::ThisCourtOnAllDays, "fri1,sat1"},
    };
    for (const auto &[scope, reached] : cases) {
        const DayCourt court{"sat06oct07", 1};
        // Clears what the previous scope has written, as its rows would otherwise be counted
        // again.
        db.run("update scheduledays_courts set courtname='', starttime=''");
        // The apostrophe would end a text inside a statement, so this also checks that the name
        // reaches the database unharmed.
        set_courtname(db, court, scope, "O'Hara");
        set_starttime(db, court, scope, "nb 09:30");
        // Names the courts that have both values, as in "sat1" for court 1 on Saturday. The inner
        // select sorts them, so the result can be compared as one text.
        EXPECT_EQ(db.text("select group_concat(substr(sdate, 1, 3) || cid) from (select * from"
                          " scheduledays_courts where courtname='O''Hara' and starttime='nb 09:30'"
                          " order by sdate, cid)"),
                  reached);
    }
}

TEST_F(CourtsOfDayTest, PlacesWithoutACourtHaveNoNumber)
{
    // The place -1 is left out.
    EXPECT_EQ(numbered_courts(db, "fri05oct07"), (std::vector<qint64>{1, 2}));
}
