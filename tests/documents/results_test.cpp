/*
 * Checks the results documents in their different styles, the remark about undecided group
 * matches, the days offered for choosing and the results of one player. All of them read the same
 * six matches from the fixture, five played and one live, and single tests change or add rows. The
 * expected lists differ mainly in which matches a style or a choice of days lets in, so a change
 * to the fixture's matches reaches nearly all the numbers below.
 */
#include "documents/results.h"

#include "documents/offered_days.h"
#include "documents/player_results.h"
#include "draw/match_rows.h"
#include "schedule/assistant/placed_matches.h"

namespace {

const Words tennis = sports().front().words;

struct Results : PlacedMatches {
    Results()
    {
        db.run("update tournament set tournament='Spring Cup'");
        add(1, "Open", "A", "B", {"sat", 1});
        // Court -4 is the clipboard of the day: the match counts as one of Saturday's results, but
        // the document by schedule leaves it out.
        add(2, "Open", "C", "D", {"sat", -4});
        add(3, "Pairs", "A/E", "B/C", {"sat", 2});
        add(4, "Pairs", "F/G", "a/D", {"sun", 1});
        // Without a place the match has no day and is listed as unscheduled.
        add(5, "Open", "A", "C", {});
        // A live match, so the totals below stop at 5.
        add_match(6, "B", "D", {"sun", 1}, match_live);
    }

    // The top side wins.
    void add(qint64 sid, const QString &event, const QString &top, const QString &bottom, const Place &place)
    {
        // Sid 5 becomes the final in round 2, the others are first round. Repeating the top name
        // in mwttt is what makes that side the winner.
        add_match(sid, top, bottom, place, match_played,
                  {{"eid", event == "Open" ? 1 : 2},
                   {"eventname", event},
                   {"singdobs", event == "Open" ? "singles" : "doubles"},
                   {"rid", sid == 5 ? 2 : 1},
                   {"rname", sid == 5 ? "final" : "r1"},
                   {"mwttt", top}});
    }

    // Takes off the last line, whose time changes with each run, and trims the blanks that pad the
    // others.
    QStringList made(ResultsStyle style, const QStringList &days)
    {
        QStringList lines = texts(results(db, tennis, style, days, {}));
        EXPECT_TRUE(lines.takeLast().startsWith("created @ "));
        for (QString &line : lines)
            line = line.trimmed();
        return lines;
    }
};

} // namespace

TEST_F(Results, AreGroupedByEventDayOrRound)
{
    // Here an empty list of days means all matches, and the "days:" line stays bare.
    EXPECT_EQ(made(ResultsStyle::ByEvent, {}),
              (QStringList{"Spring Cup", "", "results by event", "days:", "", "Open r1 A def B",
                           "Open r1 C def D", "Open final A def C", "", "Pairs r1 A/E def B/C",
                           "Pairs r1 F/G def a/D", "", "5 matches"}));
    // An empty string among the days stands for matches without a day. mid(3) skips the
    // tournament, a blank line and the heading.
    EXPECT_EQ(
        made(ResultsStyle::ByDay, {"", "sat12dec26", "sun13dec26"}).mid(3),
        (QStringList{"days:unscheduled,sat12dec26,sun13dec26", "", "", "unscheduled", "Open final A def C",
                     "", "sat12dec26", "Open r1 A def B", "Open r1 C def D", "", "Pairs r1 A/E def B/C", "",
                     "sun13dec26", "Pairs r1 F/G def a/D", "", "5 matches"}));
    EXPECT_EQ(made(ResultsStyle::ByRound, {""}).mid(2),
              (QStringList{"results by round", "days:unscheduled", "", "Open final A def C", "", "1 match"}));
}

TEST_F(Results, KeepTheOrderOfAScoreBehindNamesThatRunToTheLeft)
{
    // The bottom name is Hebrew and runs from right to left. Without a left-to-right mark (U+200E)
    // before it, the score could be displayed with its sets in the wrong order.
    db.run("update schedule set mtttt='A', mbttt='\u05d3\u05df', matchscore='6-4 7-5' where sid=1");
    const QStringList lines = texts(results(db, tennis, ResultsStyle::ByEvent, {}, {.short_score = true}));
    EXPECT_TRUE(lines[5].endsWith(" \u200e6-4 7-5"));
    EXPECT_FALSE(lines[6].contains(QChar(0x200E)));
    db.run("update schedule set matchscore='' where sid=1");
    EXPECT_FALSE(texts(results(db, tennis, ResultsStyle::ByEvent, {}, {.short_score = true}))[5].contains(
        QChar(0x200E)));
}

TEST_F(Results, SayHowManyGroupMatchesNobodyHasWon)
{
    // Turns the live match of Sunday into a group match that has points but no winner.
    db.run("update schedule set drawtype='rr', points1=2, points2=1 where sid=6");
    const auto said = [this](const Conditions &matches) {
        Document lines;
        add_undecided(lines, db, tennis, matches);
        return texts(lines).join("|");
    };
    using enum ResultsStyle;
    EXPECT_EQ(said(matches_of_results(ByEvent, {})), "1 match has points but no winner");
    EXPECT_EQ(said(matches_of_results(BySchedule, {"", "sat12dec26"})), "");
    add_match(7, "B", "E", {}, match_live, {{"drawtype", "rr"}, {"points2", 1}});
    add_match(8, "B", "F", {}, match_unfinished, {{"drawtype", "rr"}, {"points2", 1}});
    // Matches 6 and 7 are counted: one is on Sunday, the other has no day. Match 8 has points too
    // but is unfinished, so it is left out.
    EXPECT_EQ(said(matches_of_results(ByDay, {"", "sun13dec26"})), "2 matches have points but no winner");
    // By schedule, matches without a day do not count even if "" is among the days, which leaves
    // match 6.
    EXPECT_EQ(said(matches_of_results(BySchedule, {"", "sun13dec26"})), "1 match has points but no winner");
    EXPECT_EQ(said(has_player("e")), "1 match has points but no winner");
}

TEST_F(Results, FollowTheOrderOfPlay)
{
    const QString rule(40, '-');
    // Unscheduled matches and the clipboard are passed over, and Monday, having no matches, gets
    // no section. That leaves matches 1 and 3, the total of 2.
    EXPECT_EQ(made(ResultsStyle::BySchedule, {"", "sat12dec26", "mon14dec26"}),
              (QStringList{"Spring Cup", "results (by schedule)", "", rule,
                           "results by schedule for sat12dec26", "", "court=1,", "Open r1 A* bt B", "",
                           "court=2,", "Pairs r1 A/E* bt B/C", rule, "", "(total matches=2)", ""}));
}

TEST_F(Results, OfferDaysByTheirMatchesNotByTheirMarks)
{
    add_days();
    EXPECT_EQ(days_with_results(db),
              (std::vector<Line>{{"no day", 0}, {"sat12dec26+?", 1}, {"sun13dec26", 2}}));
    // State 3 is the played one. Only the live match of Sunday is left, which gives a day for
    // player times but none for results.
    db.run("delete from schedule where match_state='3'");
    EXPECT_EQ(days_with_results(db), (std::vector<Line>{}));
    EXPECT_EQ(days_with_player_times(db), (std::vector<Line>{{"sun13dec26", 2}}));
    add_match(7, "B", "E", {}, match_live, {{"drawtype", "rr"}, {"points2", 1}}); // nobody clicked a winner
    // Points in a group match are enough for a day to be offered, here the entry for no day with
    // id 0.
    EXPECT_EQ(days_with_results(db), (std::vector<Line>{{"no day", 0}}));
}

TEST_F(Results, OfOnePlayerNameHimFirst)
{
    // The blank behind the name does not keep his matches from being found, though the heading
    // repeats it. "a/D" counts as his as well, which makes 4: two singles, then two doubles.
    Document lines = player_results(db, tennis, "A ", {});
    EXPECT_TRUE(lines.back().text.startsWith("created @ "));
    lines.pop_back();
    EXPECT_EQ(texts(lines),
              (QStringList{"Spring Cup", "", "results for A ", "", "singles", "Open r1 A def B   ",
                           "Open final A def C   ", "", "doubles", "Pairs r1 A/E def B/C   ",
                           "Pairs r1 a/D lost to F/G   ", "", "", "4 matches"}));
}
