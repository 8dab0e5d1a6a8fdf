/*
 * Counts live, played and unfinished matches per player, then sorts the counts and turns them into
 * lines whose name can be read back.
 */
#include "schedule/assistant/player_counts.h"

#include "placed_matches.h"

TEST_F(PlacedMatches, AreCountedForEachPlayer)
{
    add_match(1, "Ann Lee", "Byers", {}, match_live);
    add_match(2, "ann LEE /Cy", "Byers/Di", {}, match_played);
    add_match(3, "Ann Lee", "Qualifier 3", {}, match_unfinished);
    add_match(4, "Ann Lee", "Wildcard2", {}, match_live);
    add_match(5, "Ed", "", {}, match_open);
    add_match(6, "Ed", "bye", {}, match_bye);

    std::vector<PlayerCount> players = count_players(db);
    const auto lines = [&](PlayerOrder order, bool descending) {
        order_players(players, order, descending);
        QStringList all;
        for (const PlayerCount &player : players)
            all << player_line(player);
        return all;
    };
    // Spellings of Ann Lee are joined and partners counted singly. Qualifier 3 and Wildcard2 are
    // no players, though Ann's matches against them count; Byers isn't taken for a bye. Ed has no
    // opponent and so no line.
    EXPECT_EQ(lines(PlayerOrder::Name, false),
              (QStringList{"2\t1\t1\tAnn Lee", "1\t1\t0\tByers", "0\t1\t0\tCy", "0\t1\t0\tDi"}));
    EXPECT_EQ(lines(PlayerOrder::Live, false).last(), "2\t1\t1\tAnn Lee");
    EXPECT_EQ(lines(PlayerOrder::Unfinished, true).first(), "2\t1\t1\tAnn Lee");
    EXPECT_EQ(player_of_line("2\t1\t1\tAnn Lee"), "Ann Lee");
}
