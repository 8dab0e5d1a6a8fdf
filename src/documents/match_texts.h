// What documents tell of a match's sides and score, as far as the director wants to see it.
#pragma once

#include "draw/side.h"

#include <optional>

struct ShownDetails {
    bool countries = false, seeding = false, short_score = false, long_score = false;
};

// Both take a row of a match table.
QString detailed_side(const Row &match, Half half, const ShownDetails &shown); // "Ann Fox(gbr)(1)"
QString score_text(const Row &match, const ShownDetails &shown);               // "6-3 6-4~63 64"

// "Ann Fox* bt Bea Cox"; " vs " while nobody has won.
QString top_against_bottom(const QString &top, const QString &bottom, std::optional<Half> winner);

// Of a played match. A winner who is neither side counts as the bottom one.
Half winner_of_played(const Row &match);
