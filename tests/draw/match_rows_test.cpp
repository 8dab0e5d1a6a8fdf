/*
 * Checks on real tables which half of a match won and which matches a player is in. The first test
 * makes up its rows with a bare select, the second runs the conditions over three inserted matches
 * in each kind of schedule table. Names are equal regardless of outer blanks and letter case.
 */
#include "draw/match_rows.h"

#include "core/records.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct MatchRowsTest : testing::Test, TestTournament {};

TEST_F(MatchRowsTest, wins_by_the_same_full_name)
{
    const struct {
        const char *winner;
        std::optional<Half> half;
    } cases[] = {{"ann LEE ", Half::Top}, {"Bo Ray", Half::Bottom}, {"", {}}, {"Cat Moss", {}}};
    for (const auto &[winner, half] : cases)
        EXPECT_EQ(*db.row("select 'Ann Lee' as mtttt, ' bo ray' as mbttt, ? as mwttt", {winner}, winner_half),
                  half)
            << winner;
    // Blank names are equal once trimmed, yet an unnamed winner must not give the match to either
    // half.
    EXPECT_FALSE(*db.row("select '' as mtttt, '' as mbttt, ' ' as mwttt", {}, winner_half));
}

TEST_F(MatchRowsTest, finds_a_players_matches_in_any_match_table)
{
    for (const QString prefix : {"", "vm4_single_", "vm4_multiple_"}) {
        const Records records(prefix.isEmpty() ? db : program.peek_db, prefix);
        // Joann Lee in match 2 contains "ann" but is not Ann Lee, so the exact search gives 13 and
        // the search for a part 123.
        records.db.run("insert into " + records.table("schedule") +
                       " (sid, eid, p1, p2, p3, p4) values (1, 7, 'Élodie Roy', 'Ann Lee', 'X', 'Y'),"
                       " (2, 7, 'Ann', '', 'Joann Lee', ''), (3, 8, ' ann lee ', '', 'O''Neil', '')");
        const auto found = [&](Conditions conditions) {
            QString sids;
            records.db.each("select sid from " + records.table("schedule") + " where " + conditions.all() +
                                " order by sid",
                            conditions.values, [&](const Row &match) { sids += match.text("sid"); });
            return sids;
        };
        EXPECT_EQ(found(has_player("Ann Lee")), "13");
        EXPECT_EQ(found(has_player("ann", NameSearch::Contains)), "123");
        EXPECT_EQ(found(has_player("ÉLODIE ROY")), "1");
        EXPECT_EQ(found(has_player("o'neil")), "3");

        Conditions of_event = has_player("ann lee");
        const Conditions event = records.of_event(7);
        // Condition and values go in together, as the values fill the placeholders in order. Match
        // 3 has Ann Lee too, but in event 8.
        of_event.add(event.all(), event.values);
        EXPECT_EQ(found(of_event), "1");
    }
}

} // namespace
