/*
 * Checks that names compare alike in code, through compare_text() and lcase(), and in SQL, through
 * the vmtext collation and the SQL function lcase. One test goes through pairs of names, the other
 * sorts one list both ways and expects the same order.
 */
#include "platform/collation.h"

#include "core/schema.h"

#include <QTemporaryDir>
#include <algorithm>
#include <gtest/gtest.h>

// Names must be alike, or stand in the same order, wherever they are compared.
TEST(Collation, SqlAndCodeCompareAlike)
{
    struct Case {
        const char *left, *right;
        int order;
    };
    // Case and the way an accent is composed make no difference, but an accent itself and a
    // trailing space do. An accent decides only between names otherwise alike: "Östen" comes
    // before "Zoe", yet after "osten".
    const Case cases[] = {
        {"ÉLODIE", "élodie", 0},
        {"Östen", "östen", 0},
        {"E\u0301lodie", "élodie", 0},
        {"ΣΟΦΊΑ", "σοφία", 0},
        {"ΜΑΪ\u0301ΟΥ", "Μαΐου", 0},
        {"ΝΙΚΟΣ ΠΑΠΑΣ", "Νικος Παπας", 0},
        {"İBRAHİM", "Ibrahim", 0},
        {"i\u0307brahi\u0307m", "İbrahim", 0},
        {"Kır", "Kir", 1},
        {"Elodie", "élodie", -1},
        {"ann", "ann ", -1},
        {"Zoe", "Östen", 1},
        {"b", "A", 1},
        {"", "a", -1},
        {"zoë ann", "Zoë Bea", -1},
        {"Ann Fóx", "ann f", 1},
        {"ab", "aB\u0301", -1},
        {"", "", 0},
    };
    QTemporaryDir folder;
    Database db;
    db.create(folder.filePath("names.vmd"));
    for (const Case &c : cases) {
        const QString left = QString::fromUtf8(c.left);
        const QString right = QString::fromUtf8(c.right);
        const auto sign = [](int order) { return (order > 0) - (order < 0); };
        EXPECT_EQ(sign(compare_text(left, right)), c.order) << c.left << " " << c.right;
        // Swapping the sides must turn the sign around, or sorting would depend on the order of
        // the input.
        EXPECT_EQ(sign(compare_text(right, left)), -c.order) << c.left << " " << c.right;
        EXPECT_EQ(lcase(left) == lcase(right), c.order == 0) << c.left << " " << c.right;
        EXPECT_EQ(db.number("select case when a < b then -1 when a > b then 1 else 0 end from "
                            "(select ? collate vmtext as a, ? collate vmtext as b)",
                            {left, right}),
                  c.order)
            << c.left << " " << c.right;
        EXPECT_EQ(db.text("select lcase(?)", {left}), lcase(left));
    }
    EXPECT_TRUE(db.exists("select 1 where lcase(null) is null"));
}

TEST(Collation, ListsStandInTheOrderOfADictionary)
{
    const QStringList ordered = {"adam", "élodie", "Eva", "Oscar", "osten", "Östen", "Zoe"};
    QTemporaryDir folder;
    Database db;
    db.create(folder.filePath("names.vmd"));
    create_tables(db, tournament_tables());
    QStringList names = ordered;
    std::sort(names.begin(), names.end()); // by code point: another order
    // Stored in code point order, so that reading the rows as they were inserted can't pass for
    // sorting.
    for (const QString &name : names)
        db.run("insert into folders (nm) values (?)", {name});

    std::sort(names.begin(), names.end(),
              [](const QString &a, const QString &b) { return compare_text(a, b) < 0; });
    EXPECT_EQ(names, ordered);
    // The query names no collation, so the order comes from how the column was declared.
    const auto read =
        db.rows("select nm from folders order by nm", {}, [](const Row &row) { return row.text("nm"); });
    EXPECT_EQ(QStringList(read.begin(), read.end()), ordered);
}
