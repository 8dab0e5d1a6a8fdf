#include "online/browser/browsed_entries.h"

#include "documents/document.h"
#include "interchange/entries_texts.h"
#include "online/browser/entries_sample.h"
#include "online/browser/withdrawal.h"
#include "platform/text_files.h"
#include "service/default_account.h"
#include "support/print.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct BrowsedEntries : testing::Test, TestProgram {
    const Records peeked = peeked_entries(program.peek_db);

    void SetUp() override { ASSERT_TRUE(store_browsed_entries(peeked, entries_sample.join("\r\n"))); }
    QStringList events_of(qint64 pid) const { return texts_of(events_of_browsed_player(peeked, pid)); }
    QStringList entries_of(qint64 eid) const { return texts_of(read_browsed_event(peeked, eid)->entries); }
};

} // namespace

TEST_F(BrowsedEntries, TellPlayersOfOneNameApart)
{
    EXPECT_EQ(events_of(1), QStringList("open singles"));
    EXPECT_EQ(events_of(2), QStringList("mixed doubles (with Cy Fox)"));
    EXPECT_EQ(events_of(3), QStringList({"open singles", "mixed doubles (with Ann Lee)",
                                         "mixed doubles (with preq preq)"}));
    EXPECT_EQ(entries_of(3), QStringList({"Ann Lee", "Cy Fox"}));
    EXPECT_EQ(entries_of(7), QStringList({"Ann Lee (with Cy Fox)", "Cy Fox (with preq preq)"}));
    EXPECT_EQ(players_with_message(peeked), std::vector<Line>({{"Ann Lee", 1}, {"Ann Lee", 2}}));
}

TEST_F(BrowsedEntries, ListPlayersAsFiltered)
{
    const struct {
        BrowsedPlayersFilter filter;
        std::vector<Line> players;
    } cases[] = {
        {{}, {{"Ann Lee", 1}, {"Ann Lee", 2}, {"Cy Fox", 3}}},
        {{.by_time = true}, {{"Cy Fox", 3}, {"Ann Lee", 2}, {"Ann Lee", 1}}},
        {{.male = false, .by_time = true}, {{"Ann Lee", 2}, {"Ann Lee", 1}}},
        {{.female = false}, {{"Cy Fox", 3}}},
        {{.male = false, .female = false}, {}},
    };
    for (const auto &[filter, players] : cases)
        EXPECT_EQ(browsed_players(peeked, filter), players);
}

TEST_F(BrowsedEntries, AreNoPairsWhereANameHoldsASlash)
{
    const QStringList file = {"3^open singles^n^e^12^singles^'^", entries_player(1, "Kim/2", "f"),
                              entries_player(2, "Cy Fox", "m"), "1^3^^^^\\^"};
    ASSERT_TRUE(store_browsed_entries(peeked, file.join("")));
    EXPECT_EQ(expanded_entries(peeked).mid(2), QStringList({"Kim/2", "open singles", ""}));
}

TEST_F(BrowsedEntries, KeepTheirHeadWhenAFileIsRefused)
{
    EXPECT_FALSE(store_browsed_entries(peeked, "Other^%^x^open^m^e^12^singles^'^"));
    EXPECT_EQ(read_browsed_file(peeked)->tname, "Spring Open");
    EXPECT_EQ(browsed_events(peeked).size(), 2);
}

TEST_F(BrowsedEntries, LoseAWithdrawnPlayerOnlyWhenTheServiceAgrees)
{
    const QString file = folder.filePath("entries.vm5");
    ASSERT_TRUE(listbox_to_file(entries_sample, file));
    stand_in::Service service(0, file);
    const Player ann = *read_player(peeked, 2);

    use_as_default(program, service, "refused", "/refuse");
    EXPECT_NE(withdraw_online(program, ann).refusal, "");
    EXPECT_TRUE(read_player(peeked, 2));

    use_as_default(program, service, "club");
    EXPECT_TRUE(withdraw_online(program, ann).was_entered);
    EXPECT_EQ(browsed_players(peeked, {}), std::vector<Line>({{"Ann Lee", 1}, {"Cy Fox", 3}}));
    EXPECT_EQ(entries_of(7), QStringList("Cy Fox (with preq preq)"));
    EXPECT_EQ(entries_of(3).size(), 2);
    EXPECT_FALSE(withdraw_online(program, ann).was_entered); // he did so himself
}
