// The board's own ways to take matches off a court, to the clipboard and from it; and the commands that take
// off many at once. These don't count the matches of the courts anew.
#pragma once

#include "core/courts.h"
#include "schedule/moves.h"

constexpr Removal court_to_unscheduled = {0, true, Removal::Number::Zero, true};
constexpr Removal court_to_clipboard = {cid_clipboard, true, Removal::Number::Next, true};
constexpr Removal unscheduled_to_clipboard = {cid_clipboard, false, Removal::Number::Next, false};
constexpr Removal clipboard_to_unscheduled = {0, false, Removal::Number::Kept, true};
constexpr Removal whole_clipboard_to_unscheduled = {0, false, Removal::Number::Zero, false};

void free_day(Program &program, const QString &day);
void free_court(Program &program, const DayCourt &court);
void gather_to_cb(Program &program, const QString &match_state); // wherever its matches stand; times stay
