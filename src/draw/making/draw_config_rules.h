// What an event's draw is to be made from: its type, the entries as seeds, players and reserves, and the
// places kept for wildcards and qualifiers.
#pragma once

#include "platform/database.h"

#include <QString>
#include <vector>

struct ConfiguredEntry {
    qint64 ent_idx = 0;
    QString name;
    qint64 seeding = 0; // as shown: saving numbers the seeds anew in their order
    bool counts = true; // for the size: it can be drawn
    bool operator==(const ConfiguredEntry &) const = default;
};
using ConfiguredEntries = std::vector<ConfiguredEntry>;

struct DrawSetup {
    qint64 eid = 0;
    QString drawtype = "ko"; // or "rr"
    qint64 pts = 0;          // scoring mode of a round robin, 1 to 3
    qint64 wildcards = 0, qualifiers = 0;
    ConfiguredEntries seeds;             // in their order
    ConfiguredEntries players, reserves; // by name
};

DrawSetup read_draw_setup(Database &db, qint64 eid);

// Moves the entries on these lines, counted from 0 and ascending, to the end of the seeds or to their places
// among the others.
using EntryGroup = ConfiguredEntries DrawSetup::*;
void move_entries(DrawSetup &setup, EntryGroup from, EntryGroup to, const std::vector<int> &lines);
void swap_seeds(DrawSetup &setup, int line, int other);

// Of a knock-out draw its size, of a round robin its players; empty: too many, or none for a knock-out.
QString drawsize_text(const DrawSetup &setup);

QString refuse_draw_setup(const DrawSetup &setup); // why it can't be saved; empty: it can
void save_draw_setup(Database &db, const DrawSetup &setup);

// Takes entries out of the event for good.
void remove_entries(Database &db, DrawSetup &setup, const std::vector<qint64> &ent_idxs);
