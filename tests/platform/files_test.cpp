/*
 * Checks that copy_file either replaces its target completely or throws FileError and leaves the
 * folder as it was. The copies that must fail come first and are held against a listing taken
 * before them. Then one copy succeeds among the leftovers of others.
 */
#include "platform/files.h"

#include "support/failures.h"

#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(Files, ATargetIsReplacedWholeOrNotAtAll)
{
    QTemporaryDir folder;
    const auto path = [&](const char *name) { return folder.filePath(name); };
    const auto size = [&](const char *name) { return QFile(path(name)).size(); };
    const auto files = [&] { return QDir(folder.path()).entryList(QDir::AllEntries | QDir::NoDotAndDotDot); };
    ASSERT_TRUE(write_file(path("new"), QByteArray(50000, 'n')));
    ASSERT_TRUE(write_file(path("old"), QByteArray(100, 'o')));
    ASSERT_TRUE(write_file(path("old-journal"), "j"));
    ASSERT_TRUE(QDir(folder.path()).mkpath("taken/by a folder"));
    ASSERT_TRUE(write_file(path("taken-journal"), "j"));
    const QStringList before = files();

    EXPECT_THROW(copy_file(path("new"), path("taken")), FileError);
    EXPECT_THROW(copy_file(path("missing"), path("old")), FileError);
    EXPECT_THROW(copy_file(path("new"), path("no/folder")), FileError);
    {
        // The source has 50000 bytes, more than the 20000 given here, and the 100 old bytes must
        // outlive the failure.
        FullDisk disk(20000);
        EXPECT_THROW(copy_file(path("new"), path("old")), FileError);
    }
    EXPECT_EQ(size("old"), 100);
    EXPECT_EQ(files(), before);

    // Each name misses the pattern of a leftover of "old" in one place: the middle part, the
    // target's name or the ending.
    const char *const others[] = {"old.mine.part", "older.0123abcd.part", "old.0123abcd.part.txt"};
    for (const char *name : others)
        ASSERT_TRUE(write_file(path(name), "kept"));
    for (const char *left_by_a_killed_copy : {"old.0123abcd.part", "old.0123abcd.part-journal"})
        ASSERT_TRUE(write_file(path(left_by_a_killed_copy), "half"));
    copy_file(path("new"), path("old"));
    EXPECT_EQ(QDir(folder.path()).entryList({"*.part*"}).size(), std::size(others));
    EXPECT_EQ(size("old"), 50000);
    EXPECT_FALSE(QFile::exists(path("old-journal"))) << "it would be played back into the new file";
}
