// Pictures of knock-out draws: the sheet of the draw window, on white.
#pragma once

#include "pictures/draw_picture.h"

std::vector<DrawPicture> knockout_pictures(const Records &records, qint64 eid, const PicturedEvent &event,
                                           const PictureOptions &options);
