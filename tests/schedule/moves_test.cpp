/*
 * Moves matches between courts, days, the clipboard and the unscheduled ones, and compares the
 * rows left in the database with one line of text for each match. Every test starts from the
 * fixture's small schedule and checks three results of a move: the sids that really moved, the
 * numbering of the courts they left and reached, and whether the shown draw was marked for a
 * refresh.
 */
#include "schedule/board/board_moves.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const QString friday = "fri12jun09", saturday = "sat13jun09";

// Two days, the second without court 3. Matches 1 to 3 stand on court 1 of Friday and 4 on its court 3, each
// with a time; 5 and 6 are unscheduled, 7 is on the clipboard.
struct Moves : testing::Test, TestTournament {
    Moves()
    {
        for (const int idx : {1, 2}) {
            const QString day = idx == 1 ? friday : saturday;
            db.insert("scheduledays", {{"idx", idx}, {"sdate", day}});
            for (const int cid : {1, 2, 3, -1})
                if (cid != 3 || idx == 1)
                    db.insert("scheduledays_courts", {{"idx", idx}, {"sdate", day}, {"cid", cid}});
        }
        add_match(1, friday, 1, 1);
        add_match(2, friday, 1, 2);
        add_match(3, friday, 1, 3);
        add_match(4, friday, 3, 1);
        add_match(5, "", 0, 0);
        add_match(6, "", 0, 0);
        add_match(7, "", cid_clipboard, 40);
        db.insert("schedule", {{"sid", 8}, {"rname", "winner"}});
        // The range takes in all eight sids, so a move of any placed match concerns the shown draw
        // until a test narrows it.
        program.shown_draw = {.eid = 1, .is_shown = true, .first_sid = 1, .last_sid = 8};
    }

    void add_match(qint64 sid, const QString &day, qint64 cid, qint64 number)
    {
        // Any day gets the index 1, so matches can be added to Friday only. Unscheduled ones get a
        // time as well, which lets the tests tell a kept time from a cleared one.
        db.insert("schedule", {{"sid", sid},
                               {"match_state", "2"},
                               {"scheduledate", day},
                               {"day_idx", day.isEmpty() ? 0 : 1},
                               {"cid", cid},
                               {"matchnumber", number},
                               {"matchnumber_live", day.isEmpty() ? 0 : number},
                               {"matchtime", "10:00"},
                               {"matchtime_int", 600}});
    }

    // Day, its index, court, number and live number, time.
    QString match(qint64 sid)
    {
        // The trim drops the blank in front when there is no day and the one behind when there is
        // no time, as in "0/0 0/0".
        return db.text(
            "select trim(scheduledate || ' ' || day_idx || '/' || cid || ' ' || matchnumber || '/' ||"
            " matchnumber_live || ' ' || matchtime) from schedule where sid=?",
            {sid});
    }
};

using Sids = std::vector<qint64>;

} // namespace

TEST_F(Moves, PlacedMatchesFollowThoseOnTheCourt)
{
    // The order asked for decides the numbers: 6, 5 and 7 follow match 3 as 4, 5 and 6. Sid 8 is
    // passed over, and 99 has no row.
    EXPECT_EQ(move_to_court(program, {6, 8, 5, 99, 7}, {friday, 1}).sids, (Sids{6, 5, 7}));
    EXPECT_EQ(match(3), "fri12jun09 1/1 3/3 10:00");
    EXPECT_EQ(match(6), "fri12jun09 1/1 4/4 10:00");
    EXPECT_EQ(match(5), "fri12jun09 1/1 5/5 10:00");
    EXPECT_EQ(match(7), "fri12jun09 1/1 6/6 10:00");
    EXPECT_EQ(match(8), "0/0 0/0");
    EXPECT_TRUE(program.draw_refresh_pending);
}

TEST_F(Moves, BothDaysOfAMoveAreNumbered)
{
    move_to_court(program, {1, 3}, {saturday, 2});
    // Match 2 moves up from 2 to 1 because match 1 has left its court.
    EXPECT_EQ(match(2), "fri12jun09 1/1 1/1 10:00");
    EXPECT_EQ(match(1), "sat13jun09 2/2 1/1 10:00");
    EXPECT_EQ(match(3), "sat13jun09 2/2 2/2 10:00");
}

TEST_F(Moves, ACourtIsKeptOnlyWhereTheNewDayHasIt)
{
    const Moved moved = move_to_day(program, {1, 4, 5, 7, 8, 99, 2}, saturday);
    EXPECT_EQ(moved.sids, (Sids{1, 2}));
    // Five of the seven sids stay behind, but only four count as ignored.
    EXPECT_EQ(moved.ignored, 4);
    EXPECT_EQ(match(2), "sat13jun09 2/1 2/2 10:00");
    EXPECT_EQ(match(3), "fri12jun09 1/1 1/1 10:00");
    EXPECT_EQ(match(4), "fri12jun09 1/3 1/1 10:00");
    EXPECT_EQ(match(7), "0/-2 40/0 10:00");
}

TEST_F(Moves, EachWayOffTheCourtsKeepsItsOwn)
{
    struct Case {
        Removal removal;
        qint64 sid;
        const char *result;
        bool draw_marked;
    };
    // The cases share one database and build on each other: the clipboard starts with number 40,
    // so the matches put there get 41, 42 and 43. Only the removals from a court clear the time.
    // Match 5 keeps its 42 when it leaves the clipboard alone, while emptying the whole clipboard
    // sets the number to 0.
    const Case cases[] = {
        {court_to_unscheduled, 1, "0/0 0/0", true},
        {court_to_clipboard, 2, "0/-2 41/0", true},
        {unscheduled_to_clipboard, 5, "0/-2 42/0 10:00", false},
        {unscheduled_to_clipboard, 3, "0/-2 43/0 10:00", true}, // placed since it was listed
        {clipboard_to_unscheduled, 5, "0/0 42/0 10:00", true},
        {whole_clipboard_to_unscheduled, 7, "0/0 0/0 10:00", false},
    };
    for (const Case &c : cases) {
        SCOPED_TRACE(c.result);
        program.draw_refresh_pending = false;
        EXPECT_EQ(remove_from_day(program, {c.sid, 8}, c.removal).sids, Sids{c.sid});
        EXPECT_EQ(match(c.sid), c.result);
        EXPECT_EQ(program.draw_refresh_pending, c.draw_marked);
    }
    EXPECT_EQ(match(8), "0/0 0/0");
}

TEST_F(Moves, AnotherDrawIsNotMarked)
{
    // Sid 1 now lies outside the range of 7 to 8.
    program.shown_draw.first_sid = 7;
    move_to_court(program, {1}, {saturday, 1});
    EXPECT_FALSE(program.draw_refresh_pending);
}
