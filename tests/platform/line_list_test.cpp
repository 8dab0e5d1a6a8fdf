#include "platform/controls/line_list.h"

#include "support/hands.h"

TEST(LineList, AClickIsAnnouncedOnceAlsoOnTheLineChosenAlready)
{
    LineList list("list");
    list.set_lines({{"one", 1}, {"two", 2}});
    list.show();
    std::vector<int> clicks;
    QObject::connect(&list, &LineList::line_clicked, [&](int line) { clicks.push_back(line); });
    click_line(&list, 1);
    click_line(&list, 1);
    EXPECT_EQ(clicks, (std::vector{1, 1}));
    EXPECT_EQ(list.current_id(), 2);
}
