/*
 * Renames an entries file through its window and checks names that are refused, a success and a
 * source file that is gone. refreshed counts the calls of the callback, which must follow a
 * successful rename alone.
 */
#include "online/rename_file.h"

#include "support/hands.h"
#include "support/messages.h"
#include "support/print.h"
#include "support/tournament.h"

#include <QDir>
#include <QFile>
#include <QLineEdit>

TEST(RenameFile, GivesAnEntriesFileAnotherName)
{
    TestProgram program;
    const QTemporaryDir &folder = program.folder;
    ScriptedMessages messages;
    for (const char *name : {"/a.vm5", "/b.vm5"})
        ASSERT_TRUE(QFile(folder.path() + name).open(QFile::WriteOnly));
    int refreshed = 0;
    const auto rename_to = [&](const QStringList &names) {
        when_window_opens([&](QWidget *window) {
            // A refused name leaves the window open, so the next one is typed into the same
            // window.
            for (const QString &name : names) {
                type(find<QLineEdit>(window, "file_name"), name);
                click(window, "ok");
            }
        });
        rename_entries_file(nullptr, folder.path(), "a", ".vm5", [&] { ++refreshed; });
    };
    // A blank, a name with a dot and a name already taken are refused in turn, and a.vm5 is still
    // there for the next rename.
    rename_to({" ", "c.d", "b"});
    EXPECT_EQ(messages.take(),
              QStringList({"file name required", "illegal character \".\"", "b.vm5 already exists"}));
    EXPECT_EQ(refreshed, 0);
    rename_to({"c"});
    EXPECT_EQ(refreshed, 1);
    EXPECT_EQ(QDir(folder.path()).entryList(QDir::Files), QStringList({"b.vm5", "c.vm5"}));
    // a.vm5 has become c.vm5 above, so this rename fails and the callback does not run.
    rename_to({"d"});
    EXPECT_EQ(messages.take(), QStringList("cannot rename " + folder.path() + "/a.vm5"));
    EXPECT_EQ(refreshed, 1);
}
