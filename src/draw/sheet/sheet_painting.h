// Paints a knock-out draw with any painter: on the screen, into a picture, on paper.
#pragma once

#include "draw/sheet/knockout_sheet.h"
#include "draw/sheet/sheet_layout.h"

#include <optional>

// Of the first round, while the director edits it.
struct MarkedCell {
    SheetPart part; // Name, Country or Seed
    int place;
};

struct SheetLook {
    DrawTitles titles;
    TitleHeights title_heights;
    Words words;
    QColor score_colour = Qt::white;
    bool with_handles = false;
    int marked_handle = -1; // counted from 0; -1: none
    std::optional<MarkedCell> marked_cell;

    // Of a sheet that is one half of a draw.
    int places_above = 0;     // in the other half
    QStringList headers;      // empty: the usual ones
    QStringList final_result; // at most `final_lines`, for `LastColumn::FinalAboveWinner`
};

// What reaches into the area, in pixels. The ground is the caller's.
void paint_sheet(QPainter &painter, const QRect &area, const KnockoutSheet &sheet, const SheetLayout &layout,
                 const SheetLook &look);

QString tool_tip(const SheetCell &cell, const KnockoutSheet &sheet, const Words &words);
