/*
 * Checks the lock file that stands beside a tournament file while it is in use. Making a FileLock
 * takes the lock unless another holder counts, held_on() names that holder's computer or is empty,
 * and the end of the object removes the lock if it is still its own. The tests plant locks and
 * read what remains.
 */
#include "platform/file_lock.h"

#include "platform/files.h"
#include "support/failures.h"

#include <QFile>
#include <QScopeGuard>
#include <QSysInfo>
#include <QTemporaryDir>
#include <gtest/gtest.h>
#include <sched.h>
#include <unistd.h>

namespace {

// As of a computer set up from the same disk image, or of this one before it was started anew.
QByteArray lock_of(const QByteArray &computer)
{
    // The machine id is this computer's own, so just the name and the last line tell such a lock
    // from one made here now.
    return "1\nvellomark\n" + computer + '\n' + QSysInfo::machineUniqueId() + "\nanother start\n";
}

struct FileLockTest : testing::Test {
    QTemporaryDir folder;
    QString path = folder.filePath("spring.vmd");
    QString lock = path + ".lock";

    FileLockTest() { EXPECT_TRUE(write_file(path, "a tournament")); }
    // "none" means that there is no file, which differs from an empty one.
    QByteArray content_of_lock() const
    {
        QFile file(lock);
        return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray("none");
    }
};

} // namespace

TEST_F(FileLockTest, WhatACrashOnThisComputerLeftDoesNotCount)
{
    const std::pair<QByteArray, const char *> cases[] = {
        {lock_of("hall-pc"), "hall-pc"},
        {lock_of(QSysInfo::machineHostName().toUtf8()), ""},
        {"", ""}, // a power cut
    };
    for (const auto &[left, held_on] : cases) {
        ASSERT_TRUE(write_file(lock, left));
        EXPECT_EQ(FileLock(path).held_on(), held_on) << left.toStdString();
        // The FileLock above is already gone. A foreign lock must be untouched, while a stale one
        // was taken over and then removed.
        EXPECT_EQ(content_of_lock(), *held_on ? left : "none");
    }
}

TEST_F(FileLockTest, ALockThatWasTakenOverIsLeftAlone)
{
    const QString link = folder.filePath("link.vmd");
    ASSERT_TRUE(QFile::link(path, link));
    {
        FileLock first(link);
        EXPECT_TRUE(first.is_beside(path));
        ASSERT_TRUE(write_file(lock, lock_of("hall-pc")));
        // Taking alone doesn't override a foreign lock; the second object below has to insist
        // first.
        first.take();
        EXPECT_EQ(first.held_on(), "hall-pc");
    }
    EXPECT_EQ(content_of_lock(), lock_of("hall-pc"));
    {
        FileLock second(path);
        second.insist();
        second.take();
        EXPECT_EQ(second.held_on(), "");
        EXPECT_NE(content_of_lock(), lock_of("hall-pc"));
    }
    EXPECT_EQ(content_of_lock(), "none");
}

TEST_F(FileLockTest, IsStillOursWhenTheComputerGetsAnotherName)
{
    if (unshare(CLONE_NEWUTS) != 0) // only this test sees the new name
        GTEST_SKIP() << "may not name a computer";
    const QByteArray earlier = QSysInfo::machineHostName().toUtf8();
    // Made before the lock, so the old name returns after the lock is gone, even if a check ends
    // the test early.
    const auto restore = qScopeGuard([&] { (void)sethostname(earlier.data(), earlier.size()); });
    {
        FileLock own(path);
        ASSERT_EQ(sethostname("dhcp-17", 7), 0);
        EXPECT_EQ(own.held_on(), "");
        own.take();
        EXPECT_NE(content_of_lock(), "none");
    }
    EXPECT_EQ(content_of_lock(), "none");
}

TEST_F(FileLockTest, OtherUsersOfThisComputerSeeItAndRemoveWhatACrashLeft)
{
    ASSERT_TRUE(QFile::setPermissions(folder.path(), static_cast<QFile::Permissions>(0x7777)));
    {
        const FileLock own(path);
        EXPECT_TRUE(as_plain_user([&] { return FileLock(path).held_on() == QSysInfo::machineHostName(); }));
    }
    // The limit of 1000 bytes ends the process while it writes 2000, so its lock is never removed.
    // Another user then finds that the holder no longer runs.
    ASSERT_TRUE(killed_at(1000, [&] {
        const FileLock own(path);
        (void)write_file(path, QByteArray(2000, 'x'));
    }));
    EXPECT_NE(content_of_lock(), "none");
    EXPECT_TRUE(as_plain_user([&] { return FileLock(path).held_on().isEmpty(); }));
    EXPECT_EQ(content_of_lock(), "none");
}

TEST_F(FileLockTest, AFolderThatTakesNoLockFileDoesWithout)
{
    // With no room for a lock the file counts as free, and no empty lock file stays behind.
    const FullDisk full(0);
    const FileLock own(path);
    EXPECT_EQ(own.held_on(), "");
    EXPECT_EQ(content_of_lock(), "none");
}
