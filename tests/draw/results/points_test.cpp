/*
 * Checks how two typed points become one score text, where blank input counts as 0, and how typed
 * points are stored to three decimals.
 */
#include "draw/results/points.h"

#include "support/print.h"

#include <gtest/gtest.h>

TEST(Points, make_a_score)
{
    EXPECT_EQ(score_of_points("3", "1"), "3/1");
    EXPECT_EQ(score_of_points("1", "0.5"), "1/0.5");
    EXPECT_EQ(score_of_points("3", " "), "3/0");
    EXPECT_EQ(score_of_points("", ""), "0/0");
}

TEST(Points, are_stored_with_three_decimals)
{
    EXPECT_EQ(points_value("0.33333"), 0.333);
    EXPECT_EQ(points_value("2."), 2);
    EXPECT_EQ(points_value(".5 "), 0.5);
    EXPECT_EQ(points_value(""), 0);
}
