/*
 * Counts matches by state and by kind of court, grouped by event, day or court, and compares the
 * finished table of tab-separated lines. One fixture serves the tests: six records, of which the
 * bye and the winner's row are left out, so the totals come to four. A table starts with a title,
 * a blank line and a header, which is why some tests skip three lines.
 */
#include "schedule/assistant/statistics.h"

#include "core/courts.h"
#include "placed_matches.h"

namespace {

struct MatchStatistics : PlacedMatches {
    MatchStatistics()
    {
        const Fields men = {{"eid", 1}, {"eventname", "men"}}, women = {{"eid", 2}, {"eventname", "women"}};
        add_match(1, "Ann", "Bo", {"sun", 1}, match_played, women);
        add_match(2, "Ann", "Cy", {"sat", 10}, match_live, women);
        add_match(3, "Ann", "", {}, match_open, women);
        add_match(4, "Di", "Ed", {"", cid_clipboard}, match_unfinished, men);
        add_match(5, "Di", "bye", {"sat", 1}, match_bye, men);
        add_match(6, "Di", "", {}, match_open, {{"eid", 1}, {"rname", "winner"}});
    }

    // Without a day the whole schedule is counted, whereas an empty day means the matches that
    // have none; the two must not be confused.
    QStringList lines(Grouping grouping, const std::optional<QString> &day = {})
    {
        return count_matches(db, program.config.words(), grouping, day).lines;
    }
};

} // namespace

TEST_F(MatchStatistics, AreGroupedByEvent)
{
    // Women have one played match of three, hence 33.33 done and 66.67 remaining. Events go by
    // eid, although the women's matches were added first, and the sum comes last.
    EXPECT_EQ(
        lines(Grouping::Event),
        (QStringList{"stats by event", "",
                     "empty\tlive\tunf\tdead\tpct_done\tpct_remaining\ttotal\tcid=0\tcid>0\tfa\tcb\tdcb\t"
                     "tbc\teventname\t",
                     "0\t0\t1\t0\t0\t100\t1\t0\t0\t0\t1\t0\t0\tmen\t",
                     "1\t1\t0\t1\t33.33\t66.67\t3\t1\t2\t0\t0\t0\t0\twomen\t",
                     "1\t1\t1\t1\t25\t75\t4\t1\t2\t0\t1\t0\t0\ttournament\t"}));
    // A day without matches still gets its sum, with 0 done and 100 remaining instead of a
    // division by zero.
    EXPECT_EQ(lines(Grouping::Event, "mon14dec26").mid(3),
              (QStringList{"0\t0\t0\t0\t0\t100\t0\t0\t0\t0\t0\t0\t0\ttournament\t"}));
}

TEST_F(MatchStatistics, AreGroupedByDay)
{
    // The sum comes first here. No day takes in both unscheduled match 3 and match 4 on the
    // clipboard.
    EXPECT_EQ(lines(Grouping::Day),
              (QStringList{
                  "stats by day", "", "day\tempty\tlive\tunf\tdead\ttotal\tcid=0\tcid>0\tfa\tcb\tdcb\ttbc\t",
                  "all days\t1\t1\t1\t1\t4\t1\t2\t0\t1\t0\t0\t", "no day\t1\t0\t1\t0\t2\t1\t0\t0\t1\t0\t0\t",
                  "sat12dec26\t0\t1\t0\t0\t1\t0\t1\t0\t0\t0\t0\t",
                  "sun13dec26\t0\t0\t0\t1\t1\t0\t1\t0\t0\t0\t0\t"}));
}

TEST_F(MatchStatistics, AreGroupedByCourt)
{
    QStringList courts;
    for (const QString &line : lines(Grouping::Court).mid(3))
        courts << line.section('\t', 0, 0);
    // Courts go by cid as a number, so the clipboard's negative one precedes 0 and 10 follows 1.
    EXPECT_EQ(courts, (QStringList{"all courts", "cb", "0", "1", "10"}));

    EXPECT_EQ(lines(Grouping::Court).first(), "stats by court ");
    EXPECT_EQ(lines(Grouping::Court, "").first(), "stats by court for unscheduled matches");
    EXPECT_EQ(lines(Grouping::Court, "sat12dec26"),
              (QStringList{"stats by court for sat12dec26", "",
                           "cid\tempty\tlive\tunf\tdead\ttotal\tcid=0\tcid>0\tfa\tcb\tdcb\ttbc\t",
                           "all courts\t0\t1\t0\t0\t1\t0\t1\t0\t0\t0\t0\t",
                           "10\t0\t1\t0\t0\t1\t0\t1\t0\t0\t0\t0\t"}));
}
