/*
 * Follows the program through its life on disk: the first start in an empty folder, later starts,
 * interrupted ones, and the opening and closing of tournament files. A start is prepare_folders
 * and then open_program_databases, in that order. The OpenTournament tests share a fixture with a
 * tournament already open and check what happens to it when another file is opened, refused or
 * fails halfway. The last test shows that settings are served from memory but written to the
 * database at once.
 */
#include "core/program.h"

#include "core/schema.h"
#include "platform/clock.h"
#include "platform/files.h"
#include "support/failures.h"
#include "support/tournament.h"

#include <QDir>
#include <QFile>
#include <QRegularExpression>
#include <gtest/gtest.h>

namespace {

// A file that is missing gives empty bytes, so "missing before and after" compares as equal.
QByteArray content_of(const QString &path)
{
    QFile file(path);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}

// Returns the message of a standard exception, or an empty text when the steps succeed. Other
// exceptions pass through and fail the test.
template <class Steps>
QString failure(Steps steps)
{
    try {
        steps();
    } catch (const std::exception &error) {
        return QString::fromUtf8(error.what());
    }
    return {};
}

// With the time standing still, request numbers can be compared with fixed text.
struct FixedClock : Clock {
    QDateTime now() const override { return {QDate(2026, 12, 12), QTime(19, 25, 9)}; }
};

} // namespace

TEST(ProgramStart, FillsItsFolderOnceAndKeepsWhatIsThere)
{
    QTemporaryDir folder;
    // Neither of the two folders exists yet, so the start has to make the parent as well.
    const QString path = folder.path() + "/new/program";
    // Qt reports the owner's rights a second time as those of the current user, so both sets are
    // needed for an exact match. Rights for the group or others would make the comparison fail.
    constexpr auto for_owner = QFile::ReadOwner | QFile::WriteOwner | QFile::ReadUser | QFile::WriteUser;
    // The identity is kept outside the blocks, because each block destroys its Program before the
    // next one opens the same folder.
    QString identity;
    {
        Program program(path);
        program.prepare_folders();
        program.open_program_databases();
        identity = program.installation_id;
        EXPECT_TRUE(QRegularExpression("^[0-9a-f]{16}$").match(identity).hasMatch());
        for (const QString &made : {program.program_path, program.working_path, program.init_files_path,
                                    program.website_path, program.vm4_archive_path, program.vm5_archive_path})
            EXPECT_EQ(QFile::permissions(made), for_owner | QFile::ExeOwner | QFile::ExeUser)
                << made.toStdString();
        EXPECT_EQ(QFile::permissions(program.init_files_path + "init.vmd"), for_owner);
        // A changed setting has to survive the next start, whereas the row deleted below must come
        // back with its default of 9.
        program.config.set("on_file_save", "0");
        program.init_db.run("delete from disk_vars where nm='dl.hrs'"); // as before a version that added it
        // One row for each of three peek tables: the second start keeps the multiple players but
        // empties the single players and peek_info.
        program.peek_db.run("insert into vm4_multiple_players (nm) values ('Ann')");
        program.peek_db.run("insert into vm4_single_players (nm) values ('Ann')");
        program.peek_db.run("insert into peek_info (tname) values ('Open')");
        program.close();
    }
    // A subfolder and a stray file go into the working folder; the next start removes the file and
    // leaves the subfolder.
    QDir(path).mkdir("working/kept");
    QFile::copy(path + "/install.id", path + "/working/left_over.txt");
    {
        Program program(path);
        program.prepare_folders();
        program.open_program_databases();
        EXPECT_EQ(program.installation_id, identity);
        EXPECT_EQ(program.config.number("on_file_save"), 0);
        EXPECT_EQ(program.config.number("dl.hrs"), 9);
        EXPECT_EQ(QDir(program.working_path).entryList(QDir::AllEntries | QDir::NoDotAndDotDot),
                  QStringList("kept"));
        EXPECT_TRUE(program.peek_db.exists("select 1 from vm4_multiple_players"));
        EXPECT_FALSE(program.peek_db.exists("select 1 from vm4_single_players"));
        EXPECT_FALSE(program.peek_db.exists("select 1 from peek_info"));
    }
    {
        // The folder is complete by now, so a further start must succeed even while FullDisk is in
        // force.
        const FullDisk full(0);
        Program program(path);
        program.prepare_folders();
        EXPECT_NO_THROW(program.open_program_databases());
    }
}

TEST(ProgramStart, AnInterruptedFirstStartIsMadeGood)
{
    QTemporaryDir folder;
    // The starts share one folder, so each one has to cope with what the one before left behind.
    for (int size : {10, 50000, 150000}) // in the identity, the first and the second database
        EXPECT_TRUE(killed_at(size, [&] {
            Program program(folder.path());
            program.prepare_folders();
        })) << size;
    Program program(folder.path());
    program.prepare_folders();
    program.open_program_databases();
    // A table that was filled halfway and then taken for finished would show fewer rows than
    // these.
    EXPECT_EQ(program.init_db.number("select count(*) from disk_vars"), 185);
    EXPECT_EQ(program.init_db.number("select count(*) from prints"), 30);
}

TEST(ProgramStart, OnlyItsOwnWorkingFolderIsEmptied)
{
    QTemporaryDir folder;
    QDir(folder.path()).mkpath("elsewhere");
    QDir(folder.path()).mkpath("program");
    const QString precious = folder.path() + "/elsewhere/precious.txt";
    // The temporary QFile creates the file and closes it again at the end of the statement.
    ASSERT_TRUE(QFile(precious).open(QFile::WriteOnly));
    // The working folder is a link to another folder here. Emptying it would delete the files at
    // the other end, so the start must refuse.
    QFile::link(folder.path() + "/elsewhere", folder.path() + "/program/working");
    Program program(folder.path() + "/program");
    EXPECT_THROW(program.prepare_folders(), FileError);
    EXPECT_TRUE(QFile::exists(precious));
}

struct OpenTournament : TestTournament, ::testing::Test {};

TEST_F(OpenTournament, ABadFileCostsNothing)
{
    add_player("Ann", "Lee");
    const QString bad = folder.path() + "/bad.vmd";
    // Each function puts a different kind of unfit file at the same path, and the first puts none
    // there.
    const std::pair<const char *, std::function<void()>> files[] = {
        {"missing", [] {}},
        {"cut in half", [&] { QFile::copy(path, bad) && QFile::resize(bad, QFile(path).size() / 2); }},
        {"a text", [&] { QFile::copy(program.program_path + "install.id", bad); }},
        {"settings", [&] { program.init_db.copy_to(bad); }},
        {"another program's players", [&] {
             // This is a sound database and even has a players table, but not with the columns of
             // a tournament, so the name of the table alone cannot be the test.
             Database other;
             other.create(bad);
             other.run("create table players (name text)");
         }}};
    for (const auto &[name, make] : files) {
        // QFile::copy does not overwrite, so the file of the case before has to go first.
        QFile::remove(bad);
        make();
        const QByteArray before = content_of(bad);
        EXPECT_TRUE(failure([&] { program.open_tournament(bad); }).startsWith(bad + " ")) << name;
        EXPECT_EQ(content_of(bad), before) << name;
        // The refusal must come before the current tournament is closed: its path and its player
        // are still there.
        EXPECT_EQ(program.current_db_path, path) << name;
        EXPECT_EQ(db.number("select count(*) from players"), 1) << name;
    }
}

TEST_F(OpenTournament, CheckingChangesNoByte)
{
    const QString other = folder.path() + "/other.vmd";
    db.copy_to(other);
    // SQLite records wal mode in the file itself, and reading such a file normally creates helper
    // files beside it. Both modes are tried because a check could otherwise leave traces in one of
    // them.
    for (const char *mode : {"delete", "wal"}) {
        Database file;
        file.open(other, "players");
        file.run(QString("pragma journal_mode=") + mode);
        // Closing moves what is left in the log into the file, so the bytes read next are the
        // final ones.
        file.close();
        const QByteArray before = content_of(other);
        Program::check_tournament_file(other);
        EXPECT_EQ(content_of(other), before) << mode;
        // The listing would show any helper file left next to the two tournaments.
        EXPECT_EQ(QDir(folder.path()).entryList(QDir::Files), QStringList({"open.vmd", "other.vmd"})) << mode;
    }
}

TEST_F(OpenTournament, OpeningAndClosingWriteNothingIntoATidyFile)
{
    // With compacting on, closing might rewrite the file; one that has nothing to compact must
    // stay the same to the byte.
    program.compact_on = true;
    // The first close settles the changes made by the fixture, so the comparison starts from a
    // tidy file.
    program.close_tournament();
    const QByteArray before = content_of(path);
    program.open_tournament(path);
    program.close_tournament();
    EXPECT_EQ(content_of(path), before);
}

TEST_F(OpenTournament, BringsTheProgramUpToTheFile)
{
    db.run("update tournament set tournament='Spring Open', dates='fri05oct07-sun07oct07'");
    // The highest day index becomes imaxdays, 7. Of the courts 12 and -4 the highest is 12, and
    // the tag does not disturb it.
    db.run("insert into scheduledays (idx, sdate) values (7, 'fri05oct07')");
    db.run("insert into scheduledays_courts (idx, cid) values (7, 12), (7, -4)");
    // Opening has to put the blank day 0 back.
    db.run("delete from scheduledays where idx=0");
    // Both sides have one point and no winner is stored. Opening must see this as finished: the
    // state goes from 2 to 3 and the live number from 1 to 0, which read together as "30".
    db.run("insert into schedule (drawtype, mtttt, mbttt, points1, points2, match_state, day_idx,"
           " matchnumber_live) values ('rr', 'Ann', 'Bo', 1, 1, '2', 7, 1)"); // as before a version
    // These two are left over from the tournament before and must not carry into the next one.
    program.request_counter = 5;
    program.draw_refresh_pending = true;
    program.compact_on = true;
    int dropped = 0;
    QObject::connect(&program.changes, &Changes::work_tables_cleared, [&] { ++dropped; });

    program.open_tournament(path);
    EXPECT_EQ(program.tournament_name, "Spring Open");
    EXPECT_EQ(program.tournament_dates, "fri05oct07-sun07oct07");
    EXPECT_EQ(program.config.text("imaxdays"), "7");
    EXPECT_EQ(program.config.text("imaxcid"), "12");
    EXPECT_EQ(program.config.text("app.last_db_opened"), path);
    EXPECT_EQ(db.number("select count(*) from scheduledays where idx=0"), 1);
    EXPECT_EQ(db.text("select match_state||matchnumber_live from schedule"), "30"); // drawn
    EXPECT_EQ(program.request_counter, 0);
    EXPECT_FALSE(program.draw_refresh_pending);
    EXPECT_GT(dropped, 0);

    program.close_tournament();
    EXPECT_FALSE(program.tournament_open());
    EXPECT_EQ(program.tournament_name + program.tournament_dates, "");
    // A second close with nothing open must do no harm.
    program.close_tournament();
}

TEST_F(OpenTournament, AFailureAfterClosingLeavesNoneOpen)
{
    const QString other = folder.path() + "/other.vmd";
    db.copy_to(other);
    Database file;
    file.open(other, "players");
    // Without its tournament row the file still passes the check, but opening has to insert a new
    // row. The trigger refuses that, so the failure comes after the old tournament has been
    // closed.
    file.run("delete from tournament");
    file.run("create trigger refuse before insert on tournament begin select raise(abort, 'refused'); end");
    file.close();
    EXPECT_EQ(failure([&] { program.open_tournament(other); }), "refused");
    EXPECT_FALSE(program.tournament_open());
    EXPECT_FALSE(db.is_open());
    // The failed attempt must leave the program able to open a file again.
    program.open_tournament(path);
    EXPECT_TRUE(program.tournament_open());
}

TEST_F(OpenTournament, FiltersForgetDeletedEventsAndFolders)
{
    db.run("insert into folders (fid) values (4)");
    db.run("insert into events (eid) values (5)");
    // The first part of a filter says what the second one is: 3 means a folder and 2 an event.
    // With folder 4 and event 5 present, "3^5^" and "2^4^" point to nothing and their id becomes
    // 0. Other kinds, an id of 0 and filters without a second part stay as they are.
    const std::pair<QString, QString> cases[] = {
        {"3^4^1^0^", "3^4^1^0^"},
        {"3^5^1^0^", "3^0^1^0^"},
        {"2^5^1^", "2^5^1^"},
        {"2^4^1^", "2^0^1^"},
        {"1^9^1^", "1^9^1^"},
        {"3^0^1^", "3^0^1^"},
        {"", ""},
        {"2", "2"},
    };
    for (const auto &[stored, kept] : cases)
        for (const char *key :
             {"players_import_export_filter", "players_folders_assign_filter", "players_delete_filter"}) {
            program.config.set(key, stored);
            program.load_saved_filters();
            EXPECT_EQ(program.config.text(key), kept);
        }
}

TEST_F(OpenTournament, RequestsAreNumberedFromTheOpening)
{
    FixedClock clock;
    Replaceable<Clock>::StandIn stand_in(clock);
    // Date and time without separators come first, 12 12 2026 19 25 09, and then the counter. The
    // counter alone tells apart two requests of the same second.
    EXPECT_EQ(program.make_request_sequence(), "121220261925091");
    EXPECT_EQ(program.make_request_sequence(), "121220261925092");
}

TEST(Settings, AreReadFromMemoryAndWrittenOnlyToTheirRows)
{
    TestProgram t;
    QStringList notices;
    t.program.config.notice = [&](const QString &text) { notices.append(text); };
    // Writing an unknown setting gives a notice and no exception, but reading one from loaded
    // settings throws.
    t.program.config.set("unknown", "1");
    EXPECT_EQ(notices, QStringList("cannot find diskvar unknown"));
    EXPECT_THROW(t.program.config.text("unknown"), std::logic_error);
    EXPECT_EQ(Config(t.program.init_db).text("unknown"), "0"); // not loaded yet

    t.program.config.set("addres.onsave", "beep confirm");
    // Text that is no number reads as 0, while the stored words stay complete.
    EXPECT_EQ(t.program.config.number("addres.onsave"), 0);
    EXPECT_FALSE(t.program.config.on("app.text_top"));
    EXPECT_TRUE(t.program.config.on("app.screenscrape"));
    EXPECT_EQ(t.program.config.words(), (Words{"court", "courts", "match", "matches", "c", "m"}));
    // Loading again replaces the values in memory by those in the database, so this shows that set
    // had written its row.
    t.program.config.load();
    EXPECT_EQ(t.program.config.text("addres.onsave"), "beep confirm");
}
