// One side of a match, with the seven values that a match record keeps of it.
#pragma once

#include "core/names.h"

#include <QString>

struct Side {
    QString name; // in full: a player, a team, two partners joined by "/", or "bye", "wildcard", "qualifier"
    QString first_round_name; // how round 1 shows it
    QString sub_round_name;   // how the later rounds show it
    QString country;          // a pair's two joined by "/"
    QString seeding;          // a number, "wc", "q", "ll" or none
    QString availability;     // a "." for each partner who can't play at all times
    QString sex;              // "m", "f", "mm", "mf", "fm", "ff" or none

    bool is_open() const { return name.isEmpty(); } // nobody has reached this place yet
    bool operator==(const Side &) const = default;
};

enum class Half { Top, Bottom };

Side side_of_row(const Row &match, Half half); // as it was last saved

Side side_of_entry(const Row &entry); // still without short names and seeding
Side side_of_placeholder(Placeholder kind);
