/*
 * Checks the match records that add_draw_stub() writes to the schedule table for an empty draw. It
 * returns the first new id, and records() reads the rows back as lines of text in order of id, so
 * whole rounds can be compared at once. One test follows a draw of 8 row by row; the other
 * compares round names across sizes.
 */
#include "draw/making/match_records.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct MatchRecords : testing::Test, TestTournament {
    Event event = *read_event(db, add_event("mixed doubles", "doubles", "mixed"));

    // Joins the chosen columns of each row with blanks. Only rows of the fixture's event are read.
    QStringList records(const QString &columns)
    {
        const QString sql = "select " + columns + " from schedule where eid=? order by sid";
        QStringList lines;
        db.each(sql, {event.eid}, [&](const Row &row) {
            QStringList values;
            for (int column = 0; column < row.columns(); ++column)
                values += row.text(column);
            lines += values.join(' ');
        });
        return lines;
    }
};

TEST_F(MatchRecords, a_draw_of_8_goes_on_behind_the_highest_id)
{
    // The highest id belongs to another event, since ids are shared by the whole table: 40 makes
    // the new draw start at 41.
    db.run("insert into schedule (sid, eid) values (40, 99)");
    EXPECT_EQ(add_draw_stub(db, event, 8), 41);
    // Matches are linked by round and place. Match 1 sends its winner to 2.1, which is the upper
    // side of match 5, and match 2 sends its to 2.2, the lower side.
    EXPECT_EQ(records("sid, match, rid, rname, rsname, mt, mb, mw_ptr"), (QStringList{
                                                                             "41 1 1 quaters 1.3 1.1 1.2 2.1",
                                                                             "42 2 1 quaters 1.3 1.3 1.4 2.2",
                                                                             "43 3 1 quaters 1.3 1.5 1.6 2.3",
                                                                             "44 4 1 quaters 1.3 1.7 1.8 2.4",
                                                                             "45 5 2 semis 2.3 2.1 2.2 3.1",
                                                                             "46 6 2 semis 2.3 2.3 2.4 3.2",
                                                                             "47 7 3 final 3.3 3.1 3.2 4.1",
                                                                             "48 8 4 winner 4.3 4.1 4.2 5.1",
                                                                         }));
    // The last row is the winner's, in round 4, yet maxrounds is 3 because that row is no round of
    // play.
    EXPECT_EQ(records("ds, maxrounds, drawtype, singdobs, eventname, evtsex, match_state, matchtime_int, cid")
                  .last(),
              "8 3 ko doubles mixed doubles mixed 1 -1 0");
    EXPECT_EQ(db.text("select min_sid||' '||max_sid from events where eid=?", {event.eid}), "41 48");
}

TEST_F(MatchRecords, rounds_are_named_by_the_places_left)
{
    const struct {
        int drawsize;
        QString rounds;
    } cases[] = {
        {2, "final 1.1,winner 2.1"},
        {16, "r1 1.4,quaters 2.4,semis 3.4,final 4.4,winner 5.4"},
        {128, "r1 1.7,r2 2.7,r3 3.7,r4 4.7,quaters 5.7,semis 6.7,final 7.7,winner 8.7"},
    };
    for (const auto &[drawsize, rounds] : cases) {
        db.run("delete from schedule");
        EXPECT_EQ(db.transaction([&] { return add_draw_stub(db, event, drawsize); }), 1);
        QStringList names = records("rname, rsname");
        // A draw has as many rows as players: for 16 that is 8 + 4 + 2 + 1 matches and one row for
        // the winner.
        EXPECT_EQ(names.size(), drawsize);
        // Rows of a round share both names, so one line for each round is left, in playing order.
        names.removeDuplicates();
        EXPECT_EQ(names.join(','), rounds);
    }
}

} // namespace
