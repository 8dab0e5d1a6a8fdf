/*
 * Checks how a placement in percent becomes a box on the page and back, and how far a box can be
 * nudged. Upright, the page is 2025 wide and 2805 high in the units of the box.
 */
#include "pictures/printing/page_place.h"

#include <gtest/gtest.h>

TEST(PagePlace, PercentagesComeBackAsTheyWere)
{
    // Fractions are cut off: 2 percent of 2025 is 40.5 and gives 40, 6 percent of 2805 is 168.3
    // and gives 168.
    EXPECT_EQ(place_of({QPageLayout::Portrait, 2, 6, 100, 0}).box, QRect(40, 168, 2025, 0));
    for (const auto orientation : {QPageLayout::Portrait, QPageLayout::Landscape})
        for (int percent = 0; percent <= 100; ++percent) {
            // Above 50 percent left and width together pass the page, and the numbers must come
            // back even so. Turning 40 back into 2 percent needs rounding, as it is only 1.98.
            const Placement placement{orientation, percent, 100 - percent, percent, 100 - percent};
            EXPECT_EQ(placement_of(place_of(placement)), placement) << percent;
        }
}

TEST(PagePlace, ANudgeStaysOnThePage)
{
    // Leaves 10 free on each side, so a step of 10 just reaches the edge and one of 11 would pass
    // it.
    const QRect middle(10, 10, 2005, 2785);
    const struct {
        Nudge nudge;
        QRect to;
    } cases[] = {
        {Nudge::Up, {10, 0, 2005, 2785}},        {Nudge::Down, {10, 20, 2005, 2785}},
        {Nudge::Left, {0, 10, 2005, 2785}},      {Nudge::Right, {20, 10, 2005, 2785}},
        {Nudge::Narrower, {10, 10, 1995, 2785}}, {Nudge::Wider, {10, 10, 2015, 2785}},
        {Nudge::Lower, {10, 10, 2005, 2775}},    {Nudge::Higher, {10, 10, 2005, 2795}},
    };
    for (const auto &[nudge, to] : cases) {
        EXPECT_EQ(nudged({QPageLayout::Portrait, middle}, nudge, 10), to);
        const bool shrinks = nudge == Nudge::Narrower || nudge == Nudge::Lower;
        // Shrinking never meets the edge of the page, so it starts from a box of 5, from which 11
        // cannot be taken.
        const QRect at_the_edge = shrinks ? QRect(5, 5, 5, 5) : middle;
        EXPECT_EQ(nudged({QPageLayout::Portrait, at_the_edge}, nudge, 11), std::nullopt);
    }
}
