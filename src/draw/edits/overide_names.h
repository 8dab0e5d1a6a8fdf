// The dialog for the two short names of a place in the first round of a knock-out draw.
#pragma once

#include "draw/edits/first_round_checks.h"
#include "draw/sheet/knockout_view.h"

#include <optional>

std::optional<ShortNames> ask_short_names(KnockoutView &view, int place); // none: nothing is to change
