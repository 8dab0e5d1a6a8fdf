/*
 * Tests how lines of text are written to a file and read back. Files are written as Windows-1252
 * where that holds the text and reads back the same, otherwise as UTF-8 with a mark in front;
 * reading finds out the encoding from the bytes and ends lines in CR LF. The tests compare raw
 * bytes by means of put_bytes and bytes_of, and also check that a failed save leaves the old file
 * alone.
 */
#include "platform/text_files.h"
#include "support/failures.h"
#include "support/print.h"

#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <gtest/gtest.h>

namespace {

void put_bytes(const QString &path, const QByteArray &bytes)
{
    QFile file(path);
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write(bytes);
}

// Gives empty bytes for a file that can't be opened as well as for an empty one.
QByteArray bytes_of(const QString &path)
{
    QFile file(path);
    return file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
}

} // namespace

TEST(TextFiles, AreWindows1252WhereTheTextFits)
{
    QTemporaryDir folder;
    const QString path = folder.filePath("a.txt");
    // The third argument becomes a first line of its own, a line break within an entry becomes CR
    // LF, and the last line is ended too.
    ASSERT_TRUE(listbox_to_file({QStringLiteral(u"€é¿\nb")}, path, "h"));
    EXPECT_EQ(bytes_of(path), "h\r\n\x80\xE9\xBF\r\nb\r\n");
    EXPECT_EQ(read_text(path), QStringLiteral(u"h\r\n€é¿\r\nb\r\n"));
}

TEST(TextFiles, AreMarkedUtf8WhereItDoesNot)
{
    QTemporaryDir folder;
    const QString path = folder.filePath("a.txt");
    // One letter outside Windows-1252 turns the whole file into UTF-8, the é of the second line
    // included. A heading of blanks writes no line.
    ASSERT_TRUE(listbox_to_file({QStringLiteral(u"Petr Čech"), QStringLiteral(u"é")}, path, "  "));
    // The literal is split because the "ec" that follows would be read as further hex digits of
    // \x8C.
    EXPECT_EQ(bytes_of(path), "\xEF\xBB\xBFPetr \xC4\x8C"
                              "ech\r\n\xC3\xA9\r\n");
    EXPECT_EQ(read_text(path), QStringLiteral(u"Petr Čech\r\né\r\n"));
}

TEST(TextFiles, AreReadAsWhatTheyWereSavedAs)
{
    struct Case {
        QByteArray bytes;
        QString text;
        bool is_ours = true; // else another program's way to save it
    };
    // Unmarked bytes are taken as UTF-8 only if all of them are valid as such: a lone F6 makes the
    // whole fifth row Windows-1252. The marked rows with is_ours true would fit Windows-1252 but
    // be misread: é¿€ would be E9 BF 80, which is also one valid UTF-8 character, so the mark is
    // needed. The UTF-16 rows give their length because they contain zero bytes.
    const Case cases[] = {
        {"Jorg\r\n", "Jorg\r\n"},
        {"J\xF6rg\r\n", "Jörg\r\n"},
        {"J\xC3\xB6rg\r\n", "Jörg\r\n", false},
        {"\xEF\xBB\xBFJ\xC3\xB6rg\r\n", "Jörg\r\n", false},
        {"J\xF6rg, J\xC3\xB6rg\r\n", "Jörg, JÃ¶rg\r\n"},
        {"J\xC3\r\n", "JÃ\r\n"},
        {"\xEF\xBB\xBF"
         "J\xC3\x83\xC2\xB6rg\r\n",
         "JÃ¶rg\r\n"},
        {"\xEF\xBB\xBF"
         "REN\xC3\x89\xE2\x80\x99S\r\n",
         "RENÉ’S\r\n"},
        {QByteArray("\xFF\xFEJ\0\xF6\0\r\0\n\0", 10), "Jö\r\n", false},
        {QByteArray("\xFE\xFF\0J\0\xF6\0\r\0\n", 10), "Jö\r\n", false},
        {"\xEF\xBB\xBF\xC3\xA9\xC2\xBF\xE2\x82\xAC\r\n", "é¿€\r\n"},
    };
    QTemporaryDir folder;
    const QString path = folder.filePath("a.txt");
    for (const auto &[bytes, text, is_ours] : cases) {
        put_bytes(path, bytes);
        EXPECT_EQ(read_text(path), text);
        // Takes off the final CR LF, since the writer ends each line itself.
        ASSERT_TRUE(listbox_to_file({text.chopped(2)}, path));
        EXPECT_EQ(bytes_of(path) == bytes, is_ours) << bytes.toStdString();
        EXPECT_EQ(read_text(path), text);
    }
}

TEST(TextFiles, EveryByteSurvives)
{
    QTemporaryDir folder;
    QByteArray all;
    for (int byte = 0; byte < 256; ++byte)
        if (byte != '\r' && byte != '\n')
            all += static_cast<char>(byte);
    all += "\r\n";
    put_bytes(folder.filePath("a.txt"), all);

    const auto text = read_text(folder.filePath("a.txt"));
    ASSERT_TRUE(text);
    // CR and LF were left out below it, so byte 0x81 stands two places earlier. Windows-1252 has
    // no character for it, yet it must come back.
    EXPECT_EQ((*text)[0x81 - 2], QChar(0x81));
    ASSERT_TRUE(listbox_to_file({text->chopped(2)}, folder.filePath("b.txt")));
    EXPECT_EQ(bytes_of(folder.filePath("b.txt")), all);
}

TEST(TextFiles, EveryKindOfLineEndIsRead)
{
    QTemporaryDir folder;
    put_bytes(folder.filePath("a.txt"), "a\nb\rc\r\n\r\nd");
    EXPECT_EQ(read_text(folder.filePath("a.txt")), "a\r\nb\r\nc\r\n\r\nd");
    EXPECT_FALSE(read_text(folder.filePath("none.txt")));
    EXPECT_FALSE(read_text(folder.path()));
}

TEST(TextFiles, AFailureKeepsTheOldFile)
{
    QTemporaryDir folder;
    const QString path = folder.filePath("a.txt");
    put_bytes(path, "old");

    {
        FullDisk disk(1000);
        for (const int size : {1200, 100'000})
            EXPECT_FALSE(listbox_to_file({QString(size, 'x')}, path)) << size;
    }
    EXPECT_EQ(bytes_of(path), "old");
    // No half-written temporary file may stay behind either.
    EXPECT_EQ(QDir(folder.path()).entryList(QDir::Files), QStringList{"a.txt"});

    EXPECT_FALSE(listbox_to_file({"new"}, folder.filePath("none/a.txt")));
}

TEST(TextFiles, AFolderWithoutWritePermissionKeepsTheOldFile)
{
    QTemporaryDir folder;
    const QString path = folder.filePath("a.txt");
    put_bytes(path, "old");
    QFile::setPermissions(folder.path(), QFile::Permissions::fromInt(0x5555));
    // Root may write in spite of the permissions, so the attempt has to be made as a plain user.
    EXPECT_TRUE(as_plain_user([&] { return !listbox_to_file({"new"}, path); }));
    // Gives the owner full rights again, without which the temporary folder could not be removed.
    QFile::setPermissions(folder.path(), QFile::Permissions::fromInt(0x7700));
    EXPECT_EQ(bytes_of(path), "old");
}
