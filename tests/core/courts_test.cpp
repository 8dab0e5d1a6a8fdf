/*
 * Checks the short texts for courts, match numbers and times. Zero and positive ids are numbered
 * courts, while ids from -1 to -4 stand for places with a tag, which each function writes in its
 * own way.
 */
#include "core/courts.h"
#include "support/print.h"

#include <gtest/gtest.h>

namespace {

const Words tennis = sports().front().words;

} // namespace

TEST(Courts, PlacesWithoutACourtHaveTags)
{
    const struct {
        qint64 cid;
        const char *tag, *pseudo, *in_brackets, *place;
    } cases[] = {
        {-1, "fa", "fa", "(fa)", "fa"},  {-2, "cb", "-2", "-2", "cb"}, {-3, "tbc", "tbc", "(tbc)", "tbc"},
        {-4, "dcb", "dcb", "-4", "dcb"}, {0, "0", "0", "0", "court0"}, {12, "12", "12", "12", "court12"},
    };
    for (const auto &c : cases) {
        EXPECT_EQ(cid_tag_text(c.cid), c.tag);
        EXPECT_EQ(pseudo_court_tag(c.cid), c.pseudo);
        EXPECT_EQ(cid_tag_in_brackets(c.cid), c.in_brackets);
        EXPECT_EQ(court_place_text(c.cid, tennis), c.place);
    }
    // The third argument puts a blank before a numbered court but not before a tag.
    EXPECT_EQ(court_place_text(3, tennis, true), " court3");
    EXPECT_EQ(court_place_text(-1, tennis, true), "fa");
}

TEST(Courts, MatchNumbersPreferTheLiveOne)
{
    // The third number wins when it is not 0; otherwise the second comes back negated, here -5. A
    // first number of 0 or -2 gives 0 whatever follows.
    EXPECT_EQ(match_order_value({2, 5, 0}), -5);
    EXPECT_EQ(match_order_value({2, 5, 3}), 3);
    EXPECT_EQ(match_order_value({-2, 5, 3}), 0);
    EXPECT_EQ(match_order_value({0, 5, 3}), 0);
    EXPECT_EQ(order_number_text(0, 3), "-3");
    EXPECT_EQ(order_number_text(0, 0), "-0");
    EXPECT_EQ(order_number_text(4, 3), "4");
    EXPECT_EQ(played_live_number(1147483647), 0);
    EXPECT_EQ(played_live_number(7), 7);
}

TEST(Courts, AMatchHasATimeOrAPlace)
{
    EXPECT_EQ(time_or_place_text("10:30", "nb ", 4, "3", tennis), "nb 10:30");
    // Without a time the "nb " is dropped, and the match number and place are used instead: m, 3,
    // c, (fa).
    EXPECT_EQ(time_or_place_text("", "nb ", -1, "3", tennis), "m3c(fa)");
}

TEST(Courts, DetailsOfADay)
{
    // No court at all gives a lone comma, whereas a court with empty fields gives nothing.
    EXPECT_EQ(court_details({}, tennis), ",");
    EXPECT_EQ(court_details(CourtOfDay{"nb 10:00 ", "Centre"}, tennis), ",start=nb 10:00,courtname=Centre");
    EXPECT_EQ(court_details(CourtOfDay{" ", "Centre"}, tennis), ",courtname=Centre");
    EXPECT_EQ(court_details(CourtOfDay{}, tennis), "");
}
