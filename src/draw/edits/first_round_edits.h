// Edits of the first round of a knock-out draw that is saved and has no unsaved edits. Each ends in a save of
// the whole draw, all in one transaction: load it again afterwards.
#pragma once

#include "draw/making/generator.h"
#include "draw/sheet/knockout_sheet.h"

struct FirstRoundEdit {
    Database &db;
    const Event &event;
    const KnockoutSheet &sheet; // as it was before
    int place;
};

// Whoever leaves the draw goes back to the reserves. Each returns whether entries have changed.
bool put_in_reserve(const FirstRoundEdit &edit, qint64 ent_idx, Countries countries); // takes over the seed
bool put_in_placeholder(const FirstRoundEdit &edit, Placeholder kind);
bool change_short_names(const FirstRoundEdit &edit, const QString &first_round_name,
                        const QString &sub_round_name);
