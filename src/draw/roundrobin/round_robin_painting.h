// The grid of a round robin, painted with any painter: on the screen, in a picture, on paper.
#pragma once

#include "core/words.h"
#include "draw/roundrobin/round_robin.h"
#include "draw/roundrobin/round_robin_layout.h"

struct GridLook {
    DrawTitles titles;
    TitleHeights title_heights;
    Words words;
    bool with_handles = false;
    int marked_handle = -1;       // counted from 0
    bool with_typed_texts = true; // scores and points; on the screen they stand in boxes of their own
    // With full names in marks and standings where they fit, without a colour for winners, and the scoring in
    // a box.
    bool is_picture = false;
    bool with_shades = true; // of captions and of a player's mark against himself
    QString unknown_scoring = "ko";
};

void paint_grid(QPainter &painter, const RoundRobin &draw, const RoundRobinLayout &layout,
                const GridLook &look);

QString player_line(const RoundRobin &draw, int player); // "(2)Ben Bee=B. Bee(den)"
