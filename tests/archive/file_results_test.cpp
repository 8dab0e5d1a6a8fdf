/*
 * Puts questions to an opened results file and compares the whole lists that come back, so
 * wording, order and spacing all count. Each test joins records into one text, writes it to a
 * single path and opens it, which fills the database that `opened` reads. The same Records object
 * serves for each file a test opens, so an answer belongs to the file opened last.
 */
#include "archive/file_results.h"

#include "archive/player_index.h"
#include "archive/stored_results.h"
#include "platform/text_files.h"
#include "support/tournament.h"
#include "vm4_texts.h"

#include <gtest/gtest.h>

namespace {

struct FileResults : testing::Test, TestProgram {
    Records opened = opened_file(program.peek_db);
    QString file = folder.filePath("t.vm4");

    void open(const QString &text)
    {
        write_text(file, text);
        // When this fails it leaves only the helper; the calling test runs on.
        ASSERT_TRUE(open_results_file(opened.db, file, "t.vm4"));
    }
};

} // namespace

TEST_F(FileResults, TellsOfAPlayerAndOfEvents)
{
    open(mixed_event + "2^Open^singles^f^ko^4^0^^¿^" + mixed_match +
         singles_match({.sid = 2, .top = "Zir Lee", .bottom = "bye", .winner = "Zir Lee", .score = ""}) +
         singles_match({.sid = 3, .rid = 2, .top = "ann fox", .bottom = "Zir Lee", .winner = "ann fox"}) +
         singles_match({.sid = 4, .rid = 2, .top = "Eve", .bottom = "Zir Lee", .winner = ""}));

    const QString seen_by_bo =
        "Mixed final Ann Fox(gbr)/Bo Kim(usa)(2) lost to Zir Lee(usa)/Cy Day(gbr)   6-3";
    EXPECT_EQ(results_of_player(opened, "Bo Kim"),
              QStringList({"results for Bo Kim", "", "doubles", seen_by_bo}));
    // The singles spell the name ann fox, so players are matched without regard to case, while
    // each line keeps the spelling of its record.
    EXPECT_EQ(results_of_player(opened, "Ann Fox"),
              QStringList({"results for Ann Fox", "", "singles", "Open r2 ann fox def Zir Lee   6-1", "",
                           "doubles", seen_by_bo}));
    // Of the singles, sid 2 was won against a bye and sid 4 has no winner, so only sid 3 is told.
    EXPECT_EQ(results_of_events(opened),
              QStringList({"Mixed,doubles final Zir Lee(usa)/Cy Day(gbr) def Ann Fox(gbr)/Bo Kim(usa)(2) 6-3",
                           "", "Open,singles r2 ann fox def Zir Lee 6-1"}));
    EXPECT_EQ(results_of_events(opened, 2), QStringList("Open,singles r2 ann fox def Zir Lee 6-1"));

    EXPECT_EQ(events_of_file(opened), (std::vector<Line>{{"Mixed", 1}, {"Open", 2}}));
    EXPECT_EQ(events_of_player(opened, "Cy Day"), (std::vector<Line>{{"Mixed", 1}}));
    // Ann fox and Eve stand only in round 2, so entrants are gathered from later rounds too. The
    // bye is dropped, and Zir Lee, in three matches, is listed once.
    EXPECT_EQ(entrants_of_event(opened, 2),
              QStringList({"entries for Open", "", "ann fox", "Eve", "Zir Lee"}));
    EXPECT_TRUE(has_incomplete_draw(opened));

    // Writing over t.vm4 itself does no harm to the answers, as the records are already in the
    // database. The bye of sid 2 is kept here, unlike in the event results.
    ASSERT_TRUE(write_formatted_results(opened, file));
    EXPECT_EQ(*read_text(file), "Mixed,doubles,final,Ann Fox/Bo Kim,Zir Lee/Cy Day,Zir Lee/Cy Day,6-3,\r\n"
                                "Open,singles,r1,Zir Lee,bye,Zir Lee,,\r\n"
                                "Open,singles,r2,ann fox,Zir Lee,ann fox,6-1,\r\n");

    // A match without a winner makes a draw incomplete, as sid 4 did above, but not when both
    // sides are byes.
    open(singles_match({.top = "bye", .bottom = "bye", .winner = ""}));
    EXPECT_FALSE(has_incomplete_draw(opened));
}

TEST_F(FileResults, IndexesWhoeverPlays)
{
    open(mixed_match + singles_match({.top = "ANN FOX", .bottom = "bye", .winner = ""}) +
         singles_match({.top = "byeong-ho kim", .bottom = "wildcard 2", .winner = ""}) +
         singles_match({.rid = 2, .top = "Late", .bottom = "Later", .winner = ""}) +
         singles_match({.rid = 3, .top = "Three", .bottom = "Bo Kim", .winner = "", .drawtype = "rr"}));
    // Bo Kim comes twice because a name is listed once for each sex: m in the mixed match, f in
    // the singles. Late and Later are passed over, being in round 2 of a knockout, while round 3
    // of the rr draw counts. A name that merely begins with bye is still a player.
    EXPECT_EQ(indexed_players(opened),
              QStringList({"Ann Fox", "Bo Kim", "Bo Kim", "byeong-ho kim", "Cy Day", "Three", "Zir Lee"}));
    EXPECT_EQ(indexed_players(opened, "male"), QStringList({"Bo Kim", "Cy Day"}));
}
