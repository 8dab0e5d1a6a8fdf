// Seeding patterns: which seed stands on which position of a knock-out draw. They lie in "init.vmd" and serve
// every tournament. One pattern of each draw size is its default, which new draws go by.
#pragma once

#include "platform/database.h"

#include <QString>
#include <optional>
#include <vector>

// The seed at position k is at index k-1; 0: none. As many as the draw has positions.
using Seeds = std::vector<qint64>;

struct SeedingPattern {
    qint64 idx = 0;
    QString name;
    int drawsize = 0;
    bool is_default = false;
    bool is_system = false; // came with the program: it can become the default, and never changes
};

// Without a default pattern no position has a seed.
Seeds default_seeds(Database &init_db, int drawsize);

std::vector<SeedingPattern> seeding_patterns(Database &init_db, int drawsize);
std::optional<SeedingPattern> read_seeding_pattern(Database &init_db, qint64 idx);
Seeds seeds_of_pattern(Database &init_db, const SeedingPattern &pattern);

// Why the seed can't be put on the position, as a text that names it, e.g. "seeding 3 already defined" for
// the subject "seeding"; empty: it can. Each seed stands on one position at most, 0 on any number.
QString refuse_seed(const Seeds &seeds, qint64 seed, const QString &subject);

// Each answers why it was refused; empty: done. The names are checked for their characters already.
QString add_seeding_pattern(Database &init_db, const QString &name, const Seeds &seeds); // never the default
QString rename_seeding_pattern(Database &init_db, qint64 idx, const QString &name);
QString delete_seeding_pattern(Database &init_db, qint64 idx); // a system pattern takes a default's place

void save_seeds_of_pattern(Database &init_db, const SeedingPattern &pattern, const Seeds &seeds);
void make_default_pattern(Database &init_db, const SeedingPattern &pattern);
