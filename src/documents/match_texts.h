// What documents tell of a match's sides and score, as far as the director wants to see it.
#pragma once

#include "draw/side.h"

struct ShownDetails {
    bool countries = false, seeding = false, short_score = false, long_score = false;
};

// Both take a row of a match table.
QString detailed_side(const Row &match, Half half, const ShownDetails &shown); // "Ann Fox(gbr)(1)"

// "6-3 6-4~63 64". A score that is made of points begins with those of the side that is named first.
QString score_text(const Row &match, const ShownDetails &shown, Half first = Half::Top);
