/*
 * Loads one schedule row at a time and checks what the window for results learns from it: the text
 * of details, the stored winner and who may win at all. The fixture rewrites the same match for
 * each load, so a test names just the fields that matter to it.
 */
#include "draw/results/loaded_match.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct LoadedMatches : testing::Test, TestTournament {
    // Deletes first, as match 57 is inserted anew on every call and fields of the load before must
    // not linger. The update then lays the given fields over the defaults, so drawtype "rr"
    // replaces "ko".
    LoadedMatch load(const Fields &fields)
    {
        db.run("delete from schedule");
        db.insert("schedule", {{"sid", 57}, {"eid", 3}, {"drawtype", "ko"}, {"rname", "semis"}});
        db.update("schedule", fields, "sid=57");
        return *load_match(db, 57, program.config.words());
    }
};

TEST_F(LoadedMatches, AreDescribed)
{
    db.insert("events", {{"eid", 3}, {"drawtype", "rr"}, {"pts", 2}});
    EXPECT_EQ(load({{"scheduledate", "fri05oct07"},
                    {"matchtime", "10:30"},
                    {"eventname", "U12 girls"},
                    {"drawtype", "rr"},
                    {"rname", "match 3/6"},
                    {"cid", 2}})
                  .details,
              "day/time=fri05oct07/10:30\r\nevent id=3\r\neventname=U12 girls\r\n"
              "drawtype=rr (a win is a point,scores open)\r\nmatch number=match 3/6\r\nmatch id=57\r\n"
              "court 2");

    // A knock-out draw, made by hand for a round-robin event.
    const LoadedMatch forced = load({{"cid", -1}});
    EXPECT_EQ(forced.details, "day/time=unscheduled\r\nevent id=3\r\neventname=\r\ndrawtype=ko\r\n"
                              "round=semis\r\nmatch id=57\r\ncourt -1");
    // The type of the match decides, not that of its event, which is rr here.
    EXPECT_FALSE(forced.is_round_robin);
    // The first line depends on what is known: a day alone is shown without a time, and a time
    // alone leaves the line empty.
    EXPECT_EQ(load({{"scheduledate", "fri05oct07"}}).details.section("\r\n", 0, 0), "day=fri05oct07");
    EXPECT_EQ(load({{"matchtime", "10:30"}}).details.section("\r\n", 0, 0), "");
}

TEST_F(LoadedMatches, KnowTheirWinnerByTheFullName)
{
    const Fields namesakes = {{"mtttt", "Ann Lee"}, {"mttag", "Lee"},     {"mbttt", "Amy Lee"},
                              {"mbtag", "Lee"},     {"mwttt", "Ann Lee"}, {"mwtag", "Lee"}};
    EXPECT_EQ(load(namesakes).result.winner, Half::Top);
}

TEST_F(LoadedMatches, HaveAResultWithTwoPlayersOnly)
{
    // A result needs two real players. Against a bye the player can win, but no result can be
    // entered; an empty place, a wildcard or a qualifier lets neither side win.
    const struct {
        const char *top, *bottom;
        bool top_can_win, bottom_can_win, can_have_result;
    } cases[] = {
        {"Ann Lee", "Bob Byers", true, true, true},    {"Ann Lee", "bye", true, false, false},
        {"Ann Lee", "", false, false, false},          {"wildcard", "Ann Lee", false, false, false},
        {"Ann Lee", "qualifier", false, false, false},
    };
    for (const auto &[top, bottom, top_can_win, bottom_can_win, can_have_result] : cases) {
        const LoadedMatch match = load({{"mtttt", top}, {"mbttt", bottom}});
        EXPECT_EQ(match.can_win(Half::Top), top_can_win) << top << " - " << bottom;
        EXPECT_EQ(match.can_win(Half::Bottom), bottom_can_win) << top << " - " << bottom;
        EXPECT_EQ(match.can_have_result(), can_have_result) << top << " - " << bottom;
    }
}

} // namespace
