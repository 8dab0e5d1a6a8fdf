/*
 * Counts the results, schedule places and notes that matches would lose. Freshly drawn events must
 * count as nothing, even with a group whose scores start out filled.
 */
#include "core/losses.h"

#include "support/drawn_events.h"

#include <gtest/gtest.h>

TEST(Losses, CountResultsPlacesAndNotes)
{
    DrawnEvents tournament;
    tournament.knockout(4);
    Database &db = tournament.db;
    RoundRobin group(tournament.players(3), Scoring::PointsAlone); // which begins with "0/0"
    tournament.save("group", group, 1);
    EXPECT_TRUE(match_losses(db).nothing());

    db.run("update schedule set matchscore='6-1' where sid=1"); // a match that is broken off
    db.run("update schedule set imatchscore='6-2', scheduledate='1jan26', cid=-2 where sid=2");
    db.run(
        "update schedule set scheduledate='1jan26', cid=1, mg_matchnote='a', p1_matchnote='b' where sid=1");
    // Match 2 has a day but cid -2, which is no place. That leaves 2 + 1 + 2 = 5 things.
    EXPECT_EQ(match_losses(db).text(), "2 results, 1 place in the schedule, 2 notes");
    EXPECT_EQ(match_losses(db).things(), 5);
    EXPECT_EQ(match_losses(db, "sid=?", {2}).text(), "1 result");
}
