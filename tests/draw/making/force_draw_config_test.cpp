/*
 * Checks the setup of a forced draw, in which entries are put on positions by hand. Reading gives
 * a config with positions and a waiting list; placing and clearing move entries between the two in
 * memory, and save_force_draw_config writes the positions to force_draw. The tests compare both
 * lists as text after each step, and the stored rows after saving.
 */
#include "draw/making/force_draw_config.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

struct ForceDrawConfigTest : testing::Test, TestTournament {
    qint64 eid = add_event("mens doubles", "doubles");

    ForceDrawConfigTest()
    {
        for (const char *name : {"Cole", "Adams", "Dunn", "Baker"})
            add_entry(eid, name);
        // Gives each entry values of its own, so the stored rows show that saving takes them along
        // with the name.
        db.run("update evententries set country=lower(player), ar='.', psex='male'");
    }

    static QString waiting(const ForceDrawConfig &config)
    {
        QStringList names;
        for (const ForcedEntry &entry : config.waiting)
            names << entry.name;
        return names.join(',');
    }
    // Each position as its seed followed by its entry, so a bare "0" is an empty position without
    // a seed.
    static QString placed(const ForceDrawConfig &config)
    {
        QStringList names;
        for (const ForcedPosition &position : config.positions)
            names << QString::number(position.seed) + (position.entry ? position.entry->name : "");
        return names.join(',');
    }
    QString stored()
    {
        return db.text("select group_concat(pos || seed || player || country || ar || psex) from force_draw "
                       "where eid=?",
                       {eid});
    }
};

TEST_F(ForceDrawConfigTest, an_entry_stands_on_one_position_or_waits)
{
    ForceDrawConfig config = read_force_draw_config(db, eid);
    lay_out_byes(db, config, {1, 0, 0, 2});
    EXPECT_EQ(waiting(config), "Adams,Baker,Cole,Dunn");

    // The first number is the place in the waiting list, the second the position: of Adams, Baker,
    // Cole and Dunn, this puts Baker on the first position.
    config.place(1, 0);
    EXPECT_GT(config.placed(), 0);
    config.place(2, 0); // Dunn, in place of Baker
    EXPECT_EQ(placed(config), "1Dunn,0,0,2");
    // Whoever is replaced goes to the end of the waiting list, which keeps its order until it is
    // listed again.
    EXPECT_EQ(waiting(config), "Adams,Cole,Baker");
    list_waiting(db, config, EntryOrder::AsEntered);
    EXPECT_EQ(waiting(config), "Cole,Adams,Baker");
    config.clear(0);
    // This position is empty, and clearing it must add nobody to the waiting list.
    config.clear(1);
    EXPECT_EQ(waiting(config), "Cole,Adams,Baker,Dunn");
    EXPECT_EQ(config.placed(), 0);

    // A new layout sends everyone back to waiting, in order of name again, so Adams and Baker come
    // first.
    lay_out_byes(db, config, {1, 2});
    config.place_in_order();
    EXPECT_EQ(placed(config), "1Adams,2Baker");
    EXPECT_EQ(waiting(config), "Cole,Dunn");
    lay_out_byes(db, config, Seeds(8));
    config.place_in_order();
    EXPECT_EQ(placed(config), "0Adams,0Baker,0Cole,0Dunn,0,0,0,0");
    EXPECT_EQ(waiting(config), "");
}

TEST_F(ForceDrawConfigTest, only_saving_replaces_what_is_stored)
{
    const QString pair = QString(60, 'x') + '/' + QString(60, 'y');
    db.run("update evententries set player=? where player='Adams'", {pair});
    ForceDrawConfig config = read_force_draw_config(db, eid);
    lay_out_byes(db, config, {1, 0, 0, 2});
    config.place(3, 0);
    config.place(1, 2);
    save_force_draw_config(db, config, PositionSeeds::Stored);
    // Position and seed run together: "11" is position 1 with seed 1, and "42bye" is position 4
    // with seed 2. A seed of 0 is stored as empty, and an empty position as a bye.
    EXPECT_EQ(stored(), "11" + pair + "adams.male,2bye,3Colecole.male,42bye");

    // Changes the config but does not save it, so reading again must bring back the four positions
    // from before.
    lay_out_byes(db, config, Seeds(2));
    config = read_force_draw_config(db, eid);
    EXPECT_EQ(placed(config), "1" + pair + ",0,0Cole,2");
    EXPECT_EQ(waiting(config), "Baker,Dunn");

    save_force_draw_config(db, config, PositionSeeds::Ignored);
    EXPECT_EQ(stored(), "1" + pair + "adams.male,2bye,3Colecole.male,4bye");
}

TEST_F(ForceDrawConfigTest, who_left_the_event_cannot_be_placed_again)
{
    ForceDrawConfig config = read_force_draw_config(db, eid);
    lay_out_byes(db, config, Seeds(2));
    config.place_in_order();
    save_force_draw_config(db, config, PositionSeeds::Stored);
    db.run("delete from evententries where player in ('Adams', 'Baker')");

    config = read_force_draw_config(db, eid);
    // Both are still shown, as the positions come from what was saved and not from the entries.
    EXPECT_EQ(placed(config), "0Adams,0Baker");
    config.place(0, 0);
    config.clear(1);
    EXPECT_EQ(placed(config), "0Cole,0");
    // Adams was replaced and Baker cleared, yet neither waits, since they are no longer entries of
    // the event.
    EXPECT_EQ(waiting(config), "Dunn");
}

TEST_F(ForceDrawConfigTest, an_entry_is_known_by_its_name_without_outer_blanks)
{
    db.run("insert into force_draw (eid, pos, player) values (?1, 1, ' adams'), (?1, 2, 'Bye '), (?1, 3, ' "
           "'), (?1, 4, 'Ann Lee/')",
           {eid});
    add_nameless_entries(eid);
    ForceDrawConfig config = read_force_draw_config(db, eid);
    // A bye and a blank name both read as an empty position, whatever the blanks or capitals.
    EXPECT_EQ(placed(config), "0 adams,0,0,0Ann Lee/");
    config.clear(3);
    // " adams" still holds its position, so Adams does not wait. "Ann Lee/" is cleared but not
    // offered again, nor are the entries without a name.
    EXPECT_EQ(waiting(config), "Baker,Cole,Dunn");
}

} // namespace
