/*
 * Checks the rules behind the draw setup without a window. A setup is read from the entries of one
 * event into seeds, players and reserves, changed in memory by moving and swapping, and written
 * back by save_draw_setup; remove_entries alone changes the database at once. The fixture adds
 * entries straight to the database and reads them back as one string, so both the lists and the
 * stored rows can be compared.
 */
#include "draw/making/draw_config_rules.h"

#include "support/tournament.h"

#include <gtest/gtest.h>
#include <limits>

namespace {

struct DrawConfigRulesTest : testing::Test, TestTournament {
    qint64 eid = add_event("mens singles");

    qint64 add(const QString &name, qint64 seeding = 0, bool reserve = false)
    {
        const qint64 ent_idx = add_entry(eid, name, reserve);
        db.run("update evententries set seeding=? where ent_idx=?", {seeding, ent_idx});
        return ent_idx;
    }
    // Name, seed and reserve flag run together: "Smith (jun) 30" is seed 3 and no reserve.
    QString stored()
    {
        return db.text(
            "select group_concat(player || ' ' || seeding || reserve) from evententries where eid=?", {eid});
    }
    static QString names(const ConfiguredEntries &entries)
    {
        QStringList names;
        for (const ConfiguredEntry &entry : entries)
            names << (entry.seeding ? QString("(%1)").arg(entry.seeding) : "") + entry.name;
        return names.join(',');
    }
};

TEST_F(DrawConfigRulesTest, entries_move_between_seeds_players_and_reserves)
{
    add("Smith (jun)", 5);
    add("cole");
    add("Both", 2, true);
    add("Adams");
    add("Young", 1);
    add("Dunn", 0, true);
    add_entry(add_event("other"), "cole", true);

    DrawSetup setup = read_draw_setup(db, eid);
    // Both has a seed and is a reserve, so it stands in two lists until the setup is saved.
    EXPECT_EQ(names(setup.seeds), "(1)Young,(2)Both,(5)Smith (jun)");
    EXPECT_EQ(names(setup.players), "Adams,cole");
    EXPECT_EQ(names(setup.reserves), "(2)Both,Dunn");
    save_draw_setup(db, setup);
    // Seeds are numbered by their place in the list, where Both still held the second, so Smith
    // (jun) goes from 5 to 3. Both itself ends as a reserve without a seed.
    EXPECT_EQ(stored(), "Smith (jun) 30,cole 00,Both 01,Adams 00,Young 10,Dunn 01");

    setup = read_draw_setup(db, eid);
    move_entries(setup, &DrawSetup::players, &DrawSetup::seeds, {0, 1});
    EXPECT_EQ(names(setup.seeds), "(1)Young,(2)Smith (jun),(3)Adams,(4)cole");
    // Positions count from 0, so this exchanges the third and fourth seeds, Adams and cole.
    swap_seeds(setup, 3, 2);
    move_entries(setup, &DrawSetup::seeds, &DrawSetup::players, {0, 1});
    EXPECT_EQ(names(setup.seeds), "(1)cole,(2)Adams");
    move_entries(setup, &DrawSetup::reserves, &DrawSetup::players, {0});
    // The players are in order of name again after the move: Both, Smith (jun), Young. Position 2
    // is therefore Young.
    move_entries(setup, &DrawSetup::players, &DrawSetup::reserves, {2});
    save_draw_setup(db, setup);
    EXPECT_EQ(stored(), "Smith (jun) 00,cole 10,Both 00,Adams 20,Young 01,Dunn 01");
    // The entry of the same name in the other event must not follow the one that became a seed.
    EXPECT_TRUE(db.exists("select 1 from evententries where player='cole' and reserve=1"));
}

// A forced draw makes a knock-out draw of a round robin, whose scoring mode stays with the event.
TEST_F(DrawConfigRulesTest, a_knockout_draw_has_no_scoring_mode)
{
    db.run("update events set drawtype='ko', pts=2");
    save_draw_setup(db, read_draw_setup(db, eid));
    EXPECT_EQ(db.text("select drawtype || pts from events"), "ko0");
}

TEST_F(DrawConfigRulesTest, the_size_and_what_is_too_many)
{
    constexpr qint64 endless = std::numeric_limits<qint64>::max();
    const QString too_many = "max drawsize is 128", too_many_in_group = "round robin for 2-8 players";
    // A knock-out size is the next power of two: 120 players and 9 qualifiers are 129 and give
    // 256, which is refused. A round robin shows its bare number of players, yet a wildcard still
    // counts towards the limit of 8.
    const struct {
        const char *drawtype;
        size_t players;
        qint64 wildcards, qualifiers;
        QString drawsize, refusal;
    } cases[] = {
        {"ko", 0, 0, 0, "", ""},
        {"ko", 0, 2, 0, "2", ""},
        {"ko", 120, 8, 0, "128", ""},
        {"ko", 120, 0, 9, "256", too_many},
        {"ko", 257, 0, 0, "", too_many},
        {"rr", 8, 0, 0, "8", ""},
        {"rr", 9, 0, 0, "9", too_many_in_group},
        {"rr", 8, 1, 0, "8", too_many_in_group},
    };
    for (const auto &[drawtype, players, wildcards, qualifiers, drawsize, refusal] : cases) {
        DrawSetup setup{eid, drawtype, 0, wildcards, qualifiers, {}, {}, {}};
        setup.players.resize(players);
        // Ten reserves in each case show that they count neither for the size nor for the refusal.
        setup.reserves.resize(10);
        EXPECT_EQ(drawsize_text(setup), drawsize);
        EXPECT_EQ(refuse_draw_setup(setup), refusal);
    }
    // A plain sum of these two would overflow qint64, and the setup must still be refused as too
    // big.
    EXPECT_EQ(refuse_draw_setup({eid, "ko", 0, endless, endless, {}, {}, {}}), too_many);
}

TEST_F(DrawConfigRulesTest, an_entry_is_removed_from_its_event_alone)
{
    const qint64 both = add("Both", 1, true);
    add("Adams");
    add_entry(add_event("other"), "Both");
    DrawSetup setup = read_draw_setup(db, eid);
    remove_entries(db, setup, {both});
    // The entry has to go from both lists it stood in, and from the database without a save.
    EXPECT_EQ(names(setup.seeds) + names(setup.reserves), "");
    EXPECT_EQ(stored(), "Adams 00");
    EXPECT_EQ(db.number("select count(*) from evententries where player='Both'"), 1);
}

} // namespace
