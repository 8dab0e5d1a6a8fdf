/*
 * Pins down what the tables promise to the code that fills and reads them. Nulls turn into usable
 * values, number columns refuse text, and a table and its peek and browse twins have the same
 * columns. Values that are placed by position and searches that rely on an index are checked too,
 * as both can break through a change of the schema alone.
 */
#include "core/schema.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

struct SchemaTest : TestTournament, ::testing::Test {};

TEST_F(SchemaTest, NoColumnEverHoldsNull)
{
    // The nulls are written out on purpose. In SQLite a plain default steps in only for a column
    // that is left out, so this shows that a given null is replaced as well, with pval becoming
    // '1'.
    db.run("insert into players (pid, player, fid, player_bill, pval) values (1, null, null, null, null)");
    EXPECT_EQ(
        db.number("select count(*) from players where player='' and fid=0 and player_bill=0 and pval='1'"),
        1);
    db.run("insert into schedule (sid) values (1)");
    EXPECT_EQ(db.number("select count(*) from schedule where match_state='1' and matchtime_int=-1 and "
                        "imtttt='' and ipoints1=0"),
              1);
    db.run("insert into rawdoublesentries (rdidx) values (1)");
    EXPECT_EQ(db.text("select p1 || p2 from rawdoublesentries"), "freefree");
}

// Readers of foreign files rely on this refusal.
TEST_F(SchemaTest, ANumberColumnRefusesText)
{
    // A number column in SQLite would by default keep text that it cannot convert. Here the insert
    // must fail instead, also for an empty text and for a fraction in rid.
    EXPECT_THROW(db.run("insert into events (eid, fee) values (1, ?)", {"ten"}), DatabaseError);
    EXPECT_THROW(db.run("insert into events (eid, pts) values (1, ?)", {""}), DatabaseError);
    EXPECT_THROW(program.peek_db.run("insert into vm4_single_schedule (rid) values (?)", {"1.7"}),
                 DatabaseError);
}

TEST_F(SchemaTest, TwinsTakeTheRowsOfTheirTables)
{
    for (const QString table : {"events", "players", "evententries", "rawdoublesentries"})
        for (const QString prefix : {"peek_", "browse_"})
            EXPECT_EQ(column_names(browse_tables(), prefix + table),
                      column_names(tournament_tables(), table));

    // A foreign file may repeat an id.
    program.peek_db.run("insert into peek_players (pid) values (7), (7)");
    EXPECT_EQ(program.peek_db.number("select count(*) from peek_players where pid=7"), 2);
}

TEST_F(SchemaTest, ServiceValuesLandInTheirColumns)
{
    const QStringList columns = column_names(application_tables(), "acct_accountdata");
    // Value n goes to column 4 + n, counted from 0, so value 1 belongs in column 5. A column
    // inserted further ahead would shift the values behind it.
    EXPECT_EQ(columns.value(4 + 1), "del_status");
    EXPECT_EQ(columns.value(4 + 6), "ftpurl");
    EXPECT_EQ(columns.value(4 + 9), "maxbytes");
    EXPECT_EQ(columns.value(4 + 15), "signupemail");
    EXPECT_EQ(columns.value(4 + 19), "pay");
    EXPECT_EQ(columns.value(4 + 20), "last_refresh");
}

TEST_F(SchemaTest, NamesAreFoundByTheirIndex)
{
    // SQLite uses an index on an expression only if the query repeats that expression and its
    // collation. A change to either the index or this way of searching would lead to a scan of the
    // whole table.
    for (const char *table : {"players", "evententries"})
        EXPECT_TRUE(
            db.rows(QString("explain query plan select 1 from %1 where trim(player)=trim(?) collate vmtext")
                        .arg(table),
                    {"ann"}, [](const Row &row) { return row.text("detail"); })
                .at(0)
                .contains("USING INDEX"))
            << table;
}
