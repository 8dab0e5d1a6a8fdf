// The first round of a knock-out draw, made by chance.
#pragma once

#include "draw/making/first_round.h"
#include "draw/making/seeding_patterns.h"

struct DrawEntry {
    Side side;
    qint64 seed = 0; // as the director has ranked the entry; 0: not at all
};

// Puts everybody on the positions of a draw, as many as the pattern has, and byes on those that are left.
// Seeds stand where the pattern wants them, and are the first to meet a bye. The draw is the smallest one
// that holds them all.
std::vector<Side> place_by_chance(const std::vector<DrawEntry> &entries, qint64 wildcards, qint64 qualifiers,
                                  const Seeds &pattern);

enum class Countries { AsStored, Refreshed }; // taken anew from the players, and stored with the entries

// Draws the event's entries and its places for wildcards and qualifiers, by the default pattern of their
// number. Stores nothing else.
FirstRound draw_first_round(Database &db, Database &init_db, qint64 eid, Countries countries);
