// The picture of a round robin: the grid of the draw window, on white.
#pragma once

#include "pictures/draw_picture.h"

DrawPicture round_robin_picture(const Records &records, qint64 eid, const PicturedEvent &event,
                                const PictureOptions &options);
