/*
 * Stores results straight into a saved doubles draw, without a window, and checks what changes
 * around them. A winner is copied into the next match, the days of both matches are numbered
 * again, and an open draw is told to refresh. The tests build on the feeding order of the draw:
 * matches 3 and 4 lead to 6, and 5 and 6 to the final 7.
 */
#include "draw/results/match_result.h"

#include "core/schema.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

// A saved doubles draw of 8: matches 1 to 4, the semi-finals 5 and 6, the final 7, and the winner's record 8.
struct MatchResults : testing::Test, TestTournament {
    // Read before the constructor body runs, which saves the draw under this event.
    const Event event = *read_event(db, add_event("mixed doubles", "doubles", "mixed"));

    MatchResults()
    {
        // The endings 1 and 2 make the three name columns of a side differ, so a mix-up between
        // them would show.
        std::vector<Side> sides;
        for (const QString name :
             {"Ann Orr/Bob Lee", "Cid Fox/Dan Ray", "Eva Poe/Fay Kay", "Gus Low/Hal May", "Ida Coe/Jim Bay",
              "Zir Lee/Bea Roy", "Kim Day/Leo Ash", "Mia Gil/Ned Hay"})
            sides.push_back({name, name + " 1", name + " 2", "ger/fra", "4", ".", "mf"});
        KnockoutSheet sheet(sides);
        sheet.never_saved = true;
        save_draw(db, event, sheet);
    }

    QString value(qint64 sid, const char *column)
    {
        return db.text(QString("select %1 from schedule where sid=?").arg(column), {sid});
    }
    void place(qint64 sid, const char *day, int day_idx, int number)
    {
        db.run("update schedule set scheduledate=?, day_idx=?, cid=1, matchnumber=? where sid=?",
               {day, day_idx, number, sid});
    }
};

TEST_F(MatchResults, TakeTheWinnerOnToTheNextMatch)
{
    // A known text, so that any new stamp shows as a change.
    db.run("update events set timestamp_text='then'");
    EXPECT_TRUE(store_result(program, 3, {Half::Bottom, "6-1", "6-1 6-0"})); // its winner plays at 2.3
    EXPECT_NE(db.text("select timestamp_text from events"), "then") << "papers of before and after differ";
    EXPECT_EQ(value(3, "mwttt||','||mwfrn||','||mwtag"),
              "Zir Lee/Bea Roy,Zir Lee/Bea Roy 1,Zir Lee/Bea Roy 2");
    EXPECT_EQ(value(3, "matchscore||','||matchlongscore||','||match_state"), "6-1,6-1 6-0,3");
    // The pair is split at the slash into p1 and p2, since match 3 feeds the top. A winner of
    // match 4 goes to the bottom, with p3 as the first name.
    EXPECT_EQ(value(6, "mtttt||','||mtfrn||','||mttag||','||p1||','||p2"),
              "Zir Lee/Bea Roy,Zir Lee/Bea Roy 1,Zir Lee/Bea Roy 2,Zir Lee,Bea Roy");
    EXPECT_EQ(value(6, "mtseeding||','||mt_country||','||mtar||','||mtsex||','||mbttt"), "4,ger/fra,.,mf,");
    EXPECT_FALSE(has_unsaved_edits(db, event.eid));

    store_result(program, 4, {Half::Top, "", ""});
    // The state is 2 once both sides are known and 3 after the result, as in match 3 above.
    EXPECT_EQ(value(6, "mbttt||','||p3||','||match_state"), "Kim Day/Leo Ash,Kim Day,2");
    store_result(program, 6, {Half::Top, "7-5", ""});
    store_result(program, 7, {Half::Bottom, "", ""}); // who has won it isn't known yet
    EXPECT_EQ(value(7, "mbttt"), "Zir Lee/Bea Roy");
    EXPECT_EQ(value(8, "mtttt||','||mbttt"), "Zir Lee/Bea Roy,");

    // Taken back, it leaves what was played later alone.
    store_result(program, 3, {});
    EXPECT_EQ(value(3, "mwttt||mwfrn||mwtag||matchscore"), "");
    // Match 6 loses the player that came from match 3, but keeps its own winner and score.
    EXPECT_EQ(value(6, "mtttt||mtseeding||mtar||p1||p2"), "");
    EXPECT_EQ(value(6, "mwttt||','||matchscore"), "Zir Lee/Bea Roy,7-5");

    // Each of these columns has a twin with an i in front. Both must be written together, or the
    // draw would seem to have unsaved edits.
    for (const QString &column : working_copy_columns())
        EXPECT_FALSE(db.exists("select 1 from schedule where i" + column + "<>" + column))
            << column.toStdString();
}

TEST_F(MatchResults, RenumberTheDaysOfBothMatches)
{
    // Fills the top of match 6, so that match 4 can complete it below.
    store_result(program, 3, {Half::Top, "", ""});
    place(4, "fri05oct07", 1, 1);
    place(1, "fri05oct07", 1, 2);
    place(6, "sat06oct07", 2, 1);
    place(2, "sun07oct07", 3, 1);
    // Friday and Saturday are numbered, the days of matches 4 and 6. The finished match 4 drops to
    // 0 and match 1 moves up to 1, while Sunday is not touched, so match 2 still has 0.
    store_result(program, 4, {Half::Top, "", ""});
    EXPECT_EQ(value(4, "matchnumber_live"), "0");
    EXPECT_EQ(value(1, "matchnumber_live"), "1");
    EXPECT_EQ(value(6, "matchnumber_live"), "1"); // both of its sides are known now
    EXPECT_EQ(value(2, "matchnumber_live"), "0");
    store_result(program, 5, {}); // has no day: every day is numbered
    EXPECT_EQ(value(2, "matchnumber_live"), "1");
}

TEST_F(MatchResults, OfARoundRobinStayInTheirMatch)
{
    // Match 1 would feed match 5 in a knock-out; as a round-robin match it must pass nobody on.
    db.run("update schedule set drawtype='rr' where sid=1");
    store_result(program, 1, {Half::Top, "3/1", "", 3, 1});
    // Reads one points column and one twin, as the points are written to both.
    EXPECT_EQ(value(1, "mwttt||','||points1||','||ipoints2"), "Ann Orr/Bob Lee,3.0,1.0");
    EXPECT_EQ(value(5, "mtttt"), "");
}

TEST_F(MatchResults, AreToldToTheDrawThatShowsThem)
{
    // The draw on the screen is of another event, so there is nothing to refresh. With the right
    // event even an empty result sets the flag.
    program.shown_draw = {event.eid + 1, true, 0, 0};
    store_result(program, 1, {});
    EXPECT_FALSE(program.draw_refresh_pending);
    program.shown_draw = {event.eid, true, 1, 7};
    store_result(program, 1, {});
    EXPECT_TRUE(program.draw_refresh_pending);
    EXPECT_FALSE(store_result(program, 99, {}));
}

} // namespace
