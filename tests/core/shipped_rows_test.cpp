/*
 * Checks the rows that are already in the init database when a program starts: seed positions,
 * print layouts, countries and settings. The tests only read them, through the db of ShippedRows.
 * The expected numbers are written out, so a change to the shipped rows has to be repeated here.
 */
#include "platform/collation.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

struct ShippedRows : TestProgram, ::testing::Test {
    Database &db = program.init_db;

    std::vector<qint64> lines_of_seeds(int drawsize)
    {
        return db.rows("select pos from seedposmapping where nm=? and seed>0 order by seed",
                       {"system " + QString::number(drawsize)},
                       [](const Row &row) { return row.number("pos"); });
    }
};

TEST_F(ShippedRows, SeedsStandOnTheirUsualLines)
{
    const std::pair<int, std::vector<qint64>> patterns[] = {
        {2, {1, 2}},
        {4, {1, 4}},
        {8, {1, 8, 6, 3}},
        {16, {1, 16, 12, 5, 8, 9, 13, 4}},
        {32, {1, 32, 24, 9, 16, 17, 25, 8, 5, 28, 20, 13, 12, 21, 29, 4}},
        {64, {1, 64, 48, 17, 32, 33, 49, 16, 9,  56, 40, 25, 24, 41, 57, 8,
              5, 60, 44, 21, 28, 37, 53, 12, 13, 52, 36, 29, 20, 45, 61, 4}},
        {128, {1,  128, 96, 33, 64, 65, 97,  32, 17, 112, 80, 49, 48, 81, 113, 16,
               9,  120, 88, 41, 56, 73, 105, 24, 25, 104, 72, 57, 40, 89, 121, 8,
               5,  124, 92, 37, 60, 69, 101, 28, 21, 108, 76, 53, 44, 85, 117, 12,
               13, 116, 84, 45, 52, 77, 109, 20, 29, 100, 68, 61, 36, 93, 125, 4}},
    };
    for (const auto &[drawsize, lines] : patterns) {
        EXPECT_EQ(lines_of_seeds(drawsize), lines) << drawsize;
        // Lines without a seed need a row too: a draw of 16 has 8 seeds but 16 rows. A second
        // default layout of the same size with rows of its own would raise the count.
        EXPECT_EQ(db.number("select count(*) from seedposmapping join seedposmapping_index using (idx) "
                            "where drawsize=? and \"default\"=1 and system=1",
                            {drawsize}),
                  drawsize);
    }
}

TEST_F(ShippedRows, EveryKindOfDrawHasOneDefaultPrint)
{
    EXPECT_EQ(db.number("select count(*) from prints"), 30);
    // A comparison yields 1 or 0 in SQLite, so the sum counts the defaults. The 30 prints form 15
    // groups of type and size, each with two prints of which one is the default.
    EXPECT_EQ(db.number("select count(*) from (select 1 from prints group by drawtype, drawsize "
                        "having sum(\"default\"='default')=1 and count(*)=2)"),
              15);
    const auto numbers = [&](const char *name) {
        return db.row("select * from prints where name=?", {name}, [](const Row &row) {
            return std::vector{row.number("idx"), row.number("drawsize"), row.number("left"),
                               row.number("top"), row.number("width"),    row.number("height")};
        });
    };
    // The numbers are idx, drawsize, left, top, width and height. The size can be negative, as the
    // -64 of print 14 shows.
    EXPECT_EQ(numbers("system ko2 portrait"), (std::vector<qint64>{1, 2, 6, 5, 87, 20}));
    EXPECT_EQ(numbers("system ko-64 landscape"), (std::vector<qint64>{14, -64, 29, 5, 41, 88}));
    EXPECT_EQ(numbers("system rr8 landscape"), (std::vector<qint64>{30, 8, 29, 5, 42, 86}));
}

TEST_F(ShippedRows, CountriesAndSettingsAreComplete)
{
    const auto countries = db.rows("select country from ccodes order by rowid", {},
                                   [](const Row &row) { return row.text("country"); });
    EXPECT_EQ(countries.size(), 210u);
    // The rows are read by rowid, so the table itself has to be in the order of compare_text; a
    // country added at the end would break it.
    EXPECT_TRUE(std::is_sorted(countries.begin(), countries.end(),
                               [](const QString &a, const QString &b) { return compare_text(a, b) < 0; }));
    EXPECT_EQ(db.text("select country from ccodes where code='ger'"), "Germany");
    // glob heeds case in SQLite, so a code with a capital letter would be found here as wrong.
    EXPECT_FALSE(db.exists("select 1 from ccodes where code glob '*[^a-z]*' or length(code)<>3 or "
                           "country glob '*[^A-Za-z -]*'"));
    EXPECT_EQ(db.number("select count(*) from disk_vars"), 185);
}
