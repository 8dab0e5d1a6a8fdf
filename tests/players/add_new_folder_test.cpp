/*
 * Tests the window that adds folders: it stays open after each Return, so one run types five names
 * in turn. The script is set before add_new_folders is called, because the window opens within
 * that call.
 */
#include "players/add_new_folder.h"

#include "players/folders.h"
#include "support/hands.h"
#include "support/messages.h"
#include "support/print.h"
#include "support/tournament.h"

#include <QLineEdit>

TEST(AddNewFolder, AddsFoldersOneAfterTheOther)
{
    TestTournament tournament;
    ScriptedMessages messages;
    int reloaded = 0;
    when_window_opens([&](QWidget *window) {
        auto *name = find<QLineEdit>(window, "folder_name");
        for (const QString text : {"", "a/b", " Juniors", "juniors ", "Seniors"}) {
            type(name, text);
            QTest::keyClick(name, Qt::Key_Return);
        }
    });
    add_new_folders(nullptr, [&] { ++reloaded; });
    // The first, second and fourth names are refused; " Juniors" and "Seniors" are added, and each
    // of them reloads the list.
    EXPECT_EQ(messages.take(), QStringList({"value required", "illegal character \"/\"",
                                            "already have a folder named juniors "}));
    EXPECT_EQ(messages.beeps, 2);
    EXPECT_EQ(reloaded, 2);
    EXPECT_EQ(folder_lines(tournament.db), (std::vector<Line>{{"Juniors", 1}, {"Seniors", 2}}));
}
