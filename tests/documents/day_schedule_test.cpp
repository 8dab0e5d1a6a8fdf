/*
 * Enters matches with known fields and compares the schedule of a day with the expected text,
 * blanks included. The first test changes one match step by step and looks at its line alone, in
 * each of the three orders. The second makes whole documents and checks which matches appear, how
 * they are grouped and how they are counted.
 */
#include "documents/day_schedule.h"

#include "schedule/assistant/placed_matches.h"

namespace {

const Words tennis = sports().front().words;

struct DayScheduleTest : PlacedMatches {
    DayScheduleTest()
    {
        db.run("update tournament set tournament='Spring Cup'");
        // Court 1 has a start and a name for its heading. The row of court -1 has neither, and its
        // heading is just court=fa.
        db.run("insert into scheduledays_courts (sdate, cid, starttime, courtname) values"
               " ('sat12dec26', 1, 'nb 10:00', 'Centre'), ('sat12dec26', -1, '', '')");
    }

    void add(qint64 sid, const Place &place, const QString &match_state, Fields others = {})
    {
        const Fields event = {{"eventname", "Open singles"}, {"rname", "r1"}, {"matchnumber", 3}};
        others.insert(others.begin(), event.begin(), event.end());
        add_match(sid, "Ann Fox", "Bea Cox", place, match_state, others);
    }

    QStringList made(const ScheduleOptions &options)
    {
        // The last line tells when the document was made. It is checked by its start and taken
        // off, as it would differ from run to run.
        QStringList lines = texts(day_schedule(db, tennis, "sat12dec26", options).lines);
        EXPECT_TRUE(lines.takeLast().startsWith("created @ "));
        return lines;
    }

    QString line(ScheduleOrder order, const ShownDetails &shown)
    {
        // This asks for match 1, which has to be added before, since the result is dereferenced.
        return *day_schedule_line(db, tennis, 1, {.order = order, .shown = shown});
    }
};

} // namespace

TEST_F(DayScheduleTest, LaysALineOutForItsOrder)
{
    add(1, {"sat", 2, "10:30"}, match_live,
        {{"nbat", "nb "}, {"matchnumber_live", 3}, {"mt_country", "gbr"}, {"mtseeding", "1"}});
    db.run("update schedule set nbat='nb '");
    // What the heading of a group tells is left out of the line: by court the court is missing, by
    // time the time is. Parts that are empty leave their blanks behind, so the double blanks are
    // part of the expected text.
    EXPECT_EQ(line(ScheduleOrder::ByCourt, {.countries = true, .seeding = true}),
              "(3) Ann Fox(gbr)(1) vs Bea Cox nb 10:30 Open singles r1  ");
    EXPECT_EQ(line(ScheduleOrder::ByTime, {}), "match 3 (court 2) Ann Fox vs Bea Cox   Open singles r1 ");

    // State 2.1 adds the words (to finish). The short and the long score are joined by ~, and the
    // note follows in brackets.
    db.run("update schedule set match_state='2.1', matchscore='6-3', matchlongscore='6-3 2-2',"
           " mg_matchnote='rain'");
    EXPECT_EQ(line(ScheduleOrder::ByCourt, {.short_score = true, .long_score = true}),
              "(3) Ann Fox vs Bea Cox nb 10:30 Open singles r1  (to finish) 6-3~6-3 2-2 (rain)");

    // With matchnumber_live at 0, match 3 is told as -3. The star and bt follow from mwttt, which
    // names Ann Fox as the winner.
    db.run("update schedule set match_state='3', mwttt='Ann Fox', matchnumber_live=0, nbat='', matchtime='',"
           " mg_matchnote=''");
    EXPECT_EQ(line(ScheduleOrder::ByEvent, {.short_score = true}),
              "Open singles match -3 (court 2) Ann Fox* bt Bea Cox  r1 6-3 ");
}

TEST_F(DayScheduleTest, GroupsTheMatchesThatItShows)
{
    // The places in the filter stand for states: the second lets live matches through and the
    // third, used further down, unfinished ones.
    const StateFilters live = {.shown = {false, true}};
    // Only matches 1 to 3 pass the filter. Matches 4 and 5 are in another state, while 6 to 8 stay
    // out even of the counts, for their court -4, as a bye and for another day.
    add(1, {"sat", 1, "10:30"}, match_live);
    add(2, {"sat", 2}, match_live);
    add(3, {"sat", -1}, match_live);
    add(4, {"sat", 1, "10:30"}, match_played);
    add(5, {"sat", 3}, match_unfinished);
    add(6, {"sat", -4}, match_live);
    add(7, {"sat", 1}, match_bye);
    add(8, {"sun", 1}, match_live);
    const QString fields = "(-3) Ann Fox vs Bea Cox ";
    EXPECT_EQ(made({.admin_lines = 1, .filters = live}),
              (QStringList{"Spring Cup", "schedule (by court) for sat12dec26", "", "court=fa",
                           fields + " Open singles r1  ", "", "", "court=1,start=nb 10:00,courtname=Centre",
                           fields + "at 10:30 Open singles r1  ", "", "", "court=2,",
                           fields + " Open singles r1  ", "", "", "(total matches=3,total courts=3)", ""}));

    const DaySchedule by_time =
        day_schedule(db, tennis, "sat12dec26", {.order = ScheduleOrder::ByTime, .filters = live});
    // Lines without a match have id 0. Matches without a time come first, under time none, and
    // among them court -1 comes before court 2.
    EXPECT_EQ(ids(by_time.lines), (Sids{0, 0, 0, 0, 3, 2, 0, 0, 1, 0, 0, 0, 0}));
    EXPECT_EQ(by_time.lines[3].text, "time none");
    EXPECT_EQ(by_time.lines[7].text, "time 10:30");
    // The counts ignore the filter: 3 live, 1 unfinished and 1 played make 5, though only 3 are
    // shown.
    EXPECT_EQ(by_time.counts, (StateCounts{{0, 3, 1, 1}, 5}));

    // The first two lines, the tournament and the title, are skipped.
    EXPECT_EQ(made({.order = ScheduleOrder::ByEvent, .filters = {.shown = {false, false, true}}}).mid(2),
              (QStringList{"", "Open singles",
                           "Open singles match -3 (court 3) Ann Fox vs Bea Cox  r1  (to finish)  ", "",
                           "(total match=1)", ""}));
}
