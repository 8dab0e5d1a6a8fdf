/*
 * Checks rounding, number texts, reading of whole numbers, draw sizes and file sizes. The two
 * readers differ on purpose: to_long_or_zero turns what it cannot read into 0, while whole_number
 * keeps an overflowing value large.
 */
#include "core/numbers.h"
#include "support/print.h"

#include <gtest/gtest.h>

TEST(Numbers, MoneyRoundsHalfToEvenAsTyped)
{
    // 4.0625 lies halfway and goes to the even 4.062, and 0.1875 goes up to 0.188 for the same
    // reason. 1.0035 has no exact binary form but is still treated as the tie that was typed.
    EXPECT_EQ(round3(4.0625), 4.062);
    EXPECT_EQ(round3(0.1875), 0.188);
    EXPECT_EQ(round3(1.0035), 1.004);
    EXPECT_EQ(round3(-0.0625), -0.062);
    EXPECT_EQ(round3(10.1 + 20.2), 30.3);
}

TEST(Numbers, ReadWithoutExponentOrNeedlessZeros)
{
    const struct {
        double value;
        const char *text;
    } cases[] = {
        {10.0, "10"}, {-3.50, "-3.5"},    {0.00001, "0.00001"},
        {-0.0, "0"},  {0.1 + 0.2, "0.3"}, {1e15, "1000000000000000"},
    };
    for (const auto &c : cases)
        EXPECT_EQ(number_text(c.value), c.text);
}

TEST(Numbers, WhatIsNoWholeNumberIsZero)
{
    const struct {
        const char *text;
        qint64 value;
    } cases[] = {
        {" ", 0}, {"12", 12}, {"12a", 0}, {"5000000000", 5'000'000'000}, {"99999999999999999999", 0},
    };
    for (const auto &c : cases)
        EXPECT_EQ(to_long_or_zero(c.text), c.value);
}

TEST(Numbers, CheckedDigitsAreNeverReadAsLess)
{
    EXPECT_EQ(whole_number(""), 0);
    EXPECT_EQ(whole_number("0129"), 129);
    // Digits too long for the type must still exceed a limit, or a huge number would slip past it
    // as a small one.
    EXPECT_GT(whole_number("99999999999999999999"), 5'000'000'000);
}

TEST(Numbers, DrawsAndGroups)
{
    EXPECT_EQ(rounds_for_drawsize(2), 1);
    EXPECT_EQ(rounds_for_drawsize(128), 7);
    for (const int no_draw : {0, 1, 6, 256})
        EXPECT_EQ(rounds_for_drawsize(no_draw), 0);
    // Sizes go up to the next power of two and start at 2, so 5 places need 8. No places, or more
    // than 256, give 0.
    const std::pair<int, int> sizes[] = {{0, 0},   {1, 2},     {2, 2},     {3, 4},     {5, 8},
                                         {64, 64}, {128, 128}, {129, 256}, {256, 256}, {257, 0}};
    for (const auto &[places, drawsize] : sizes)
        EXPECT_EQ(drawsize_for(places), drawsize) << places;
    EXPECT_EQ(rr_match_count(4), 6);
    EXPECT_EQ(rr_match_count(1), 0);
}

TEST(Numbers, FileSizes)
{
    const struct {
        qint64 bytes;
        const char *text;
    } cases[] = {
        {-1, ""},
        {1023, "1023 Bytes"},
        {1536, "1.50 KB"},
        {1'048'575, "1024.00 KB"},
        {1'048'576, "1.00 MB"},
        {5'368'709'120, "5.00 GB"},
    };
    for (const auto &c : cases)
        EXPECT_EQ(size_text(c.bytes), c.text);
}
