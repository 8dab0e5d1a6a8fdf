/*
 * Checks that optional details of players appear only when asked for, and that the country codes
 * can be listed.
 */
#include "documents/reference_lists.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

TEST(ReferenceLists, ListPlayersWithWhatIsAskedFor)
{
    TestTournament open;
    open.add_player("Ann", "Fox", "female");
    EXPECT_EQ(player_list(open.db, {}), (Document{{"players "}, {""}, {"Ann Fox,female"}}));
    // Details that were never filled in still keep their commas.
    EXPECT_EQ(player_list(open.db, {true, true, true}),
              (Document{{"players rating,ranking,from"}, {""}, {"Ann Fox,female(,,)"}}));
    EXPECT_EQ(country_code_list(open.program.init_db)[2].text, "afg=afghanistan");
}
