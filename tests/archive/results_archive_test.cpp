/*
 * Compiles files of the archive folder into the vm4_multiple_ tables, and imports files into that
 * folder or deletes them, checking log, tables and folder after each step. The steps of a test
 * lean on one another: a later compile is measured against the build that the earlier one left in
 * the database. File names are joined straight onto the archive path, which therefore has to end
 * in a separator.
 */
#include "archive/results_archive.h"

#include "archive/current_build.h"
#include "platform/text_files.h"
#include "support/tournament.h"
#include "vm4_texts.h"

#include <QDir>
#include <gtest/gtest.h>

namespace {

struct ResultsArchive : testing::Test, TestProgram {
    Database &db = program.peek_db;
    QString archive = program.vm4_archive_path;

    Compilation compile(const QStringList &files)
    {
        return compile_build(db, archive, files, [](int) {});
    }
};

} // namespace

TEST_F(ResultsArchive, CompilesWhatCanBeRead)
{
    // The first record is good and the second has the id x1. A file goes in whole or not at all,
    // so the single match counted below is that of it's.vm4.
    write_text(archive + "bad.vm4", mixed_match + "x" + mixed_match);
    // The apostrophe would end a quoted SQL text if the name were pasted into a statement.
    write_text(archive + "it's.vm4", header_of("Spring") + mixed_match);
    write_text(archive + "headless.vm4", mixed_event);
    const Compilation result = compile({"bad.vm4", "it's.vm4", "gone.vm4", "headless.vm4"});
    EXPECT_EQ(result.compiled, 2);
    EXPECT_EQ(result.errors, 2);
    EXPECT_EQ(result.log,
              QStringList(
                  {"failed to add file", "file:bad.vm4, vm4 file invalid",
                   "record 2, match \"Ann Fox/Bo Kim\" - \"Zir Lee/Cy Day\": the match's id cannot be \"x1\"",
                   "", archive + "gone.vm4 not found"}));
    EXPECT_EQ(files_of_build(db), QStringList({"it's.vm4", "headless.vm4"}));
    EXPECT_EQ(db.number("select count(*) from vm4_multiple_schedule"), 1);
    // The only event record of the build comes from headless.vm4, which has no header. A
    // tournament name carried over from it's.vm4, read just before, would show here.
    EXPECT_EQ(db.text("select tn from vm4_multiple_events"), "");

    // The exception passes through compile_build, and the two files and four players of the
    // previous build must still be there afterwards.
    const auto break_off = [](int file) {
        if (file == 2)
            throw std::runtime_error("disk full");
    };
    EXPECT_THROW(compile_build(db, archive, {"headless.vm4", "it's.vm4"}, break_off), std::runtime_error);
    EXPECT_EQ(files_of_build(db).size(), 2);
    EXPECT_EQ(db.number("select count(*) from vm4_multiple_players"), 4);

    // A compile replaces the previous build even when none of its files can be read.
    compile({"bad.vm4"});
    EXPECT_EQ(db.number("select count(*) from vm4_multiple_players"), 0);
}

TEST_F(ResultsArchive, ImportsWithoutReplacingAndDeletes)
{
    write_text(archive + "a.vm4", "old");
    const QString other = folder.path() + "/";
    write_text(other + "a.vm4", "new");
    write_text(other + "b.vm4", mixed_match);
    write_text(other + "letter.vm4", "Dear director");
    write_text(other + "torn.vm4", "x" + mixed_match);
    // The other a.vm4 holds no results, yet the log says that it already exists: the name is
    // looked up before the content is judged.
    const QStringList log = import_results_files(
        {other + "a.vm4", other + "none.vm4", other + "b.vm4", other + "letter.vm4", other + "torn.vm4"},
        archive);
    EXPECT_EQ(log.mid(0, 4), QStringList({"file already exists in vm4 archive: a.vm4",
                                          "vm4 file invalid: none.vm4,the file cannot be read",
                                          "imported: b.vm4", "no results in: letter.vm4"}));
    EXPECT_TRUE(log.last().startsWith("vm4 file invalid: torn.vm4,record 1")) << log.last().toStdString();
    EXPECT_EQ(QDir(archive).entryList(QDir::Files), QStringList({"a.vm4", "b.vm4"}));
    EXPECT_EQ(*read_text(archive + "a.vm4"), "old");

    QDir(archive).mkdir("locked.vm4"); // can't be removed as a file
    // What comes back are the names that could not be removed. A file that is not there at all,
    // such as gone.vm4, is not among them.
    EXPECT_EQ(delete_results_files({"a.vm4", "locked.vm4", "gone.vm4"}, archive), QStringList("locked.vm4"));
    EXPECT_FALSE(QFile::exists(archive + "a.vm4"));
}
