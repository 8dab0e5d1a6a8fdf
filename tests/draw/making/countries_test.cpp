/*
 * Checks that pull_ar_countries and pull_ar_countries_fd, between them, fill country and ar in
 * evententries and force_draw anew from the players, for the rows of one event.
 */
#include "draw/making/countries.h"

#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

TEST(Countries, are_copied_anew_from_the_players)
{
    TestTournament t;
    for (const char *name : {"ann", "eva", "joe"})
        t.add_player(name, "lee");
    // A restriction of blanks counts as none, so ann gets no dot. A pair gets one dot for each
    // partner who has a restriction.
    t.db.run("update players set country='abc', availabilityrestrictions=' ' where player='ann lee'");
    t.db.run("update players set country='def', availabilityrestrictions='late' where player='eva lee'");
    const struct {
        const char *name, *copied;
    } cases[] = {
        {"ann lee", "abc|"},
        {" EVA Lee", "def|."},
        {"ann lee/eva lee", "abc/def|."},
        {"joe lee", "|"},
        {"eva lee/eva lee", "def/def|.."},
        {"nobody/joe lee", "/|"},
        {"bye", "|"},
    };
    for (const auto &[name, copied] : cases) {
        t.add_entry(1, name);
        t.db.run("insert into force_draw (eid, player) values (1, ?)", {name});
    }
    t.add_entry(1, "ann lee", true);
    t.add_entry(2, "ann lee");
    t.db.run("insert into force_draw (eid, player) values (2, 'ann lee')");
    // Marks the rows first, so that one passed over reads "old|old" and one with nothing to copy
    // reads empty.
    for (const QString table : {"evententries", "force_draw"})
        t.db.run("update " + table + " set country='old', ar='old'");

    pull_ar_countries(t.db, 1);
    pull_ar_countries_fd(t.db, 1);
    for (const QString table : {"evententries", "force_draw"}) {
        const auto copies = t.db.rows("select country||'|'||ar as copied from " + table + " order by rowid",
                                      {}, [](const Row &row) { return row.text("copied"); });
        // The cases were inserted first, so by rowid they lead in both tables.
        for (size_t i = 0; i < std::size(cases); ++i)
            EXPECT_EQ(copies.at(i), cases[i].copied) << cases[i].name;
        for (size_t other = std::size(cases); other < copies.size(); ++other)
            EXPECT_EQ(copies[other], "old|old"); // a reserve, another event
    }
}

} // namespace
