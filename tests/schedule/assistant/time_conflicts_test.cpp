/*
 * Finds matches that follow each other too soon for a player or on a court, and checks how such
 * conflicts are listed and later dropped. find_time_conflicts takes the days and the least number
 * of minutes between two starts, and returns conflicts of players and of courts apart. Its result
 * is a snapshot, so drop_gone_matches has to be called to bring it in line with the schedule after
 * a change.
 */
#include "schedule/assistant/time_conflicts.h"

#include "core/courts.h"
#include "placed_matches.h"

namespace {

// Writes a conflict as its owner and sids, such as Ann:1.2, keeping the order of the sids so that
// it is tested too.
QStringList clashes(const std::vector<TimeConflict> &conflicts)
{
    QStringList all;
    for (const TimeConflict &conflict : conflicts) {
        QStringList sids;
        for (const qint64 sid : conflict.sids)
            sids << QString::number(sid);
        all << conflict.who + ":" + sids.join('.');
    }
    return all;
}

} // namespace

TEST_F(PlacedMatches, ClashFromTheFirstThatIsFollowedTooSoon)
{
    // Matches are taken by time, not by sid, and from the first pair that is too close everything
    // later is included: 10:00 and 10:30 clash, so 16:00 joins them, but 09:00 before a clash at
    // 15:00 stays out. A gap of exactly 60 minutes is enough.
    const std::pair<QStringList, QStringList> cases[] = {
        {{"10:00", "10:30", "16:00"}, {"Ann:1.2.3"}},
        {{"09:00", "15:00", "15:30"}, {"Ann:2.3"}},
        {{"10:00", "11:00"}, {}},
        {{"10:00", "16:00"}, {}},
        {{"10:00", "10:00"}, {"Ann:1.2"}},
        {{"12:00", "10:00", "10:59"}, {"Ann:2.3.1"}},
    };
    for (const auto &[times, expected] : cases) {
        SCOPED_TRACE(times.join(' ').toStdString());
        db.run("delete from schedule");
        qint64 sid = 0;
        for (const QString &time : times) {
            ++sid;
            // Each match has its own court and opponent, so Ann is the one thing they can clash
            // over.
            add_match(sid, "Ann", QString("Other%1").arg(sid), {"sat", sid, time});
        }
        const TimeConflicts found = find_time_conflicts(db, {"sat12dec26"}, 60);
        EXPECT_EQ(clashes(found.of_players), expected);
        EXPECT_EQ(clashes(found.of_courts), QStringList());
    }
}

TEST_F(PlacedMatches, ClashOnlyWhileTheyAreToBePlayedAtTheirPlace)
{
    add_match(1, "Ann", "Bo", {"sat", 1, "10:00"});
    add_match(2, " ann ", "", {"sat", 2, "10:30"}, match_open); // its other side is still open
    add_match(3, "Ann", "Cy", {"sat", 3, "10:10"}, match_played, {{"mwttt", "Ann"}});
    add_match(4, "Ann", "bye", {"sat", 4, "10:10"}, match_bye);
    add_match(5, "Ann", "Di", {"sat", cid_day_clipboard, "10:10"});
    add_match(6, "Ann", "Ed", {"", cid_clipboard, "10:10"});
    add_match(7, "Ann", "Flo", {"sun", 1, "10:10"});
    add_match(8, "Ann", "Gus", {"sat", 1});
    add_match(9, "qualifier", "Hal", {"sat", cid_first_available, "15:00"});
    add_match(10, "qualifier", "Ida", {"sat", cid_first_available, "15:00"});
    add_match(11, "Jo", "Kay", {"sat", 10, "10:00"});
    add_match(12, "Lu", "Max", {"sat", 10, "10:30"});
    add_match(13, "Ned", "Ole", {"sat", 2, "10:40"});

    const TimeConflicts found = find_time_conflicts(db, {"sat12dec26", "sun13dec26"}, 60);
    // Of Ann's matches, 3 is played, 4 a bye, 5 and 6 are on clipboards, 7 is on another day and 8
    // has no time. The qualifiers in 9 and 10 are no player, but their court still clashes.
    EXPECT_EQ(clashes(found.of_players), (QStringList{"Ann:1.2"}));
    // Courts are sorted as text, which puts 10 before 2.
    EXPECT_EQ(clashes(found.of_courts), (QStringList{"-1:9.10", "10:11.12", "2:2.13"}));
    // Three conflicts of two matches each make the 6.
    EXPECT_EQ(texts(conflict_days(found.of_courts)), (QStringList{"sat12dec26(6)"}));
    EXPECT_EQ(conflict_days(found.of_players).size(), 1U);
}

TEST_F(PlacedMatches, ThatClashAreListedUntilTheyAreGone)
{
    add_match(1, "Ann", "Bo", {"sat", 1, "10:00"}, match_live,
              {{"eid", 3}, {"eventname", "Open"}, {"rname", "r1"}, {"mtseeding", "2"}});
    add_match(2, "Ann", "", {"sat", 2, "10:30"}, match_open, {{"rname", "final"}});
    std::vector<TimeConflict> found = find_time_conflicts(db, {"sat12dec26"}, 45).of_players;

    // A heading with the player's name comes before the matches and has no sid. The 45 is the
    // interval asked for, not the gap, which is 30.
    EXPECT_EQ(conflict_lines(db, found, "sat12dec26"),
              (std::vector<Line>{{"Ann"},
                                 {"sat12dec26\t1\t10:00\t45\tAnn(2)\tBo\t(3)Open,r1,Ann,Bo", 1},
                                 {"sat12dec26\t2\t10:30\t45\tAnn\tempty\t(0),final,Ann,", 2}}));
    EXPECT_TRUE(conflict_lines(db, found, "sun13dec26").empty());

    drop_gone_matches(found, db);
    EXPECT_EQ(found.size(), 1U);
    db.run("delete from schedule where sid=2");
    // One match alone can't clash, so the whole conflict goes with match 2.
    drop_gone_matches(found, db);
    EXPECT_TRUE(found.empty());
}

TEST_F(PlacedMatches, WithOpenTimesMakeADayWorthLookingAt)
{
    add_days();
    add_match(1, "Ann", "Bo", {"sat", 1, "10:00"});
    add_match(2, "Ann", "Bo", {"sun", 1, "10:00"}, match_played);
    add_match(3, "Ann", "Bo", {"sun", 1});
    // Sunday has a played match with a time and an unplayed one without, and neither is enough.
    EXPECT_EQ(days_with_open_times(db), (std::vector<Line>{{"sat12dec26+?", 1}}));
}
