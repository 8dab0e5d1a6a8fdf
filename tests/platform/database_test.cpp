/*
 * Checks the database class in ordinary use and when things go wrong: full disks, killed
 * processes, lost or replaced files, missing permissions. Each test starts with an open file in a
 * folder of its own, holding an empty table of notes. Faults are brought about on purpose,
 * failure() turns the resulting error into its text, and the notes are then counted, often after
 * opening the file again, to see what survived.
 */
#include "platform/database.h"

#include "support/failures.h"

#include <QDir>
#include <QFile>
#include <QTemporaryDir>
#include <filesystem>
#include <gtest/gtest.h>

namespace {

struct DatabaseTest : ::testing::Test {
    // The order matters: path is made from folder, and db is destroyed first, so the file is
    // closed before its folder is removed.
    QTemporaryDir folder;
    QString path = folder.filePath("test.vmd");
    Database db;

    DatabaseTest()
    {
        db.create(path);
        db.run("create table notes (id integer primary key, note text not null) strict");
        db.close();
        // Opening asks for a table that the file must have, so the table is made before this.
        db.open(path, "notes");
    }

    // Each note is 1000 characters long, 500 zero bytes written as hex, so 100 notes take about
    // 100 kB. The count starts from 1 before it is tested, so even 0 adds one note.
    void add_notes(int count)
    {
        db.run("with recursive n(i) as (select 1 union all select i + 1 from n where i < ?) "
               "insert into notes (note) select hex(zeroblob(500)) from n",
               {count});
    }
    qint64 notes(Database &in) { return in.number("select count(*) from notes"); }
    QStringList files() { return QDir(folder.path()).entryList(QDir::Files, QDir::Name); }

    // The message that the steps fail with; empty: they don't.
    template <class Steps>
    QString failure(Steps steps)
    {
        // Another kind of exception passes through and fails the test.
        try {
            steps();
        } catch (const DatabaseError &error) {
            return error.text();
        }
        return {};
    }
};

} // namespace

TEST_F(DatabaseTest, ValuesComeBackAsTheyWereBound)
{
    db.run("create table kinds (t text, i integer, r real)");
    // The zero character stands before the end, so a text handled as a C string would come back
    // cut short.
    const QString text = QString("O'Brien \"É\"") + QChar(0) + "\r\n";
    EXPECT_EQ(db.run("insert into kinds values (?, ?, ?), (?, ?, ?)",
                     {text, qint64{1} << 40, 0.1, QString(), true, 2.0}),
              2);
    const auto first = db.row("select * from kinds", {}, [](const Row &row) {
        return std::tuple(row.text("t"), row.number("i"), row.real("r"));
    });
    EXPECT_EQ(first, std::tuple(text, qint64{1} << 40, 0.1));
    EXPECT_EQ(db.number("select count(*) from kinds where t='' and i=1"), 1) << "a null text is an empty one";
    EXPECT_EQ(db.run("update kinds set i=0 where i=5"), 0);
    EXPECT_EQ(db.run("delete from kinds"), 2);

    EXPECT_EQ(db.next_id("notes", "id"), 1);
    add_notes(3);
    EXPECT_EQ(db.next_id("notes", "id"), 4);
    // SQLite takes an unbound parameter as null and would quietly delete nothing, so the missing
    // value has to be noticed before the statement runs.
    EXPECT_NE(failure([&] { db.run("delete from notes where id=?"); }), "") << "a forgotten value";
    EXPECT_NE(failure([&] { db.number("select missing from notes"); }), "");
    EXPECT_EQ(notes(db), 3);
}

TEST_F(DatabaseTest, RecordsAreWrittenByColumnName)
{
    db.run("create table matches (sid integer primary key, top text not null default 'free', points real, "
           "\"default\" text) strict");
    for (int sid : {1, 2, 3})
        db.insert("matches", {{"sid", sid}, {"points", 0.5}, {"default", "yes"}});
    EXPECT_EQ(db.update("matches", {{"top", "O'Brien"}, {"points", 2.0}}, "sid>? and points=?", {1, 0.5}), 2);
    const auto lines = db.rows("select * from matches order by sid", {}, [](const Row &row) {
        return row.text("sid") + row.text("top") + row.text("points") + row.text("default");
    });
    EXPECT_EQ(lines, (std::vector<QString>{"1free0.5yes", "2O'Brien2.0yes", "3O'Brien2.0yes"}));
    EXPECT_NE(failure([&] { db.update("matches", {{"topp", "Ann"}}, "sid=1"); }), "") << "a misspelt column";
}

TEST_F(DatabaseTest, AStatementMayBeUsedWhileItIsRead)
{
    add_notes(3);
    const QString sql = "select id from notes order by id";
    qint64 sum = 0;
    db.each(sql, {}, [&](const Row &outer) {
        // Both loops use the same SQL text at once. If the inner one disturbed the outer, the sum
        // would differ from (1+2+3) * (1+2+3) = 36.
        db.each(sql, {}, [&](const Row &inner) { sum += outer.number("id") * inner.number("id"); });
    });
    EXPECT_EQ(sum, 36);
    db.each(sql, {}, [&](const Row &) { EXPECT_NE(failure([&] { db.close(); }), ""); });
    EXPECT_EQ(notes(db), 3);
}

TEST_F(DatabaseTest, KnownStatementsSeeNewColumns)
{
    const auto columns = [&] {
        return db.row("select * from notes", {}, [](const Row &row) { return row.columns(); });
    };
    add_notes(1);
    EXPECT_EQ(columns(), 2);
    // The same query has to notice the new column inside the transaction and its loss after the
    // rollback. An exception that is no DatabaseError undoes the change as well.
    EXPECT_THROW(db.transaction([&] {
        db.run("alter table notes add column more text");
        EXPECT_EQ(columns(), 3);
        throw std::runtime_error("undone");
    }),
                 std::runtime_error);
    EXPECT_EQ(columns(), 2);
}

TEST_F(DatabaseTest, ATransactionHappensWholeOrNotAtAll)
{
    const auto failing = [&] {
        db.transaction([&] {
            add_notes(1);
            throw DatabaseError("no");
        });
    };
    // The outer transaction adds one note, the failed inner one takes back its own alone, and the
    // last adds another: two in all.
    const int answer = db.transaction([&] {
        add_notes(1);
        EXPECT_EQ(failure(failing), "no");
        db.transaction([&] { add_notes(1); });
        return 7;
    });
    EXPECT_EQ(answer, 7);
    EXPECT_EQ(notes(db), 2);

    // The five notes of the finished inner transaction go too, because the failure after it
    // reaches the outer one.
    EXPECT_EQ(failure([&] {
                  db.transaction([&] {
                      db.transaction([&] { add_notes(5); });
                      failing();
                  });
              }),
              "no");
    EXPECT_EQ(notes(db), 2);
}

TEST_F(DatabaseTest, AFullDiskUndoesTheWholeChange)
{
    add_notes(100);
    const qint64 size = QFile(path).size();
    {
        // Leaves room for 20000 bytes, while 5000 notes need about 5 MB.
        FullDisk disk(size + 20000);
        EXPECT_NE(failure([&] { add_notes(5000); }), "");
        // Whoever ignores the failure of one step can't save the others alone.
        EXPECT_NE(failure([&] {
                      db.transaction([&] {
                          db.run("delete from notes where id=1");
                          // With hardly any cache, pages are written during the step, so the disk
                          // is full in the middle of the transaction and not just at its end.
                          db.run("pragma cache_size=1");
                          failure([&] { db.transaction([&] { add_notes(5000); }); });
                          db.run("delete from notes where id=2");
                          add_notes(5000);
                      });
                  }),
                  "");
        EXPECT_EQ(notes(db), 100);
    }
    add_notes(1);
    EXPECT_EQ(notes(db), 101);
    EXPECT_EQ(db.text("pragma integrity_check"), "ok");
    // No journal is left beside the file.
    EXPECT_EQ(files(), QStringList("test.vmd"));
}

TEST_F(DatabaseTest, ACopyTakesThePlaceOfAFileOnlyWhenComplete)
{
    add_notes(2000);
    const QString target = folder.filePath("copy.vmd");
    QFile::copy(path, target);
    add_notes(1);
    {
        FullDisk disk(100000);
        EXPECT_TRUE(failure([&] { db.copy_to(target); }).startsWith("cannot write " + target + ": "));
    }
    EXPECT_EQ(files(), QStringList({"copy.vmd", "test.vmd"}));
    // The process dies after a small part of about 2 MB. The target still holds its 2000 notes,
    // and what was written so far lies in an extra file, which the next complete copy clears away.
    EXPECT_TRUE(killed_at(100000, [&] { db.copy_to(target); }));
    EXPECT_GT(files().size(), 2);
    Database copy;
    copy.open(target, "notes");
    EXPECT_EQ(notes(copy), 2000);
    copy.close();

    db.copy_to(target);
    copy.open(target, "notes");
    EXPECT_EQ(notes(copy), 2001);
    EXPECT_EQ(files(), QStringList({"copy.vmd", "test.vmd"})) << "what the killed copy left is gone";
    EXPECT_EQ(QFile::permissions(target), QFile::permissions(path));

    // The open database must go on writing to the file now at this path: the note added next is
    // found after opening it again, 2001 + 1 = 2002.
    db.copy_to(path);
    add_notes(1);
    db.open(path, "notes");
    EXPECT_EQ(notes(db), 2002) << "a copy onto itself doesn't part the file from its name";
}

TEST_F(DatabaseTest, AFileWhoseProcessWasKilledOpensWithNothingLost)
{
    add_notes(1800);
    // Frees a third of the notes, which gives compacting something to gain.
    db.run("delete from notes where id > 1200");
    const qint64 size = QFile(path).size();
    db.close();

    const std::function<void(Database &)> deeds[] = {
        [](Database &file) { EXPECT_TRUE(file.compact()); },
        [](Database &file) { file.run("update notes set note='changed'"); },
    };
    for (const auto &deed : deeds) {
        for (int percent : {10, 30, 60}) {
            EXPECT_TRUE(killed_at(size * percent / 100, [&] {
                Database file;
                file.open(path, "notes");
                file.run("pragma cache_size=10"); // so that it writes before all is done
                deed(file);
            })) << percent;
            db.open(path, "notes");
            EXPECT_EQ(db.text("pragma integrity_check"), "ok");
            // One count serves both deeds: compacting may lose none of the 1200 notes, and an
            // update cut short may leave none changed.
            EXPECT_EQ(db.number("select count(*) from notes where note<>'changed'"), 1200);
            db.close();
        }
    }
}

TEST_F(DatabaseTest, CompactingRewritesOnlyWhatGainsByIt)
{
    const auto content = [&] {
        QFile file(path);
        return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
    };
    add_notes(1000);
    // A tenth of the notes is too little to gain, so the file stays the same to the byte. With
    // half of them gone it is rewritten and shrinks.
    db.run("delete from notes where id > 900");
    const QByteArray before = content();
    EXPECT_TRUE(db.compact());
    EXPECT_EQ(content(), before);

    db.run("delete from notes where id > 500");
    EXPECT_TRUE(db.compact());
    EXPECT_LT(content().size(), before.size() * 2 / 3);
    EXPECT_EQ(notes(db), 500);
}

TEST_F(DatabaseTest, TextsOrderedByOtherRulesAreOrderedAnew)
{
    db.run("create table players (name text collate binary) strict");
    db.run("create index names on players (name)");
    db.run("insert into players values ('Zoe'), ('adam'), ('Bob')");
    db.run("pragma writable_schema=on");
    // The column now claims the vmtext order, but its index still stands in binary order: Bob,
    // Zoe, adam. A search for "Adam" that meets "Zoe" turns towards "Bob" and misses it.
    db.run("update sqlite_schema set sql=replace(sql, 'binary', 'vmtext')");
    const auto knows_adam = [&] { return db.exists("select 1 from players where name='Adam'"); };
    db.open(path, "players");
    EXPECT_TRUE(db.compact());
    EXPECT_FALSE(knows_adam()) << "the file says that it is ordered by today's rules";

    // Takes away the mark by which the file counts as ordered by today's rules, so that compacting
    // orders it anew.
    db.run("pragma application_id=0");
    EXPECT_TRUE(db.compact());
    EXPECT_TRUE(knows_adam());
}

TEST_F(DatabaseTest, AFileThatIsGoneOrReplacedIsNamedAndCanStillBeCopied)
{
    const QString other = folder.filePath("other.vmd");
    add_notes(3);
    // The copy has three notes and the open file gets a fourth, so the count tells which of them
    // is read after the replacement.
    db.copy_to(other);
    add_notes(1);
    const std::function<void()> losses[] = {
        [&] { QFile::remove(path); },
        [&] { std::filesystem::rename(other.toStdString(), path.toStdString()); },
    };
    for (const auto &lose : losses) {
        EXPECT_FALSE(db.has_lost_file());
        lose();
        EXPECT_TRUE(db.is_last_copy());
        const QString text = path + " is gone or was replaced";
        EXPECT_EQ(failure([&] { add_notes(1); }), text);
        EXPECT_EQ(failure([&] { db.transaction([&] { db.run("delete from notes"); }); }), text);
        // Writing is refused, but the lost file can still be read through the open connection,
        // which is what makes the copy below possible.
        EXPECT_EQ(notes(db), 4);

        db.copy_to(path); // in place of what may be there now
        db.open(path, "notes");
        EXPECT_EQ(notes(db), 4);
    }
}

TEST_F(DatabaseTest, AFileOnAStickThatWasPulledOutIsLost)
{
    add_notes(3);
    pull_out(path.toStdString());
    const QString text = path + " is gone or was replaced";
    // Unlike a removed file, this one can't even be read, so the open database is no copy to
    // rescue anything from.
    EXPECT_EQ(failure([&] { notes(db); }), text);
    EXPECT_EQ(failure([&] { db.transaction([&] { add_notes(1); }); }), text);
    EXPECT_TRUE(db.has_lost_file());
    EXPECT_FALSE(db.is_last_copy());
    db.open(path, "notes"); // plugged in again
    EXPECT_EQ(notes(db), 3);
    EXPECT_FALSE(db.has_lost_file());
}

TEST_F(DatabaseTest, AFileThatIsBackAsItWasIsNoLoss)
{
    add_notes(3);
    const QString same = folder.filePath("same.vmd");
    ASSERT_TRUE(QFile::copy(path, same));
    // The name now leads to another file with the same content: the file counts as lost, but the
    // open one isn't the last copy.
    std::filesystem::rename(same.toStdString(), path.toStdString());
    EXPECT_TRUE(db.has_lost_file());
    EXPECT_FALSE(db.is_last_copy());
}

TEST_F(DatabaseTest, NothingIsWrittenOnceAnotherDiskIsInTheFilesPlace)
{
    const QTemporaryDir other_disk("/dev/shm/vellomark");
    const QString stick = folder.filePath("stick");
    const QString on_stick = stick + "/test.vmd";
    // The link plays the place where a stick is mounted. Pointing it to a folder in shared memory
    // puts another file system there, with an equal file on it.
    ASSERT_TRUE(QFile::link(folder.path(), stick));
    db.open(on_stick, "notes");
    add_notes(3);
    ASSERT_TRUE(QFile::copy(path, other_disk.filePath("test.vmd")));
    ASSERT_TRUE(QFile::remove(stick) && QFile::link(other_disk.path(), stick));

    const QString text = on_stick + " is gone or was replaced";
    EXPECT_EQ(failure([&] { db.run("delete from notes"); }), text);
    EXPECT_EQ(failure([&] { db.transaction([&] { add_notes(1); }); }), text);
    db.copy_to(folder.filePath("rescued.vmd"));
    db.open(folder.filePath("rescued.vmd"), "notes");
    EXPECT_EQ(notes(db), 3);
}

TEST_F(DatabaseTest, WhatCannotBeOpenedIsNamed)
{
    add_notes(100);
    db.close();
    const auto write = [&](const QString &name, const QByteArray &content) {
        QFile file(folder.filePath(name));
        EXPECT_TRUE(file.open(QFile::WriteOnly));
        file.write(content);
    };
    QFile whole(path);
    ASSERT_TRUE(whole.open(QFile::ReadOnly));
    const QByteArray content = whole.readAll();
    // One file is cut in half; the next keeps its length but has its last 4096 bytes blanked.
    // SQLite takes a file of no bytes for an empty database, so the missing table alone gives that
    // one away.
    write("half.vmd", content.first(content.size() / 2));
    write("page.vmd", content.first(content.size() - 4096) + QByteArray(4096, '\0'));
    write("letter.vmd", QByteArray("Dear director,\r\n").repeated(100));
    write("empty.vmd", "");

    const std::pair<QString, QString> cases[] = {
        {"missing.vmd", " not found"},     {"", " not found"},
        {"half.vmd", " is damaged"},       {"page.vmd", " is damaged"},
        {"letter.vmd", " is no database"}, {"empty.vmd", " is a file of another kind, it has no table notes"},
    };
    for (const auto &[name, reason] : cases) {
        const QString file = folder.path() + "/" + name;
        EXPECT_EQ(failure([&] { db.open(file, "notes"); }), file + reason);
        // A failed opening leaves nothing open, not even the database of an earlier case.
        EXPECT_FALSE(db.is_open());
        EXPECT_EQ(failure([&] { db.number("select 1"); }), "no database open");
    }
    EXPECT_NE(failure([&] { db.create(path); }), "");
}

TEST_F(DatabaseTest, MissingPermissionsAreNamed)
{
    db.close();
    // The digits stand for owner, user, group and others; in each 4 is read, 2 write and 1
    // execute. The file may be written here but its folder may not, and SQLite needs to put a
    // journal there. The checks run as a plain user because root passes over such permissions.
    QFile::setPermissions(path, QFile::Permissions(0x6666));
    QFile::setPermissions(folder.path(), QFile::Permissions(0x5555));
    EXPECT_TRUE(as_plain_user([&] {
        return failure([&] { db.open(path, "notes"); }) == "the folder of " + path + " is write protected" &&
               failure([&] { db.create(folder.filePath("new.vmd")); }).startsWith("cannot write ");
    }));
    // The folder is opened up again, so that the next refusals come from the file itself.
    QFile::setPermissions(folder.path(), QFile::Permissions(0x7777));
    QFile::setPermissions(path, QFile::Permissions(0x4444));
    EXPECT_TRUE(as_plain_user(
        [&] { return failure([&] { db.open(path, "notes"); }) == path + " is write protected"; }));
    QFile::setPermissions(path, QFile::Permissions(0x2222));
    EXPECT_TRUE(
        as_plain_user([&] { return failure([&] { db.open(path, "notes"); }) == path + " cannot be read"; }));
}
