/*
 * Makes names fit for files and works with real files in temporary folders. The first test covers
 * the different filters for names, and the others list a folder by date and empty one. Listing and
 * emptying deal with files alone and leave subfolders as they are.
 */
#include "core/file_names.h"
#include "platform/files.h"
#include "support/print.h"

#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(FileNames, StayInTheirFolder)
{
    EXPECT_EQ(strip_blanks_and_quotes("Men's ~Open"), "MensOpen");
    EXPECT_EQ(strip_blanks_and_quotes("U12/U14"), "U12_U14");
    EXPECT_EQ(to_safe_filename("St. John's Open: 2024"), "st_johns_open_2024");
    // Nothing may be left of a name, so a caller has to be ready for an empty result.
    EXPECT_EQ(to_safe_filename("???"), "");
    EXPECT_EQ(filter_filename_chars("Spring\n Open: 2024."), "Spring Open 2024");
    EXPECT_EQ(clean_default_name("results for A/B.txt"), "results for A_B.txt");
    // Each control character becomes one underscore, so the last three give three in a row, while
    // the accented letter stays.
    EXPECT_EQ(clean_default_name(QStringLiteral(u"U12\tA\u001f\u007f\u009fé")), QStringLiteral(u"U12_A___é"));
    // The limit counts the name without its ending, and the tilde comes on top: five letters, then
    // "~.vm5".
    EXPECT_EQ(abbreviate_name(5, "abcdefg.vm5"), "abcde~.vm5");
    EXPECT_EQ(abbreviate_name(5, "abcde.vm5"), "abcde.vm5");
}

TEST(Folders, ListTheNewestFirst)
{
    QTemporaryDir folder;
    const auto add_file = [&](const char *name, int day) {
        QFile file(folder.filePath(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
        file.write("12345");
        file.flush(); // writing later would change the time
        file.setFileTime(QDateTime(QDate(2024, 3, day), QTime(9, 5)), QFile::FileModificationTime);
    };
    add_file("b.vm4", 5);
    add_file("a.vm4", 5);
    add_file("open.2004.VM4", 6);
    add_file("new.vm5", 7);
    // A folder with a matching ending must not turn up in the list.
    QDir(folder.path()).mkdir("folder.vm4");

    QStringList lines;
    for (const FolderEntry &entry : list_folder_by_date(folder.path(), "vm4"))
        lines += folder_entry_line(entry);
    // The ending matches in either case. Files of the same minute are ordered by name: a.vm4 comes
    // before b.vm4 although it was made later.
    EXPECT_EQ(lines, (QStringList{"open.2004.VM4\t5 Bytes\t06-Mar-2024 09:05 AM\topen.2004.VM4",
                                  "a.vm4\t5 Bytes\t05-Mar-2024 09:05 AM\ta.vm4",
                                  "b.vm4\t5 Bytes\t05-Mar-2024 09:05 AM\tb.vm4"}));
    EXPECT_EQ(list_folder_by_date(folder.path(), "*.*").size(), 4u);
    EXPECT_TRUE(list_folder_by_date(folder.filePath("none"), "*.*").empty());
}

TEST(Folders, AreEmptiedOfFilesAlone)
{
    QTemporaryDir folder;
    QDir(folder.path()).mkdir("kept");
    // Opening for writing is enough to create the files. The one inside "kept" shows that emptying
    // does not go down into subfolders.
    for (const char *name : {"a.txt", ".hidden", "kept/b.txt"}) {
        QFile file(folder.filePath(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    }
    empty_folder(folder.path() + "/");
    EXPECT_FALSE(file_exists(folder.filePath("a.txt")));
    EXPECT_FALSE(file_exists(folder.filePath(".hidden")));
    EXPECT_TRUE(file_exists(folder.filePath("kept/b.txt")));
    EXPECT_FALSE(file_exists(folder.filePath("kept")));

    // Qt takes an empty path for the current folder, so it must be refused before anything is
    // deleted.
    EXPECT_THROW(empty_folder(""), FileError);
    EXPECT_THROW(empty_folder(folder.filePath("none")), FileError);
}
