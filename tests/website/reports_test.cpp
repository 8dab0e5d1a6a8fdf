/*
 * Checks the text reports on schedules, player times and results, and the web pages made from
 * them. The fixture adds two sets of matches, some meant to appear and some to be left out, and
 * `content` carries the days and options that each test changes before it asks for a report.
 * Report tests compare lists of lines, while the page test writes files through `site` and reads
 * them back. The exact spacing is part of what is expected, also where an empty field leaves a
 * gap.
 */
#include "website/reports.h"

#include "platform/text_files.h"
#include "schedule/assistant/placed_matches.h"
#include "website/days.h"
#include "website/report_pages.h"

#include <QDir>

namespace {

struct WebsiteReports : PlacedMatches {
    SiteContent content{db, sports().front().words};
    QStringList written;
    Site site{folder.path() + "/", [this](const QString &file) { written << file; }};

    WebsiteReports()
    {
        add_days();
        db.run("update tournament set tournament='Spring <Cup>'");
        // Only court 1 on Saturday gets a start and a name. Court 2 has no such row, so its
        // heading is expected as a bare "court=2,".
        db.run("insert into scheduledays_courts (sdate, cid, starttime, courtname) values"
               " ('sat12dec26', 1, 'nb 10:00', 'Centre')");
    }

    // The fields that the matches share go in with the new row. The others follow as an update,
    // because they may name columns already written there, such as nbat or eid, and must replace
    // those values.
    void add(qint64 sid, const QString &top, const QString &bottom, const Place &place,
             const QString &match_state, const Fields &others = {})
    {
        add_match(sid, top, bottom, place, match_state,
                  {{"eid", 1}, {"eventname", "Open singles"}, {"rid", 1}, {"rname", "r1"}});
        if (!others.empty())
            db.update("schedule", others, "sid=?", {sid});
    }

    // Matches 1 to 3 belong in the reports. The other four each have a reason to be left out: 4
    // has court 0, 5 has court -4, 6 is still open and 7 has no day.
    void add_matches_to_play()
    {
        add(1, "Ann Fox", "Bea Cox", {"sat", 1, "10:30"}, match_live,
            {{"matchnumber", 4},
             {"matchnumber_live", 3},
             {"nbat", "nb "},
             {"mt_country", "gbr"},
             {"mtseeding", "1"}});
        // A court of -1 is written "fa" in the reports, and the -3 of match 3 is written "tbc".
        // The two countries belong to the two players in order, so Ann Fox gets gbr and Cy fra.
        add(2, "Ann Fox/Cy", "qualifier", {"sat", -1}, match_unfinished,
            {{"eid", 2},
             {"eventname", "Pairs"},
             {"matchnumber", 3},
             {"matchnumber_live", 1},
             {"mt_country", "gbr/fra"},
             {"mbseeding", "q"},
             {"matchscore", "6-3"},
             {"matchlongscore", "63 22"},
             {"mg_matchnote", "rain"},
             {"p2_matchnote", "late"}});
        add(3, "Dee", "Eve", {"sun", -3}, match_live, {{"matchnumber", 1}, {"matchnumber_live", 1}});
        add(4, "Dee", "Eve", {"sat", 0}, match_live);
        add(5, "Dee", "Eve", {"sat", -4}, match_live);
        add(6, "Dee", "Eve", {"sat", 2}, match_open);
        add(7, "Dee", "Eve", {}, match_live);
    }

    // In match 11 the bottom player wins and in match 12 the top pair. Match 13 has a winner but
    // no day, and match 14 has a score but is unfinished, so it must not count as a result.
    void add_results()
    {
        add(11, "Ann Fox", "Bea Cox", {"sat", 1}, match_played,
            {{"mwttt", "Bea Cox"}, {"mtseeding", "1"}, {"matchscore", "6-3"}, {"matchlongscore", "63 62"}});
        add(12, "Ann/Cy", "Dee/Eve", {"sat", 2}, match_played,
            {{"eid", 2}, {"eventname", "Pairs"}, {"mwttt", "Ann/Cy"}, {"mt_country", "gbr/fra"}});
        add(13, "Dee", "Eve", {}, match_played, {{"mwttt", "Dee"}});
        add(14, "Fay", "Eve", {"sun", 1}, match_unfinished, {{"matchscore", "6-3"}});
    }

    static QStringList without_time(QStringList report)
    {
        // The last line tells when the report was made and differs at each run, so only its
        // beginning is checked before it is dropped.
        EXPECT_TRUE(report.takeLast().startsWith("created @ "));
        return report;
    }

    QStringList page(const QString &file)
    {
        // Splitting leaves one empty string after the final line end. A missing file also splits
        // into one empty string, so removeLast has something to remove and the page comes back
        // empty.
        QStringList lines = read_text(site.folder() + file).value_or("").split("\r\n");
        lines.removeLast(); // behind the last line's end
        return lines;
    }
};

} // namespace

TEST_F(WebsiteReports, LayOutTheOrderOfPlay)
{
    add_matches_to_play();
    content.options.in_schedules.shown = {.countries = true, .seeding = true, .short_score = true};
    // The number in front is matchnumber_live, not matchnumber: match 2 shows (1) although its
    // matchnumber is 3. The "(1)" right before Ann Fox is her seeding.
    EXPECT_EQ(without_time(schedule_report(content, ScheduleOrder::ByCourt, "sat12dec26")),
              (QStringList{"Spring <Cup>", "schedule (by court) for sat12dec26", "", "", "court=fa,",
                           "(1) Ann Fox(gbr)/Cy(fra) vs (q)qualifier  Pairs r1 (to finish) 6-3 (rain)", "",
                           "court=1,start=nb 10:00,courtname=Centre",
                           "(3) (1)Ann Fox(gbr) vs Bea Cox nb 10:30 Open singles r1  ", "",
                           "(total matches=2,total courts=2)", ""}));

    // With nothing chosen, the seedings, countries and scores vanish, but "to finish" and the note
    // on the match stay.
    content.options.in_schedules.shown = {};
    // The first three lines are skipped, as the title and heading are checked above. Match 2 has
    // no time, so it stands under "time none", ahead of 10:30.
    EXPECT_EQ(without_time(schedule_report(content, ScheduleOrder::ByTime, "sat12dec26")).mid(3),
              (QStringList{"", "time none",
                           "match 1 (court fa) Ann Fox/Cy vs qualifier  (to finish)  Pairs r1 (rain)", "",
                           "time 10:30", "match 3 (court 1) Ann Fox vs Bea Cox   Open singles r1 ", "",
                           "(total matches=2)", ""}));
    EXPECT_EQ(without_time(schedule_report(content, ScheduleOrder::ByEvent, "sun13dec26")).mid(3),
              (QStringList{"", "Open singles", "Open singles match 1 (court tbc) Dee vs Eve  r1  ", "",
                           "(total match=1)", ""}));
}

TEST_F(WebsiteReports, TellPlayersWhenTheyPlay)
{
    add_matches_to_play();
    content.player_times_days = {"sat12dec26", "sun13dec26"};
    content.options.in_player_times.time = TimeFilter::Either;
    // Each named player gets a line for each match, sorted by name: Ann Fox has two, Bea, Cy, Dee
    // and Eve one each, six in all. The word "qualifier" is no player and gets none. The note
    // "late" is p2's, so it stands behind Cy and not behind Ann Fox.
    EXPECT_EQ(without_time(player_times_report(content)),
              (QStringList{"Spring <Cup>", "", "playertimes", "days:sat12dec26,sun13dec26",
                           "court=c(1st),match=m(2nd),fa=first available court,tbc=court to be confirmed", "",
                           "Ann Fox Pairs fa r1 sat12dec26-m1c(fa) (unf)",
                           "Ann Fox Open singles court1 r1 sat12dec26-nb 10:30 ",
                           "Bea Cox Open singles court1 r1 sat12dec26-nb 10:30 ",
                           "Cy Pairs fa r1 sat12dec26-m1c(fa) (unf)(late)",
                           "Dee Open singles tbc r1 sun13dec26-m1c(tbc) ",
                           "Eve Open singles tbc r1 sun13dec26-m1c(tbc) ", "", "6 player times"}));

    // Only matches without a time are left, so Bea Cox drops out and Cy moves up to the line
    // behind Ann Fox, at index 7.
    content.options.in_player_times = {.time = TimeFilter::NotExplicit, .match_context = true};
    EXPECT_EQ(player_times_report(content).value(7),
              "Cy Pairs fa r1 sat12dec26-m1c(fa)          (Ann Fox/Cy vs qualifier)(late)");
    // Match 1 is the only one with a time, which leaves Ann Fox and Bea Cox: six lines of heading,
    // two players, an empty line, then the total at index 9.
    content.options.in_player_times.time = TimeFilter::Explicit;
    EXPECT_EQ(player_times_report(content).value(9), "2 player times");
}

TEST_F(WebsiteReports, TellResultsInFourOrders)
{
    add_results();
    // The empty day asks for results without a day, shown as "unscheduled".
    content.results_days = {"", "sat12dec26"};
    content.options.in_results.shown = {true, true, true, true};
    // The gap before the score is there even when the match has no score.
    const QString beside_score(9, ' ');
    // The winner comes first here: Ann Fox stood on top in match 11 but is named after "def".
    EXPECT_EQ(without_time(results_report(content, ResultsStyle::ByDay)),
              (QStringList{"Spring <Cup>", "", "results by day", "days:unscheduled,sat12dec26", "", "",
                           "unscheduled", "Open singles r1 Dee def Eve" + beside_score, "", "sat12dec26",
                           "Open singles r1 Bea Cox def Ann Fox(1)" + beside_score + "6-3~63 62", "",
                           "Pairs r1 Ann(gbr)/Cy(fra) def Dee/Eve" + beside_score, "", "", "3 matches"}));
    EXPECT_EQ(results_report(content, ResultsStyle::ByEvent).size(), 12);

    const QString rule(40, '-');
    // Both reports below share these lines. Here the players keep their places in the draw; a star
    // marks the winner, and the words change from "bt" to "lost to" when the bottom side won.
    const QStringList day = {"",
                             "court=1,start=nb 10:00,courtname=Centre",
                             "Open singles r1 Ann Fox(1) lost to Bea Cox*     6-3~63 62 ",
                             "",
                             "court=2,",
                             "Pairs r1 Ann(gbr)/Cy(fra)* bt Dee/Eve      "};
    // Match 13 has no day and so no place in a schedule, which leaves two of the three results.
    EXPECT_EQ(without_time(results_report(content, ResultsStyle::BySchedule)),
              (QStringList{"Spring <Cup>", "results by schedule for all days", rule,
                           "results by schedule for sat12dec26"} +
               day + QStringList{rule, "", "(total matches=2)", ""}));
    EXPECT_EQ(without_time(results_of_day_report(content, "sat12dec26")),
              (QStringList{"Spring <Cup>", "results by schedule for sat12dec26"} + day +
               QStringList{"", "(total matches=2,total courts=2)", ""}));
}

TEST_F(WebsiteReports, OfferTheDaysThatHaveMatchesForThem)
{
    add_results();
    // Sunday is not offered, since its only match is unfinished; for the same reason it is the one
    // day offered for schedules and player times below.
    EXPECT_EQ(texts(results_days(db)), (QStringList{"no day", "sat12dec26+?"}));
    EXPECT_EQ(texts(schedule_days(db)), QStringList{"sun13dec26"});
    EXPECT_EQ(texts(player_times_days(db)), QStringList{"sun13dec26"});
}

TEST_F(WebsiteReports, BecomePagesWithLinksToThoseWritten)
{
    add_matches_to_play();
    add_results();
    content.schedule_days = {"sat12dec26", "sun13dec26"};
    // Asking for Sunday must give neither a page nor a link.
    content.results_days = {"", "sat12dec26", "sun13dec26"}; // no result of Sunday is left
    content.options.in_schedules.by_time = true;
    content.options.in_results.by_schedule = content.options.in_results.by_day = true;
    write_schedule_pages(content, site);
    write_player_times_page(content, site);
    write_results_pages(content, site);

    // One page is compared in full, for the frame around the text; the pages below are checked
    // only for their links or single lines.
    EXPECT_EQ(page("file_schedules.htm"),
              (QStringList{"<html>",
                           "",
                           "<head>",
                           R"(<meta http-equiv="Content-Type" content="text/html; charset=windows-1252">)",
                           "<title>schedules</title>",
                           "</head>",
                           "",
                           R"(<body vlink="#000080" link="#000080" alink="#000080">)",
                           R"(<p><font face="Verdana">)",
                           R"(<font color="#000000" size="1" face="Verdana">)",
                           "",
                           R"(<p><font face="Verdana" size="1">schedules<br>)",
                           "<br>",
                           R"(<a href="file_sbt_sat12dec26.htm">schedule_by_time_sat12dec26</a><br>)",
                           "<br>",
                           R"(<a href="file_sbt_sun13dec26.htm">schedule_by_time_sun13dec26</a><br>)",
                           "<br>",
                           "</font></p>",
                           "</body>",
                           "",
                           "</html>"}));
    EXPECT_EQ(page("file_results.htm").filter("<a "),
              (QStringList{R"(<a href="file_results_by_schedule.htm">results_by_schedule</a><br>)",
                           R"(<a href="file_results_group_by_day.htm">results_group_by_day</a><br>)"}));
    // The space in "all days" is encoded in the address but stays as it is in the label.
    EXPECT_EQ(
        page("file_results_by_schedule.htm").filter("<a "),
        (QStringList{
            R"(<a href="file_results_for_all%20days.htm">results_by_schedule_for_all days</a><br>)",
            R"(<a href="file_results_for_sat12dec26.htm">results_by_schedule_for_sat12dec26</a><br>)"}));
    EXPECT_TRUE(page("file_results_group_by_day.htm").contains("<title>results group by day</title>"));
    // The reports keep the tournament's name as typed; it is escaped when it becomes a page.
    EXPECT_TRUE(page("file_playertimes.htm").contains("Spring &lt;Cup&gt;<br>"));
    EXPECT_TRUE(page("file_sbt_sat12dec26.htm").contains("<title>Schedule by time</title>"));

    QStringList files = QDir(site.folder()).entryList({"*.htm"});
    written.sort();
    // Equal lists mean that each page in the folder was reported, once, and that none was reported
    // without being written.
    EXPECT_EQ(written, files);
}
