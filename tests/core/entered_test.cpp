/*
 * Finds who takes part in events, from the entries and from the doubles requests alike. One test
 * looks up single names, collects them as a set and lists a player's events; the other lists each
 * entrant with its origin. Names are compared by their folded key, so case and outer blanks do not
 * matter.
 */
#include "core/entered.h"

#include "core/names.h"
#include "support/tournament.h"

#include <gtest/gtest.h>

namespace {

TEST(Entered, is_whoever_is_named_in_an_entry_or_a_request)
{
    TestTournament tournament;
    Database &db = tournament.db;
    db.run("insert into evententries (ent_idx, eid, player) values (1, 7, 'Single One')");
    // The halves of "A/B" differ from p1name and partner on purpose: a pair is found by those two
    // columns, so "A" later counts as nobody.
    db.run("insert into evententries (ent_idx, eid, player, p1name, partner)"
           " values (2, 5, 'A/B', 'Pair One', 'Pair Two'), (3, 5, 'C/B', 'Pair Three', 'Pair Two')");
    db.run("insert into rawdoublesentries (rdidx, eid, player, partnername)"
           " values (1, 5, 'Raw One ', 'Raw Two'), (2, 3, 'Single one', '')");

    const QSet<QString> names = names_in_events(db);
    for (const QString name : {" single ONE", "Pair One", "Pair Two", "raw one", "Raw Two"}) {
        EXPECT_TRUE(is_in_event(db, name)) << name.toStdString();
        // The set holds folded keys, so a name has to go through name_key before it is looked up.
        EXPECT_TRUE(names.contains(name_key(name)));
    }
    for (const QString name : {"", "One", "A"}) {
        EXPECT_FALSE(is_in_event(db, name)) << name.toStdString();
        EXPECT_FALSE(names.contains(name));
    }
    // The result is sorted and joins both tables: 3 comes from a request and 7 from an entry. Pair
    // Two is in two entries of event 5, which is still listed once.
    EXPECT_EQ(events_entered(db, "SINGLE one"), (std::vector<qint64>{3, 7}));
    EXPECT_EQ(events_entered(db, "pair two"), std::vector<qint64>{5});
}

TEST(Entered, tells_each_name_of_an_entry_or_a_request_once)
{
    TestTournament tournament;
    // The same steps run on the open tournament and on the peek tables, which have a prefix and
    // their own database.
    for (const QString prefix : {"", "peek_"}) {
        const Records records(prefix.isEmpty() ? tournament.db : tournament.program.peek_db, prefix);
        // "Lions" and "lions " share a key, so that entry yields one name.
        records.db.run("insert into " + records.table("evententries") +
                       " (ent_idx, eid, player, p1name, partner, reserve) values"
                       " (4, 5, 'Ann Lee/Bo Ray', 'Ann Lee', 'Bo Ray', 1), (3, 7, 'Lions', 'lions ', '', 0)");
        records.db.run("insert into " + records.table("rawdoublesentries") +
                       " (rdidx, eid, player, partnername) values (4, 5, 'Ann Lee', 'preq preq')");
        QStringList told;
        for (const Entrant &entrant : entrants(records))
            told << QString("%1 %2 %3 %4%5")
                        .arg(entrant.name)
                        .arg(entrant.eid)
                        .arg(entrant.id)
                        .arg(entrant.in_request ? "request" : "entry", entrant.reserve ? " reserve" : "");
        // Ann Lee appears twice because names are merged within a row and not across rows. The
        // request's "preq preq" is left out.
        EXPECT_EQ(told, (QStringList{"Ann Lee 5 4 entry reserve", "Bo Ray 5 4 entry reserve",
                                     "Lions 7 3 entry", "Ann Lee 5 4 request"}));
    }
}

} // namespace
