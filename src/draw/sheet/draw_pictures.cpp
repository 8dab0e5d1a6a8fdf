/*
 * Holds the one set of picture functions, both empty until set_draw_pictures() replaces them.
 */
#include "draw/sheet/draw_pictures.h"

namespace {

DrawPictures &given_pictures()
{
    static DrawPictures pictures;
    return pictures;
}

} // namespace

void set_draw_pictures(DrawPictures pictures)
{
    given_pictures() = std::move(pictures);
}

const DrawPictures &draw_pictures()
{
    return given_pictures();
}
