// Whoever reads the matches of a group has to tell the same of each.
#include "archive/file_results.h"
#include "archive/stored_results.h"
#include "documents/player_results.h"
#include "draw/results/match_result.h"
#include "interchange/results_template.h"
#include "schedule/assistant/day_chart.h"
#include "schedule/assistant/time_conflicts.h"
#include "schedule/times_and_marks.h"
#include "support/drawn_events.h"
#include "website/reports.h"

#include <gtest/gtest.h>

namespace {

// Tells when the match is marked as unfinished: not at all, before its result is stored, or after
// it. LiveAgain is marked after the result too and then set back to live.
enum class Marked { Never, Before, Unfinished, LiveAgain };

// A result with the three ways to tell it: line as told to everybody, the other two from the side
// of one player, who is then named first.
struct Case {
    Scoring scoring;
    MatchResult result;
    Marked marked;
    QString line, seen_by_p1, seen_by_p2; // empty while the match is to be played
};

const QString day = "sat12dec26";

// P1 plays P2 at 10:00, and P3 half an hour later.
struct GroupResults : testing::Test, DrawnEvents {
    SiteContent content{db, program.config.words()};
    // The written results are read back in a database of their own, apart from the tournament in
    // db.
    Records file = opened_file(program.peek_db);

    // Draws a group of three, stores the result of P1 against P2 with the marks of the case, and
    // returns the id of that match. It is the smallest sid, which relies on the earlier draws
    // being deleted.
    qint64 play(const Case &test)
    {
        RoundRobin draw(players(3), test.scoring);
        save("Cup", draw, static_cast<int>(test.scoring));
        // The time is stored both as text and in minutes from midnight: 600 is 10:00 and 630 is
        // 10:30. The third match of the group gets no day.
        db.run("update schedule set scheduledate=?, day_idx=1, cid=match, matchnumber=1, nbat='at ',"
               " matchtime=iif(match=1, '10:00', '10:30'), matchtime_int=iif(match=1, 600, 630)"
               " where match<3",
               {day});
        const qint64 sid = db.number("select min(sid) from schedule");
        // The order of marking and storing is what the cases are about: a mark set before the
        // result is overtaken by it, while one set afterwards keeps the match open.
        if (test.marked == Marked::Before)
            mark_live_unf(program, {sid});
        EXPECT_TRUE(store_result(program, sid, test.result));
        if (test.marked == Marked::Unfinished || test.marked == Marked::LiveAgain)
            mark_live_unf(program, {sid});
        // The match has just been marked as unfinished above; this takes the mark back, and the
        // stored draw counts again.
        if (test.marked == Marked::LiveAgain)
            mark_unf_live(program, {sid});
        return sid;
    }

    // Of the lines about P1 and P2 the one that tells of their match, if any does.
    static QString told(const QStringList &lines)
    {
        // Both names are needed, since P1 and P2 each play P3 as well. Runs of blanks and the
        // country are removed, so one expected text fits reports with different spacing. An empty
        // answer means that the match is not told.
        for (const QString &line : lines)
            if (line.startsWith("Cup") && line.contains("P1") && line.contains("P2"))
                return line.simplified().remove("(ger)");
        return {};
    }
    QString told_of(const QString &player)
    {
        return told(texts_of(player_results(db, content.words, player, {.short_score = true})));
    }

    // Goes through a real file, so that both the writer and the reader are tested. It has to be
    // called again after a change in db, as the file holds the state at the time of writing.
    void open_results()
    {
        const QString written = folder.filePath("t.vm4");
        ASSERT_TRUE(write_vm4_file(db, written));
        ASSERT_TRUE(open_results_file(file.db, written, "t.vm4"));
    }
};

} // namespace

TEST_F(GroupResults, AreTheSameForWhoeverReadsThem)
{
    using enum Scoring;
    using enum Marked;
    const auto top = Half::Top, bottom = Half::Bottom;
    // Without a winner a match is over only if it is a draw: equal points above 0, and not marked
    // as unfinished. So 0/0 and 2/1 leave it open, while 1/1 ends it. With PointsAlone the score
    // is turned to the player named first, so 1/3 is told as P2 def P1 3/1 and .5/0.5 becomes
    // 0.5/.5 for P2. With PointsAndScores it stays as entered: P2 def P1 0/3.
    const Case cases[] = {
        {PointsAlone, {{}, "0/0", "", 0, 0}, Never, "", "", ""},
        {PointsAlone, {{}, "2/1", "", 2, 1}, Never, "", "", ""},
        {PointsAlone, {{}, "1/1", "", 1, 1}, Unfinished, "", "", ""},
        {PointsAlone,
         {{}, "1/1", "", 1, 1},
         Never,
         "P1 drew with P2 1/1",
         "P1 drew with P2 1/1",
         "P2 drew with P1 1/1"},
        {PointsAlone,
         {{}, "1/1", "", 1, 1},
         Before,
         "P1 drew with P2 1/1",
         "P1 drew with P2 1/1",
         "P2 drew with P1 1/1"},
        {PointsAlone,
         {{}, ".5/0.5", "", .5, .5},
         LiveAgain,
         "P1 drew with P2 .5/0.5",
         "P1 drew with P2 .5/0.5",
         "P2 drew with P1 0.5/.5"},
        {PointsAlone, {top, "3/1", "", 3, 1}, Never, "P1 def P2 3/1", "P1 def P2 3/1", "P2 lost to P1 1/3"},
        {PointsAlone,
         {bottom, "1/3", "", 1, 3},
         Never,
         "P2 def P1 3/1",
         "P1 lost to P2 1/3",
         "P2 def P1 3/1"},
        {WinIsPoint, {{}, "", "", 0, 0}, Never, "", "", ""},
        {WinIsPoint, {{}, "6-3", "", 0, 0}, Unfinished, "", "", ""},
        {WinIsPoint, {bottom, "w/o", "", 0, 1}, Never, "P2 def P1 w/o", "P1 lost to P2 w/o", "P2 def P1 w/o"},
        {PointsAndScores, {{}, "", "", 0, 0}, Never, "", "", ""},
        {PointsAndScores, {{}, "2-2", "", 1, 1}, Unfinished, "", "", ""},
        {PointsAndScores,
         {{}, "2-2", "", 1, 1},
         Never,
         "P1 drew with P2 2-2",
         "P1 drew with P2 2-2",
         "P2 drew with P1 2-2"},
        {PointsAndScores,
         {bottom, "0/3", "", 0, 3},
         Never,
         "P2 def P1 0/3",
         "P1 lost to P2 0/3",
         "P2 def P1 0/3"},
        {PointsAndScores,
         {bottom, "2/4", "", 0, 3},
         Never,
         "P2 def P1 2/4",
         "P1 lost to P2 2/4",
         "P2 def P1 2/4"},
    };
    content.results_days = content.player_times_days = {day};
    content.options.in_player_times.time = TimeFilter::Either;
    content.options.in_results.shown.short_score = true;
    for (const Case &test : cases) {
        SCOPED_TRACE(testing::Message()
                     << static_cast<int>(test.scoring) << ' ' << test.result.score.toStdString() << ' '
                     << static_cast<int>(test.marked));
        // Each case starts without draws, so that no line about an earlier match can be taken for
        // this one.
        delete_all_draws(db);
        const qint64 sid = play(test);
        const bool is_over = !test.line.isEmpty();
        // For an open match this gives an empty text, just as told does when it finds no line, so
        // one comparison serves both outcomes.
        const auto behind = [&](const QString &start, const QString &line) {
            return is_over ? start + line : QString();
        };

        EXPECT_EQ(told(results_report(content, ResultsStyle::ByEvent)), behind("Cup match 1/3 ", test.line));
        // These two lay out their lines differently, so only two things are compared: whether they
        // tell the match as over, and whether they call it a draw. The chart writes v between the
        // names of a match still to be played.
        const QString on_court = told(results_report(content, ResultsStyle::BySchedule));
        const QString in_chart = make_day_chart(db, day, 0, {.shown = {true, true, true, true}}).boxes[0].tip;
        EXPECT_EQ(on_court.isEmpty(), !is_over);
        EXPECT_EQ(in_chart.contains(" v "), !is_over);
        for (const QString &line : {on_court, in_chart})
            EXPECT_EQ(line.contains(" drew with "), test.line.contains(" drew with "));
        EXPECT_EQ(told_of("P1"), behind("Cup match 1/3 ", test.seen_by_p1));
        EXPECT_EQ(told_of("P2"), behind("Cup match 1/3 ", test.seen_by_p2));

        // From here on the readers are those that look ahead: they list the match only while it is
        // open, so their answers must be empty once it is over.
        EXPECT_EQ(told(schedule_report(content, ScheduleOrder::ByEvent, day)).isEmpty(), is_over);
        // P2 has no other match with a day, so one that is over leaves no line for P2.
        EXPECT_EQ(player_times_report(content).filter("P2 Cup").isEmpty(), is_over);
        EXPECT_EQ(db.number("select matchnumber_live from schedule where sid=?", {sid}), is_over ? 0 : 1);
        // P1 plays at 10:00 and again at 10:30, which is less than 60 minutes apart. The conflict
        // vanishes once the first match is over.
        EXPECT_EQ(find_time_conflicts(db, {day}, 60).of_players.empty(), is_over);

        const MatchResult &stored = test.result;
        // Builds a line of the template that names another winner: 2 if P1 won, otherwise 1, also
        // after a draw. Reading it back would overwrite a result only if the match is over, so a
        // score stored with an open match does not count as a change.
        const QString other_winner = QString("%1,P1,P2,%2,%3,,%4,%5,")
                                         .arg(sid)
                                         .arg(stored.winner == top ? 2 : 1)
                                         .arg(stored.score)
                                         .arg(stored.points1)
                                         .arg(stored.points2);
        EXPECT_EQ(results_template(db, false).filter(",P1,P2,").isEmpty(), is_over);
        EXPECT_EQ(find_overwriting_lines(db, {other_winner}, program.config.words()).changed,
                  is_over ? 1 : 0);

        open_results();
        EXPECT_EQ(told(results_of_events(file)), behind("Cup,singles match 1/3 ", test.line));
        EXPECT_EQ(told(results_of_player(file, "P2")), behind("Cup match 1/3 ", test.seen_by_p2));
        // The other two matches have no result and would make the draw incomplete in every case.
        // Once they are deleted, the answer depends on this match alone.
        db.run("delete from schedule where sid<>?", {sid});
        open_results();
        EXPECT_EQ(has_incomplete_draw(file), !is_over);
    }
}
