/*
 * Checks which lists an event offers for picking players, whom each list names, and whom a player
 * set, a folder or a list filter leaves. The tests fill a tournament database through the
 * fixture's helpers and compare comma-joined texts, so the order of a list is tested along with
 * its content. Match rows are written straight into the schedule table instead of being drawn by
 * the program, which lets a test mix byes, qualifiers, marks and half-filled rounds as it needs
 * them.
 */
#include "events/entry_sources.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

// All six switches are on, so the traits drop nobody and players_of_set() is tested on the set
// alone.
constexpr PlayerTraits everybody{true, true, true, true, true, true, 0};

struct EntrySourcesTest : testing::Test, TestTournament {
    // A row of the draw, both sides with the marks they were drawn with.
    void add_match(qint64 eid, qint64 rid, const char *rname, const QString &top, const char *top_mark,
                   const QString &bottom, const char *bottom_mark, const QString &winner = {})
    {
        const qint64 sid = db.next_id("schedule", "sid");
        // Pads the top side to two names so that the bottom side always starts at index 2. "Ann"
        // against "bye" gives Ann, "", bye, "" and "Bob/Ann" against "bye" gives Bob, Ann, bye,
        // "". When the bottom is a pair, the last padding makes a fifth name, which is not read.
        const QStringList players = top.split('/') + (top.contains('/') ? QStringList{} : QStringList{""}) +
                                    bottom.split('/') + QStringList{""};
        // singdobs and sex are copied from the event's own row, so the event must exist: for an
        // unknown eid the select finds nothing and no match is added. The sid is bound twice, the
        // second time as the match number, which lets a test pick a row by match.
        db.run("insert into schedule (sid, eid, match, rid, rname, mtttt, mtseeding, mbttt, mbseeding, mwttt,"
               " p1, p2, p3, p4, singdobs, evtsex)"
               " select ?, eid, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, ?, singdobs, sex from events where eid=?",
               {sid, sid, rid, rname, top, top_mark, bottom, bottom_mark, winner, players[0], players[1],
                players[2], players[3], eid});
    }

    void set_draw(qint64 eid, const char *drawtype)
    {
        db.run("update events set drawdone=1, drawtype=? where eid=?", {drawtype, eid});
    }

    // What the criterion of this text lists.
    QString listed(qint64 eid, const QString &text)
    {
        const Event event = *read_event(db, eid);
        for (const EntryCriterion &criterion : entry_criteria(db, event))
            if (criterion.text == text)
                return joined(entries_of_event(db, event, criterion));
        // Keeps a criterion that is missing apart from one that lists nobody, which gives an empty
        // text.
        return "not offered";
    }

    static QString joined(const std::vector<Line> &lines)
    {
        QStringList texts;
        for (const Line &line : lines)
            texts << line.text;
        return texts.join(',');
    }

    // Reads the event anew on each call, so a set_draw() made in between is seen.
    QString criteria(qint64 eid)
    {
        QStringList texts;
        for (const EntryCriterion &criterion : entry_criteria(db, *read_event(db, eid)))
            texts << criterion.text;
        return texts.join(',');
    }
};

// Asks for the criteria before and after the draw. Fay is a reserve and stays outside it, so she
// shows which lists come from the entries and which from the matches.
TEST_F(EntrySourcesTest, OfAKnockOutEvent)
{
    const qint64 cup = add_event("cup");
    for (const char *player : {"Ann", "Bea", "Cleo", "Dora", "Eve", "Byers"})
        add_entry(cup, player);
    add_entry(cup, "Fay", true);
    EXPECT_EQ(criteria(cup), "all players entered,all reserves");

    add_match(cup, 1, "quaters", "Ann", "1", "bye", "", "Ann");
    add_match(cup, 1, "quaters", "Bea", "q", "Cleo", "wc", "Cleo");
    // No winner is given, so neither side has lost yet. "qualifier1" only holds a place: it
    // carries the mark q but must not turn up among the qualifiers.
    add_match(cup, 1, "quaters", "Dora", "ll", "qualifier1", "q");
    // Byers begins with "bye" and still has to count as a player, here as the second seed and as a
    // first-round loser.
    add_match(cup, 1, "quaters", "Eve", "", "Byers", "2", "Eve");
    add_match(cup, 2, "semis", "Ann", "1", "Cleo", "wc");
    // The top side is still open, and its empty name must not appear in the list of the semis.
    add_match(cup, 2, "semis", "", "", "Eve", "");
    set_draw(cup, "ko");

    EXPECT_EQ(criteria(cup), "all players entered,all reserves,all players in draw,all seeds,qualifiers,"
                             "wildcards,lost first round,quaters,semis");
    const struct {
        const char *criterion, *names;
    } cases[] = {
        {"all players entered", "Ann,Bea,Cleo,Dora,Eve,Byers,Fay"},
        {"all reserves", "Fay"},
        {"all players in draw", "Ann,Bea,Cleo,Dora,Eve,Byers"},
        {"all seeds", "Ann,Byers"},
        {"qualifiers", "Bea"},
        {"wildcards", "Cleo"},
        {"lost first round", "Bea,Byers"},
        {"quaters", "Ann,Bea,Cleo,Dora,Eve,Byers"},
        {"semis", "Ann,Cleo,Eve"},
    };
    for (const auto &[criterion, names] : cases)
        EXPECT_EQ(listed(cup, criterion), names) << criterion;
}

// A round robin offers none of its rounds, seeds or losers, and its players in the draw carry
// their points in brackets.
TEST_F(EntrySourcesTest, OfARoundRobin)
{
    const qint64 group = add_event("group");
    add_entry(group, "Ann Lee");
    add_match(group, 1, "match 1/3", "Ann Lee", "", "Bob Ray", "");
    add_match(group, 2, "match 2/3", "Ann Lee", "", "Lions (2)", "");
    add_match(group, 3, "match 3/3", "Bob Ray", "", "Lions (2)", "");
    db.run("update schedule set points1=1.5, points2=1.5");
    // Only Ann's match against the Lions changes. Her sum is 1.5 + 3 = 4.5, while Bob and the
    // Lions have 1.5 + 1.5 = 3 each. The Lions' own "(2)" belongs to the name, and the points
    // follow it.
    db.run("update schedule set points1=3 where match=2");
    set_draw(group, "rr");

    EXPECT_EQ(criteria(group), "all players entered,all reserves,all players in draw");
    EXPECT_EQ(listed(group, "all players in draw"), "Ann Lee(4.5),Bob Ray(3),Lions (2)(3)");
    EXPECT_EQ(listed(group, "all players entered"), "Ann Lee");
}

// The draws hold "ANN" in the singles, Bob and Ann in the doubles, Carl and Bob in the mixed.
// Upper case must still find Ann, and Eve counts as undrawn because an entry alone is no place in
// a draw.
TEST_F(EntrySourcesTest, PlayersByTheDrawsTheyPlayIn)
{
    for (const char *player : {"Ann", "Bob", "Carl", "Dan", "Eve"})
        add_player(player, "");
    const qint64 singles = add_event("singles");
    const qint64 doubles = add_event("doubles", "doubles");
    const qint64 mixed = add_event("mixed", "doubles", "mixed");
    add_entry(mixed, "Eve"); // entered, not drawn
    add_match(singles, 1, "final", "ANN", "", "", "");
    add_match(doubles, 1, "final", "Bob/Ann", "", "bye", "");
    add_match(mixed, 1, "final", "Carl/Bob", "", "wildcard", "");

    // Entry number n is what set n must give. Set 4, for example, leaves Carl, Dan and Eve, who
    // are not in the doubles draw, and set 10 gives Bob and Carl, the mixed pair.
    const char *const players[] = {"Ann,Bob,Carl,Dan,Eve", "Dan,Eve",     "Bob,Carl,Dan,Eve", "Dan,Eve",
                                   "Carl,Dan,Eve",         "Ann,Dan,Eve", "Ann,Bob,Carl",     "Ann",
                                   "Ann,Bob,Carl",         "Ann,Bob",     "Bob,Carl"};
    // Must stop the test on failure, because the loop below uses the set number as an index into
    // players.
    ASSERT_EQ(player_set_names().size(), std::size(players));
    for (int set = 0; set < player_set_names().size(); ++set)
        EXPECT_EQ(joined(players_of_set(db, set, everybody)), players[set]) << set;
}

TEST_F(EntrySourcesTest, TheListFilterNarrowsPlayerLists)
{
    db.run("insert into folders (fid, nm) values (3, 'club')");
    add_player("Zoe", "Adams", "female", 3);
    add_player("Bob", "Young", "male", 3);
    add_player("Carl", "Xu", "male", 3);
    add_player("Dan", "Roy");
    add_team("Lions");

    // The last number of a filter picks the order: 0 sorts by full name, 1 by surname, and 2 keeps
    // the order in which the players were added. With the third and fourth both 0 nobody is left,
    // and neither does the text "0" let anyone through.
    const struct {
        const char *filter, *of_all, *of_folder;
    } cases[] = {
        {"1^1^1^1^1^1^0^", "Bob Young,Carl Xu,Dan Roy,Lions,Zoe Adams", "Bob Young,Carl Xu,Zoe Adams"},
        {"1^1^1^1^1^1^2^", "Zoe Adams,Bob Young,Carl Xu,Dan Roy,Lions", "Zoe Adams,Bob Young,Carl Xu"},
        {"1^0^1^0^1^0^1^", "Dan Roy,Carl Xu,Bob Young", "Carl Xu,Bob Young"}, // players are no reserves
        {"1^1^0^1^0^1^0^", "Lions", ""},
        {"1^1^0^0^1^1^0^", "", ""},
        {"0", "", ""},
    };
    for (const auto &[filter, of_all, of_folder] : cases) {
        const PlayerTraits traits = parse_player_traits(QString(filter));
        EXPECT_EQ(joined(players_of_set(db, 0, traits)), of_all) << filter;
        EXPECT_EQ(joined(players_of_folder(db, 3, traits)), of_folder) << filter;
    }
}

TEST(EntrySourcesText, PairsAreSplitIntoTheirPlayers)
{
    // Spaces around a name go, and so does the missing half of "Al/", but a lone "/" is kept as it
    // is.
    EXPECT_EQ(split_pairs({"Zir Lee/Bob Ray", "Carl Dunn", "Dee Fox/ Eve Gray", "Al/", "/"}),
              (QStringList{"Zir Lee", "Bob Ray", "Carl Dunn", "Dee Fox", "Eve Gray", "Al", "/"}));
}

} // namespace
