// Results entered in the sheet of a knock-out draw by clicking names.
#pragma once

#include "draw/sheet/knockout_sheet.h"

// A click that means nothing neither refuses nor changes anything.
struct SheetEdit {
    QString refusal;
    std::vector<SheetPlace> changed; // as `store_sheet_edits` wants them
};

// The side on this place has won its match, also in place of the other one.
SheetEdit send_on(KnockoutSheet &sheet, SheetPlace place);

// The match that brought a side to this place is undecided again. Its score stays.
SheetEdit take_back(KnockoutSheet &sheet, SheetPlace place);

// Whoever meets a bye is in the next round, as far as that leads. Two byes leave one behind them.
std::vector<SheetPlace> send_byes_through(KnockoutSheet &sheet);
