#include "pictures/printing/small_steps.h"

#include "support/hands.h"
#include "support/tournament.h"

TEST(SmallSteps, AreSetByAChoiceAlone)
{
    TestProgram program;
    std::vector<int> steps;
    when_window_opens([&](QWidget *window) {
        auto *list = find<LineList>(window, "steps");
        EXPECT_EQ(list->current_id(), 10);
        EXPECT_TRUE(steps.empty());
        click_line(list, 99);
    });
    choose_small_step(nullptr, 10, [&](int step) { steps.push_back(step); });
    EXPECT_EQ(steps, std::vector{100});
}
