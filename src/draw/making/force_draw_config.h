// A first round made by hand: for each position of the draw an entry or a bye, and the seed that belongs to
// the position.
#pragma once

#include "draw/making/seeding_patterns.h"

struct ForcedEntry {
    qint64 ent_idx = 0; // 0: it stands in the saved configuration, but is no longer in the event
    QString name, country, availability, sex;
};

struct ForcedPosition {
    qint64 seed = 0;                  // 0: none
    std::optional<ForcedEntry> entry; // none: a bye
};

enum class EntryOrder { ByName, AsEntered };

struct ForceDrawConfig {
    qint64 eid = 0;
    std::vector<ForcedPosition> positions;
    std::vector<ForcedEntry> waiting; // the event's entries that stand on no position

    qint64 placed() const; // entries

    // Entries and positions count from 0. Who is displaced takes the place of the new one among the waiting.
    void place(int entry, int position);
    void clear(int position);
    void place_in_order(); // all the waiting, as far as there are positions, which are byes
};

ForceDrawConfig read_force_draw_config(Database &db, qint64 eid); // as it was saved; else without positions
void list_waiting(Database &db, ForceDrawConfig &config, EntryOrder order);
void lay_out_byes(Database &db, ForceDrawConfig &config, const Seeds &seeds);

enum class PositionSeeds { Stored, Ignored };
void save_force_draw_config(Database &db, const ForceDrawConfig &config, PositionSeeds seeds);
