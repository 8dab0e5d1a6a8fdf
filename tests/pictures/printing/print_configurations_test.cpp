/*
 * Checks the placements stored in the prints table: which one is the default of a kind, which
 * names are refused and what can be changed. Each test starts with the configurations of a fresh
 * program. Refusals come back as a text, which is empty when the change was made.
 */
#include "pictures/printing/print_configurations.h"

#include "support/print.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

const DrawKind ko4{"ko", 4}, rr4{"rr", 4};
const Placement corner{QPageLayout::Landscape, 0, 1, 50, 100};

struct PrintConfigurations : testing::Test, TestProgram {
    Database &db = program.init_db;

    QString default_of(const DrawKind &kind) { return default_print_configuration(db, kind)->name; }
    // For names that are stored exactly so: the result is used without checking that there is one.
    PrintConfiguration named(const QString &name)
    {
        return *read_print_configuration(db, db.number("select idx from prints where name=?", {name}));
    }
};

} // namespace

TEST_F(PrintConfigurations, EachKindHasItsOwnDefault)
{
    // The spaces around the name are dropped, and adding a configuration does not make it the
    // default.
    EXPECT_EQ(add_print_configuration(db, ko4, " Mine ", corner).idx, 31);
    EXPECT_EQ(default_of(ko4), "system ko4 portrait");
    EXPECT_EQ(print_configurations(db, ko4).back().placement, corner);

    make_default_configuration(db, named("Mine"));
    EXPECT_EQ(default_of(ko4), "Mine");
    db.run("update prints set width=0 where name='Mine'"); // as could be stored once
    // A stored width of 0 is read as 100, the full width.
    EXPECT_EQ(named("Mine").placement.width, 100);
    EXPECT_EQ(default_of(rr4), "system rr4 portrait");
    // The new default replaced the one of its own kind, so the number of defaults stays at 15, and
    // deleting it below hands the role back to the system's.
    EXPECT_EQ(db.number("select count(*) from prints where \"default\"='default'"), 15);

    EXPECT_EQ(delete_print_configuration(db, named("Mine").idx), "");
    EXPECT_EQ(default_of(ko4), "system ko4 portrait");
    EXPECT_EQ(db.number("select count(*) from prints where \"default\"='default'"), 15);
}

TEST_F(PrintConfigurations, NamesAreUniqueAndThoseOfTheSystemStay)
{
    EXPECT_EQ(refuse_configuration_name("  "), "custom configuration requires a name");
    EXPECT_EQ(refuse_configuration_name(" Default "), "custom configuration cannot be named default");
    EXPECT_EQ(refuse_configuration_name("My System 2"),
              "custom configuration cannot contain the word 'system'");
    // "default" is refused only as the whole name, whereas "system" is refused anywhere in it,
    // both in either case.
    EXPECT_EQ(refuse_configuration_name("default 2"), "");

    // Names are compared across kinds and without regard to case, for accented letters too: "élan
    // " for a group of 4 meets "Élan" of a knockout.
    add_print_configuration(db, ko4, "Élan", corner);
    add_print_configuration(db, rr4, "other", corner);
    EXPECT_EQ(add_print_configuration(db, rr4, "élan ", corner).refusal,
              "already have a configuration named :élan");
    EXPECT_EQ(save_print_configuration(db, named("other").idx, "élan", corner),
              "already have an entry with name & élan");
    // A configuration does not stand in its own way when only the case of its name changes. The
    // placement is replaced, the kind stays.
    EXPECT_EQ(save_print_configuration(db, named("other").idx, "OTHER", {}), "");
    EXPECT_EQ(named("OTHER").placement, Placement());
    EXPECT_EQ(named("OTHER").kind, rr4);

    const qint64 system = named("system ko4 portrait").idx;
    EXPECT_EQ(delete_print_configuration(db, system), "cannot delete a system configuration");
    // Saving gives the same answer for a system configuration as for a number that does not exist.
    EXPECT_EQ(save_print_configuration(db, system, "mine", corner), "print record not found");
    EXPECT_EQ(save_print_configuration(db, 1000, "mine", corner), "print record not found");
}
