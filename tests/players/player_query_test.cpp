/*
 * Tests the filter text that chooses which players are listed. The fixture stores four players and
 * a team, spread over two folders and two events, and the tests run filters over them or turn a
 * filter into lines for reading. The fields, each ended by ^, are the source (1 all, 2 event, 3
 * folder), its id, male, female, reserve, non-reserve, players, teams and the order.
 */
#include "players/player_query.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct PlayerQuery : testing::Test, TestTournament {
    qint64 cup = add_event("cup"), pairs = add_event("pairs", "doubles");

    PlayerQuery()
    {
        // The players below get the pids 1 to 5 in the order they are added; tests rely on it.
        db.run("insert into folders (fid, nm) values (3, 'old'), (4, 'club')");
        add_player("Zoe", "Adams", "female", 4);
        add_player("Élodie", "Roy", "female");
        add_player("Bob", "Young", "male", 4);
        add_player("Carl", "Xu", "male", 3);
        add_team("Lions");
        db.run("update players set fid=4 where player='Lions'");
        db.run("update players set pval='' where player='Bob Young'");

        // Differs from the stored name in case and blanks, É among them, and must still find the
        // player.
        add_entry(cup, " élodie ROY ");
        add_entry(cup, "Lions");
        add_entry(cup, "Carl Xu", true);
        add_entry(pairs, "Bob Young/Élodie Roy");
        // The pair's two names are also stored apart, by which each partner is found as a player
        // of the event.
        db.run("update evententries set p1name='Bob Young', partner='Élodie Roy' where eid=?", {pairs});
    }

    QString listed(const QString &filter)
    {
        QStringList names;
        for (const Line &player : filtered_players(db, filter))
            names << player.text;
        return names.join(",");
    }
};

TEST_F(PlayerQuery, lists_who_passes_in_the_order_asked_for)
{
    // Id 0 means any folder or any event, and 9 is one that does not exist. Élodie is in both
    // events but is listed once. The team is stored as male, so it stays when the females are left
    // out of folder 4. Order 1 goes by second name, which puts the team first as it has none;
    // order 2 goes by insertion. Reserve marks choose only among entries of events, and fields
    // behind the ninth are ignored.
    const struct {
        const char *filter, *players;
    } cases[] = {
        {"", "Bob Young,Carl Xu,Élodie Roy,Lions,Zoe Adams"},
        {"0", ""},
        {"1^0^1^1^1^1^1^1^0^", "Bob Young,Carl Xu,Élodie Roy,Lions,Zoe Adams"},
        {"1^0^1^1^1^1^1^1^0^9^9^", "Bob Young,Carl Xu,Élodie Roy,Lions,Zoe Adams"},
        {"1^0^1^1^1^1^1^1^1^", "Lions,Zoe Adams,Élodie Roy,Carl Xu,Bob Young"},
        {"1^0^1^1^1^1^1^1^2^", "Zoe Adams,Élodie Roy,Bob Young,Carl Xu,Lions"},
        {"1^0^0^1^0^1^1^1^0^", "Élodie Roy,Zoe Adams"},
        {"1^0^1^1^1^1^1^0^0^", "Bob Young,Carl Xu,Élodie Roy,Zoe Adams"}, // a blank mark is a player's
        {"1^0^1^1^1^1^0^1^0^", "Lions"},
        // A pair of boxes both clear lists nobody, whatever the source.
        {"1^0^0^0^1^1^1^1^0^", ""},
        {"1^0^1^1^0^0^1^1^0^", ""},
        {"3^4^1^1^1^1^0^0^0^", ""},
        {"4^0^1^1^1^1^1^1^0^", ""},
        // Folders
        {"3^4^1^0^1^1^1^1^0^", "Bob Young,Lions"},
        {"3^0^1^1^1^1^1^1^0^", "Bob Young,Carl Xu,Lions,Zoe Adams"},
        {"3^9^1^1^1^1^1^1^0^", ""},
        // Events: 1 singles, 2 doubles
        {"2^1^1^1^1^1^1^1^0^", "Carl Xu,Élodie Roy,Lions"},
        {"2^1^1^1^1^0^1^1^0^", "Carl Xu"},
        {"2^1^1^1^0^1^1^0^0^", "Élodie Roy"},
        {"2^2^1^1^1^1^1^1^0^", "Bob Young,Élodie Roy"},
        {"2^0^1^1^1^1^1^1^0^", "Bob Young,Carl Xu,Élodie Roy,Lions"},
        {"2^9^1^1^1^1^1^1^0^", ""},
    };
    for (const auto &[filter, players] : cases)
        EXPECT_EQ(listed(filter), players) << filter;
}

TEST_F(PlayerQuery, lists_a_folder_as_its_players_were_added)
{
    EXPECT_EQ(players_of_folder(db, 4, everybody_as_inserted),
              (std::vector<Line>{{"Zoe Adams", 1}, {"Bob Young", 3}, {"Lions", 5}}));
}

TEST(PlayerFilterText, tells_the_filter)
{
    // Has a different value from its neighbour in most places, so that a mix-up of fields would
    // show.
    const QString text = "3^40000^1^0^0^1^1^0^2^";
    EXPECT_EQ(player_filter_text(parse_player_filter(text)), text);
    EXPECT_EQ(player_filter_lines(text),
              (QStringList{"folder id: 40000", "male: 1", "female: 0", "reserve: 0", "non-reserve: 1",
                           "players: 1", "teams: 0", "order by: insertion"}));
    EXPECT_EQ(player_filter_lines("").first(), "0");
    EXPECT_EQ(player_filter_lines("").last(), "order by: player");
    EXPECT_EQ(player_filter_lines("1^0^1^1^1^1^1^1^1^").first(), "all players 0");
    EXPECT_EQ(player_filter_lines("2^4^1^1^1^1^1^1^1^").first(), "event id: 4");
}

} // namespace
