/*
 * Tests the tournament menu's file commands: new, open, save as and close. choose() scripts the
 * path that the file dialog will answer and picks the menu entry; the program changes over to the
 * file later, from the event loop, so opens() waits for it. Most tests then count the players: 1
 * in the tournament made by the fixture, 0 in a new or blank one.
 */
#include "platform/files.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QFile>

namespace {

struct FileCommandsTest : testing::Test, TestShell {
    ScriptedFileDialogs files;
    QString other = folder.path() + "/other.vmd";

    FileCommandsTest() { add_player("Ann", "Lee"); }

    void choose(const QString &entry, const QString &file)
    {
        files.paths = {file};
        EXPECT_TRUE(choose_from_menu_bar(running.main_window(), "tournament", entry));
    }
    // False if the path hasn't changed by the end of the wait.
    bool opens(const QString &file)
    {
        return QTest::qWaitFor([&] { return program().current_db_path == file; });
    }
    qint64 players() { return db.number("select count(*) from players"); }
};

} // namespace

TEST_F(FileCommandsTest, NewTournamentIsEmptyAndTheOldOneStaysWhole)
{
    choose("new...", other);
    ASSERT_TRUE(opens(other));
    EXPECT_EQ(players(), 0);
    choose("open...", path);
    ASSERT_TRUE(opens(path));
    EXPECT_EQ(players(), 1);
    EXPECT_EQ(files.titles, QStringList({"new tournament", "open tournament"}));
}

TEST_F(FileCommandsTest, SaveAsGoesOnInTheCopy)
{
    // An empty file already has the chosen name, so the copy must replace it.
    QFile old(other);
    ASSERT_TRUE(old.open(QFile::WriteOnly));
    old.close();
    choose("save as...", other);
    ASSERT_TRUE(opens(other));
    EXPECT_EQ(players(), 1);
    EXPECT_EQ(files.offered_names, QStringList("open.vmd"));
}

TEST_F(FileCommandsTest, SaveAsRescuesATournamentWhoseFileWasDeleted)
{
    // The file is gone from the folder while the program has it open, so the player can only come
    // from what is still open.
    ASSERT_TRUE(QFile::remove(path));
    choose("save as...", other);
    ASSERT_TRUE(opens(other));
    EXPECT_EQ(players(), 1);
    EXPECT_TRUE(QFile::permissions(other) & QFile::ReadOwner);
}

TEST_F(FileCommandsTest, SaveAsTakesThePlaceOfWhatReplacedTheOpenFile)
{
    ASSERT_TRUE(QFile::remove(path));
    ASSERT_TRUE(QFile::copy(program().init_files_path + "blank.vmd", path));
    // The path now belongs to a strange file, but it is still that of the open tournament:
    // "new..." has to refuse it, while "save as..." may write there.
    choose("new...", path);
    EXPECT_EQ(messages.take(), QStringList("cannot use this file"));
    choose("save as...", path);
    // The path is the same before and after, so opens() would be true at once. That the file is no
    // longer lost shows that the saving is done.
    ASSERT_TRUE(QTest::qWaitFor([] { return !program().db.has_lost_file(); }));
    EXPECT_EQ(players(), 1);
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(FileCommandsTest, WhatIsOpenOnAnotherComputerIsTakenOnlyWhenTheDirectorSaysSo)
{
    // The third line is the computer that the question names.
    const QByteArray elsewhere = "1\nvellomark\nhall-pc\n\n\n";
    // Empty for a lock file that is missing as well as for one without content.
    const auto lock_of = [](const QString &file) {
        QFile lock(file + ".lock");
        return lock.open(QFile::ReadOnly) ? lock.readAll() : QByteArray();
    };
    copy_file(program().init_files_path + "blank.vmd", other);
    ASSERT_TRUE(write_file(other + ".lock", elsewhere));
    for (const char *entry : {"open...", "new...", "save as..."}) {
        choose(entry, other);
        EXPECT_TRUE(messages.take().join('\n').startsWith(other + " is open on hall-pc,")) << entry;
        EXPECT_EQ(messages.last_start, QMessageBox::No);
        // Lets the event loop run once, so that a change of file wrongly under way would show in
        // the next line.
        QTest::qWait(0);
        EXPECT_EQ(program().current_db_path, path);
        EXPECT_EQ(lock_of(other), elsewhere);
        // A refused change must not give up the lock on the tournament that stays open.
        EXPECT_FALSE(lock_of(path).isEmpty());
    }
    messages.answers = {QMessageBox::Yes};
    choose("open...", other);
    ASSERT_TRUE(opens(other));
    EXPECT_EQ(players(), 0);
    EXPECT_NE(lock_of(other), elsewhere);
    EXPECT_TRUE(lock_of(path).isEmpty());

    // The other director takes it back, and works on after this one has closed it.
    ASSERT_TRUE(write_file(other + ".lock", elsewhere));
    // Drops the question answered above, so that the check after the restart sees new messages
    // only.
    messages.take();
    bool restarted = false;
    // Restarts into the file that is open already, so the path can't tell when it is done; the
    // callback does. The foreign lock must bring up no question this time.
    running.restart_into(other, [&] { restarted = true; });
    ASSERT_TRUE(QTest::qWaitFor([&] { return restarted; }));
    EXPECT_EQ(messages.take(), QStringList());
    choose("close", {});
    EXPECT_FALSE(program().tournament_open());
    // Closing removes no lock that belongs to someone else.
    EXPECT_EQ(lock_of(other), elsewhere);
}

TEST_F(FileCommandsTest, RefusesWhatWouldDestroyData)
{
    const QString blank = program().init_files_path + "blank.vmd";
    const QString text = folder.path() + "/text.vmd";
    QFile file(text);
    ASSERT_TRUE(file.open(QFile::WriteOnly));
    file.write("a text");
    file.close();
    // Each row must leave the open tournament as it was. "/./open.vmd" is the open file spelled
    // another way, so comparing the paths as text would miss it. For a folder that doesn't exist
    // only the path is looked for in the message.
    const struct {
        const char *entry;
        QString file, message;
    } cases[] = {
        {"new...", path, "cannot use this file"},
        {"new...", blank, "cannot use this file"},
        {"new...", folder.path() + "/none/new.vmd", "none/new.vmd"},
        {"open...", blank, "cannot use this file"},
        {"open...", text, text + " is not a tournament file"},
        {"open...", folder.path() + "/gone.vmd", "gone.vmd not found"},
        {"save as...", folder.path() + "/./open.vmd", "cannot use this file"},
        {"save as...", blank, "cannot use this file"},
        {"save as...", folder.path() + "/none/new.vmd", "none/new.vmd"},
    };
    for (const auto &c : cases) {
        SCOPED_TRACE(c.entry + (" " + c.file.toStdString()));
        choose(c.entry, c.file);
        EXPECT_TRUE(messages.take().join('\n').contains(c.message)) << messages.texts.join(' ').toStdString();
        QTest::qWait(0);
        EXPECT_EQ(program().current_db_path, path);
        EXPECT_EQ(players(), 1);
    }
}
