// Ann in singles, which are drawn; with Bea in doubles, which are not; and as a reserve in mixed doubles.
#pragma once

#include "support/rows.h"

struct Entries {
    // Events come before entries, because add_entry looks up the name of its event.
    explicit Entries(TournamentRows &rows) : db(rows.db)
    {
        ann = rows.add_player("Ann", "Fox");
        bea = rows.add_player("Bea", "Hall");
        add_event(3, "Open singles", 12.5, true);
        add_event(7, "Open doubles", 10, false);
        add_event(9, "Mixed doubles", 8, false);
        // Carries the name only in the player field, with stray blanks and capitals, to be matched
        // all the same.
        add_entry(3, " ann FOX ", {}, {});
        // The player field abbreviates both names; the full ones stand in the two fields after it.
        add_entry(7, "A Fox/B Hall", "Ann Fox", "Bea Hall");
        add_entry(9, "Ann Fox/C Lee", "Ann Fox", "Cem Lee", true);
    }

    void add_event(qint64 eid, const QString &name, double fee, bool drawn)
    {
        db.insert("events", {{"eid", eid}, {"eventname", name}, {"fee", fee}, {"drawdone", drawn}});
    }
    void add_entry(qint64 eid, const QString &player, const QString &first, const QString &partner,
                   bool reserve = false)
    {
        // No pid is written, so an entry is tied to its players by name unless a test sets one.
        db.insert("evententries", {{"eid", eid},
                                   {"en", db.text("select eventname from events where eid=?", {eid})},
                                   {"player", player},
                                   {"p1name", first},
                                   {"partner", partner},
                                   {"reserve", reserve}});
    }

    // Only a reference: the rows given to the constructor must outlive this object.
    Database &db;
    qint64 ann, bea;
};
