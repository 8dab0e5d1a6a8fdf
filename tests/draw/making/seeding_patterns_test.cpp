/*
 * Tests the stored seeding patterns, which say for each position of a draw which seed stands
 * there, with 0 for none. add() stores a pattern and reads it back for its idx, which the later
 * calls for renaming, deleting or making it the default depend on. The tests work on the program's
 * init_db and look at the default through default_seeds() or default_name().
 */
#include "draw/making/seeding_patterns.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct SeedingPatternsTest : testing::Test, TestProgram {
    Database &db = program.init_db;

    SeedingPattern add(const QString &name, const Seeds &seeds = Seeds(8))
    {
        EXPECT_EQ(add_seeding_pattern(db, name, seeds), "");
        // Takes the last pattern of that size, so it relies on new ones being listed at the end.
        return seeding_patterns(db, static_cast<int>(seeds.size())).back();
    }
    QString default_name(int drawsize)
    {
        // If two patterns of a size were marked, both names would come back joined by a comma, so
        // comparing with one name also proves there is a single default.
        return db.text("select group_concat(nm) from seedposmapping_index where \"default\"=1 and drawsize=?",
                       {drawsize});
    }
};

TEST_F(SeedingPatternsTest, the_default_one_says_where_seeds_stand)
{
    EXPECT_EQ(default_seeds(db, 8), (Seeds{1, 0, 4, 0, 0, 3, 0, 2}));

    const SeedingPattern own = add("own", {0, 1, 0, 0, 2, 0, 0, 0});
    EXPECT_EQ(default_seeds(db, 8), (Seeds{1, 0, 4, 0, 0, 3, 0, 2}));
    make_default_pattern(db, own);
    EXPECT_EQ(default_seeds(db, 8), (Seeds{0, 1, 0, 0, 2, 0, 0, 0}));
    EXPECT_EQ(rename_seeding_pattern(db, own.idx, "renamed"), "");
    // Read again because the own variable still holds the name from before the renaming.
    save_seeds_of_pattern(db, *read_seeding_pattern(db, own.idx), {2, 0, 0, 0, 0, 0, 0, 1});
    EXPECT_EQ(default_seeds(db, 8), (Seeds{2, 0, 0, 0, 0, 0, 0, 1}));
    EXPECT_EQ(default_name(8), "renamed");
    EXPECT_EQ(default_name(16), "system 16");

    db.run("update seedposmapping_index set \"default\"=0");
    // Without a default the result is four zeros, not an empty list.
    EXPECT_EQ(default_seeds(db, 4), Seeds(4));
}

TEST_F(SeedingPatternsTest, names_are_unique_and_say_neither_default_nor_system)
{
    const SeedingPattern own = add("own"), other = add("other");
    const QString reserved = "pattern name cannot contain the word 'default'";
    const struct {
        const char *name;
        QString refusal;
    } cases[] = {
        {"my DEFAULT one", reserved},
        {"Systematic", reserved},
        {" OWN ", " already have a seeding pattern named  OWN "},
    };
    for (const auto &[name, refusal] : cases) {
        EXPECT_EQ(add_seeding_pattern(db, name, Seeds(16)), refusal);
        EXPECT_EQ(rename_seeding_pattern(db, other.idx, name), refusal);
    }
    // A pattern does not clash with its own old name.
    EXPECT_EQ(rename_seeding_pattern(db, own.idx, " Own "), "");
    EXPECT_EQ(read_seeding_pattern(db, own.idx)->name, " Own ");
}

TEST_F(SeedingPatternsTest, a_system_pattern_takes_the_place_of_a_deleted_default)
{
    const SeedingPattern first = add("first"), second = add("second");
    make_default_pattern(db, second);
    EXPECT_EQ(delete_seeding_pattern(db, first.idx), "");
    EXPECT_EQ(default_name(8), "second");

    // Moves the system pattern to a higher idx and adds another own pattern beside it, so that the
    // system one must be picked for what it is and not for being first.
    db.run("update seedposmapping_index set idx=20 where nm='system 8'");
    add("third");
    EXPECT_EQ(delete_seeding_pattern(db, second.idx), "");
    EXPECT_EQ(default_name(8), "system 8");
    EXPECT_EQ(delete_seeding_pattern(db, 20), "cannot delete system pattern");
    EXPECT_FALSE(db.exists("select 1 from seedposmapping where idx=?", {second.idx}));
}

TEST_F(SeedingPatternsTest, a_seed_stands_on_one_position)
{
    const Seeds seeds{1, 0, 0, 3};
    // 0 may stand on several positions, and 4 is the highest seed a draw of 4 allows.
    EXPECT_EQ(refuse_seed(seeds, 0, "seeding"), "");
    EXPECT_EQ(refuse_seed(seeds, 4, "seeding"), "");
    EXPECT_EQ(refuse_seed(seeds, 3, "seeding of"), "seeding of 3 already defined");
    EXPECT_EQ(refuse_seed(seeds, 5, "seeding"),
              "drawsize is =4 you cannot define a seed > number of players in the draw");
}

} // namespace
