#include "platform/controls/command_menu.h"

#include "support/hands.h"

TEST(CommandMenu, RunsTheSameEntryAgainAndRests)
{
    CommandMenu menu("menu");
    int runs = 0;
    menu.add_command("save", [&] { ++runs; });
    menu.show();
    choose(&menu, "save");
    choose(&menu, "save");
    EXPECT_EQ(runs, 2);
    EXPECT_EQ(menu.currentIndex(), 0);
}
