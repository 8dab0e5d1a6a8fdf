/*
 * Checks the texts that describe the board's lists when they are viewed or saved. Day and court
 * names pass through court_report and reach the caption, the file name and the header in different
 * forms, and top_list_report does the same for the two fixed lists. The last test picks lines out
 * of the generated key by their distance from its end, so a line added near the end shifts what it
 * compares.
 */
#include "schedule/board/reports.h"

#include <gtest/gtest.h>

namespace {

// The key lines below say "max games", so their wording comes from these words and not from fixed
// text.
const Words pitch = {"pitch", "pitches", "game", "games", "p", "g"};

} // namespace

TEST(BoardReports, TopListsAreHeadedAndNamed)
{
    const ListReport report = top_list_report(TopList::Unscheduled);
    EXPECT_EQ(report.saved_header,
              "unscheduled matches\r\n\r\nday\tmid\tcid\teid\trnd\tp1\tp2\ttime\t\ta\tdetails");
    EXPECT_EQ(report.saved_name, "unscheduled_matches.txt");
    EXPECT_EQ(report.viewed.save_name, "unscheduled matches.txt");
    EXPECT_EQ(top_list_report(TopList::Clipboard).saved_name, "matches_on_clipboard.txt");
}

TEST(BoardReports, ACourtsListIsNamedByDayAndCourt)
{
    // The marks behind both names have to go. The slash of the caption becomes an underscore in
    // the file name, as a slash there would separate folders.
    const ListReport report = court_report("fri12jun09+?", "court 3^¿");
    EXPECT_EQ(report.viewed.caption, "fri12jun09/court 3");
    EXPECT_EQ(report.saved_name, "fri12jun09_court 3.txt");
    EXPECT_EQ(report.saved_header, "fri12jun09/court 3\r\n\r\neid       rnd      player1   ");
    EXPECT_EQ(report.viewed.heading.count("\r\n"), 1);
    EXPECT_EQ(court_report("", "").viewed.caption, "/");
    EXPECT_EQ(court_report("", "").viewed.save_name, "_.txt");
}

TEST(BoardReports, TheKeyExplainsRoundsAndSizes)
{
    const QStringList key = generic_key(pitch);
    // The figure after the dot is the power of two that gives the draw size: 1.7 is round 1 of a
    // draw of 2^7 = 128, and 2.2 is round 2 of a draw of 4, with 2 players left.
    EXPECT_EQ(key.mid(0, 3), (QStringList{"round maps", "", "1.7=r1,round of 128,ds=128"}));
    EXPECT_EQ(key.mid(key.size() - 24, 7),
              (QStringList{"1.2=r1,round of 4,ds=4,semis", "2.2=r2,round of 2,ds=4,final", "",
                           "1.1=r1,round of 2,ds=2,final", "", "", ""}));
    // The last 15 lines are seven knockout sizes from 128 down to 2, an empty line and seven round
    // robin sizes from 2 to 8. A knockout of 128 takes 127 games, a round robin of 8 takes 8*7/2 =
    // 28.
    EXPECT_EQ(key.mid(key.size() - 15, 3),
              (QStringList{"ko,ds=128, max rounds=7,max games=127", "ko,ds=64, max rounds=6,max games=63",
                           "ko,ds=32, max rounds=5,max games=31"}));
    EXPECT_EQ(key.mid(key.size() - 8, 2), (QStringList{"", "rr,ds=2,max games=1"}));
    EXPECT_EQ(key.back(), "rr,ds=8,max games=28");
}
