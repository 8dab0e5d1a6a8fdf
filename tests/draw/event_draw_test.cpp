/*
 * Checks the texts shown for a match's time, court and handle by giving hand-made match data to
 * time_texts and handle_text and comparing whole strings.
 */
#include "draw/event_draw.h"

#include "support/print.h"

#include <gtest/gtest.h>

namespace {

const Words words{
    .court = "court", .courts = "courts", .match = "match", .matches = "matches", .c = "c", .m = "m"};

TEST(EventDraw, AnOpenPlaceShowsWhenAndWhereItsMatchIsPlayed)
{
    struct Case {
        MatchPlay play;
        TimeTexts texts;
    };
    // Without a time, match and court move into the first text: "m3c5" is match 3 on court 5. With
    // a negative court the match is the middle number, negated: -1 and 4 give "m-4c(fa)".
    const Case cases[] = {
        {{57, "2", "mon12jun06", "at ", "10:30", 5, 4, 3}, {"12jun-at 10:30", "m3c5"}},
        {{57, "2", "mon12jun06", "", "", 5, 4, 3}, {"12jun-m3c5", ""}},
        {{57, "3", "mon12jun06", "", "", -1, 4, 1147483647}, {"12jun-m-4c(fa)", ""}},
        {{57, "2", "", "at ", "10:30", 5, 4, 3}, {"", ""}},
        {{57, "0", "mon12jun06", "at ", "10:30", 5, 4, 3}, {"", ""}},
    };
    for (const Case &c : cases)
        EXPECT_EQ(time_texts(c.play, words), c.texts) << c.texts.caption.toStdString();
}

TEST(EventDraw, AHandleNamesItsMatch)
{
    EXPECT_EQ(handle_text({57, "2", "", "", "", 0, 0, 0}, words), "mid=57,position=0,court=0,day/time= ");
    MatchPlay play{57, "2", "mon12jun06", "nb ", "9:00", -3, 4, 0};
    EXPECT_EQ(handle_text(play, words), "mid=57,position=-4,court=tbc,day/time=mon12jun06 nb 9:00");
    play.match_state = "0";
    EXPECT_EQ(handle_text(play, words), "") << "a bye";
    EXPECT_EQ(handle_text({}, words), "") << "never saved";
}

} // namespace
