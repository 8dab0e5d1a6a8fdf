/*
 * Walks through one session of the window that files players into folders, then reads the folder
 * numbers from the table. Command3 files the selected players in the selected folder, Command13
 * narrows the list to that folder, Command2 takes players out of it and Command4 brings back the
 * full list. The steps build on each other, so their order matters.
 */
#include "players/folders.h"
#include "players/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>

namespace {

struct PlayersFoldersAssignTest : testing::Test, TestShell {
    PlayersFoldersAssignTest() : TestShell(register_players)
    {
        add_folder(db, "Club");
        add_folder(db, "Juniors");
        // Ann starts in folder 1, so filing her under Juniors has to move her.
        add_player("Ann", "Lee", "female", 1);
        add_player("Bob", "Ray");
        add_player("Carl", "Xu");
    }
};

TEST_F(PlayersFoldersAssignTest, files_players_and_takes_them_out)
{
    when_window_opens([&](QWidget *window) {
        auto *players = find<LineList>(window, "List2");
        auto *folders = find<LineList>(window, "List6");
        auto *shown = find<QLabel>(window, "Label1");
        auto *count = find<QLabel>(window, "Label30");
        const QWidget *remove = find<QWidget>(window, "Command2");
        EXPECT_EQ(players->texts(), (QStringList{"Ann Lee", "Bob Ray", "Carl Xu"}));
        EXPECT_EQ(shown->text(), "wrt filter");
        // Taking out makes sense only while a folder is shown, so the button is off here and again
        // after Command4.
        EXPECT_FALSE(remove->isEnabled());

        for (const char *needs_folder : {"Command13", "Command3"}) {
            click(window, needs_folder);
            EXPECT_EQ(messages.take(), QStringList("select folder"));
        }

        click_line(players, 0);
        click_line(players, 1, Qt::ControlModifier);
        click_line(folders, 1);
        click(window, "Command3");
        EXPECT_EQ(messages.take(), QStringList("ok"));

        click(window, "Command13");
        EXPECT_EQ(players->texts(), (QStringList{"Ann Lee", "Bob Ray"}));
        EXPECT_EQ(shown->text(), "Juniors");
        EXPECT_EQ(count->text(), "2");

        click_line(players, 0);
        click(window, "Command2");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        EXPECT_EQ(players->texts(), QStringList("Bob Ray"));

        click(window, "Command4");
        EXPECT_EQ(count->text(), "3");
        EXPECT_EQ(shown->text(), "wrt filter");
        EXPECT_FALSE(remove->isEnabled());
    });
    shell().run_command(CommandId::PlayersAssign);
    // Ann was taken out and gets 0, not her former folder 1. Bob stays in 2, and Carl was never
    // filed.
    EXPECT_EQ(db.text("select group_concat(fid) from (select fid from players order by pid)"), "0,2,0");
}

} // namespace
