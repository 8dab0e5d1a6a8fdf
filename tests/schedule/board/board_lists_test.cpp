/*
 * Reads the lists of the board, which are the unscheduled matches, the clipboard and the courts,
 * and checks their text, order, filters and counts. The fixture writes one full record, 1041,
 * which tests alter with change and read again through line_at. Tests about order add sparse
 * records of their own, some after clearing the table. The rest look at the details of a clicked
 * line, the events on offer, seeded matches and finding a match by its id.
 */
#include "schedule/board/board_lists.h"

#include "core/courts.h"
#include "schedule/board/find_match.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const QString day = "fri12jun09";
const StateFilters all = {.shown = {true, true, true, true}};
// Filters start out with no state shown.
const StateFilters none;

// Both sides have the same tag, Lee, so a test can tell whether the winner is recognised by tag or
// by full name.
struct BoardLists : testing::Test, TestTournament {
    BoardLists()
    {
        db.insert("schedule", {{"sid", 1041},
                               {"eid", 3},
                               {"match", 1},
                               {"rsname", "2.5"},
                               {"match_state", "2"},
                               {"eventname", "Women's singles"},
                               {"singdobs", "singles"},
                               {"mtttt", "Zir Lee"},
                               {"mtfrn", " Zir Lee "},
                               {"mttag", "Lee"},
                               {"mtseeding", "1"},
                               {"mbttt", "Bo Kim"},
                               {"mbfrn", "Bo Kim"},
                               {"mbtag", "Lee"}});
    }

    // The match number falls as the sid rises, 999 for sid 1 and 996 for sid 4, so a list in sid
    // order would fail the tests of order.
    void add_match(qint64 sid, qint64 eid, const char *state, const DayCourt &place = unscheduled_place,
                   qint64 matchnumber = 0)
    {
        db.insert("schedule", {{"sid", sid},
                               {"eid", eid},
                               {"match", 1000 - sid},
                               {"match_state", state},
                               {"scheduledate", place.day},
                               {"cid", place.cid},
                               {"matchnumber", matchnumber}});
    }

    void change(const Fields &fields) { db.update("schedule", fields, "sid=1041"); }

    // Gives none when 1041 isn't at that place, which keeps a missing line apart from an empty
    // text.
    QString line_at(const DayCourt &place)
    {
        const auto lines = lines_at(db, place, {1041});
        return lines.empty() ? "none" : lines.front().text;
    }
};

std::vector<qint64> ids(const ListedMatches &listed)
{
    std::vector<qint64> ids;
    for (const Line &line : listed.lines)
        ids.push_back(line.id);
    return ids;
}

} // namespace

TEST_F(BoardLists, AMatchIsALineOfItsColumns)
{
    // An unscheduled line has no time or day column and ends without the word singles; the same
    // match on a court gets all three.
    EXPECT_EQ(
        unscheduled_matches(db, 3, all).lines,
        (std::vector<Line>{{"3\t2.5\tZir Lee(1)\tBo Kim\t\t\t1041,Women's singles,Zir Lee,Bo Kim,", 1041}}));

    change({{"scheduledate", day}, {"cid", 2}, {"nbat", "at "}, {"matchtime", "09:30"}});
    EXPECT_EQ(court_matches(db, {day, 2}, all).lines,
              (std::vector<Line>{{"3\t2.5\tZir Lee(1)\tBo Kim\tat 09:30\t\t\tfri12jun09 "
                                  "\t1041,Women's singles,Zir Lee,Bo Kim,singles",
                                  1041}}));

    change({{"match_state", "2.1"}, {"mtar", ".."}, {"mbar", "."}, {"matchscore", "6-4"}});
    change({{"matchlongscore", "6-4 6-3"}, {"matchtime", ""}, {"nbat", ""}});
    // State 2.1 marks both names with ^, and the dots of the two sides are joined, .. and . making
    // three. The long score is added at the very end.
    EXPECT_EQ(line_at({day, 2}), "3\t2.5\tZir Lee(1)^\tBo Kim^\t\t...\t6-4\tfri12jun09 "
                                 "\t1041,Women's singles,Zir Lee,Bo Kim,singles,6-4 6-3");
}

TEST_F(BoardLists, TheWinnerIsKnownByTheFullName)
{
    // The winner's tag fits both sides, so the star can be placed by mwttt alone.
    change({{"mwttt", "Bo Kim"}, {"mwtag", "Lee"}});
    EXPECT_TRUE(line_at(unscheduled_place).startsWith("3\t2.5\tZir Lee(1)\tBo Kim*\t"));
    change({{"mwttt", "Zir Lee"}});
    EXPECT_TRUE(line_at(unscheduled_place).startsWith("3\t2.5\tZir Lee(1)*\tBo Kim\t"));
}

TEST_F(BoardLists, MatchesWithoutADayGoByEventAndMatch)
{
    db.run("delete from schedule");
    add_match(1, 2, "1");
    add_match(2, 1, "2");
    add_match(3, 1, "2.1");
    add_match(4, 1, "3");
    add_match(5, 1, "0");
    db.insert("schedule", {{"sid", 6}, {"eid", 1}, {"rname", "winner"}});
    for (const qint64 sid : {11, 12, 13})
        add_match(sid, 14 - sid, "2", clipboard_place, sid == 12 ? 7 : sid);

    // Event 1 comes first with match numbers 996, 997 and 998, which are sids 4, 3 and 2. Bye 5
    // and the winner's row 6 are left out.
    EXPECT_EQ(ids(unscheduled_matches(db, 0, all)), (std::vector<qint64>{4, 3, 2, 1}));
    EXPECT_EQ(ids(unscheduled_matches(db, 1, {.shown = {true, false, true, false}})),
              (std::vector<qint64>{3}));
    // Counts ignore the filters, so a list that shows nothing still knows its four matches.
    EXPECT_EQ(count_states(unscheduled_matches(db, 0, none).counted), (StateCounts{{1, 1, 1, 1}, 4}));
    EXPECT_TRUE(unscheduled_matches(db, 0, none).lines.empty());

    // Sids 11, 12 and 13 belong to events 3, 2 and 1, so by event they run backwards.
    EXPECT_EQ(ids(clipboard_matches(db, 0, all)), (std::vector<qint64>{13, 12, 11}));
    EXPECT_EQ(ids(clipboard_matches(db, 2, all)), (std::vector<qint64>{12}));
    // The order of adding is kept in matchnumber: 7 for match 12, then 11 and 13.
    EXPECT_EQ(ids(clipboard_as_added(db, all)), (std::vector<qint64>{12, 11, 13}));
    EXPECT_EQ(whole_clipboard(db), (std::vector<qint64>{13, 12, 11}));
}

TEST_F(BoardLists, ACourtListsItsByesOnceAFilterIsOff)
{
    const DayCourt court = {day, cid_first_available};
    const char *const states[] = {"0", "1", "2", "2.1", "3"};
    // The matchnumbers run from 9 down to 5, so the court's order is the reverse of the sids.
    // Matches 6 and 7 differ from this court by cid and by day and must stay out.
    for (int match = 1; match <= 5; ++match)
        add_match(match, 1, states[match - 1], court, 10 - match);
    add_match(6, 1, "2", {day, 1});
    add_match(7, 1, "2", {"sat13jun09", court.cid});

    EXPECT_EQ(ids(court_matches(db, court, all)), (std::vector<qint64>{5, 4, 3, 2}));
    EXPECT_EQ(ids(court_matches(db, court, {.shown = {true, true, true, false}})),
              (std::vector<qint64>{4, 3, 2, 1}));
    // A bye has no filter of its own: it is hidden while all four are on and listed as soon as one
    // is off, so with none on it stands alone. It is never part of the counts here.
    EXPECT_EQ(ids(court_matches(db, court, none)), (std::vector<qint64>{1}));
    EXPECT_EQ(count_states(court_matches(db, court, none).counted), (StateCounts{{1, 1, 1, 1}, 4}));
}

TEST_F(BoardLists, NewLinesAreMadeOfMatchesThatStandThere)
{
    add_match(5, 1, "3");
    // Sid 77 has no record and is skipped without leaving a gap.
    const auto lines = lines_at(db, unscheduled_place, {1041, 77, 5});
    ASSERT_EQ(lines.size(), 2);
    EXPECT_EQ(lines[1].id, 5);

    // Day and court must both fit: after the move 1041 is neither unscheduled nor on court 1 of
    // that day.
    change({{"scheduledate", day}, {"cid", 2}});
    EXPECT_EQ(line_at(unscheduled_place), "none");
    EXPECT_EQ(line_at({day, 1}), "none");
}

TEST_F(BoardLists, AClickedLineTellsItsDetails)
{
    const Words words = program.config.words();
    change({{"rsname", "2.4"}, {"matchnumber", 5}});
    EXPECT_EQ(listed_match_details(db, words, unscheduled_place, 1041),
              "(r2,round of 8,ds=16,quaters),mid=1041,Zir Lee vs Bo Kim");
    change({{"scheduledate", day}, {"cid", 2}});
    // Position is matchnumber_live when that is set, otherwise matchnumber with a minus: -5 for 5
    // here, and 3 once the live number is 3.
    EXPECT_EQ(listed_match_details(db, words, {day, 2}, 1041),
              "(r2,round of 8,ds=16,quaters),mid=1041,position=-5,Zir Lee vs Bo Kim");
    change({{"mbttt", ""}, {"matchnumber_live", 3}});
    EXPECT_EQ(listed_match_details(db, words, {day, 2}, 1041),
              "(r2,round of 8,ds=16,quaters),mid=1041,position=3,Zir Lee vs ");
    change({{"mtttt", ""}});
    EXPECT_EQ(listed_match_details(db, words, {day, 2}, 1041),
              "(r2,round of 8,ds=16,quaters),mid=1041,empty match");
    // The place passed in decides the form, not the record: 1041 is still on court 2, but asked
    // for on the clipboard it tells no position.
    EXPECT_EQ(listed_match_details(db, words, clipboard_place, 1041),
              "(r2,round of 8,ds=16,quaters),mid=1041,empty match ");
    EXPECT_EQ(listed_match_details(db, words, clipboard_place, 5), std::nullopt);
}

TEST_F(BoardLists, DrawnEventsAreOffered)
{
    for (const char *name : {"men", "women", "mixed"})
        add_event(name);
    // Event 2 is left undrawn and so isn't offered.
    db.run("update events set drawdone=1 where eid<>2");
    EXPECT_EQ(board_events(db), (std::vector<Line>{{"all events", 0}, {"(1) men", 1}, {"(3) mixed", 3}}));
}

TEST_F(BoardLists, SeedsAreKnownOnEitherSide)
{
    add_match(5, 1, "2");
    add_match(6, 1, "2");
    db.run("update schedule set mbseeding='wc' where sid=6");
    // Any text counts as a seeding, wc as well as 1; match 5 has none.
    EXPECT_EQ(seeded_matches(db), (QSet<qint64>{1041, 6}));
}

TEST_F(BoardLists, AMatchIsFoundByItsId)
{
    // The id is enough, with no place given, and an unknown id gives an empty result.
    change({{"scheduledate", day}, {"cid", 2}});
    const auto found = find_match(db, 1041);
    ASSERT_TRUE(found);
    EXPECT_EQ(found->place.day, day);
    EXPECT_EQ(found->place.cid, 2);
    EXPECT_EQ(found->match_state, match_live);
    EXPECT_EQ(found->eid, 3);
    EXPECT_FALSE(find_match(db, 7));
}
