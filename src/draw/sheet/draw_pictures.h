// What makes pictures of stored draws and prints them. Whoever brings it gives it here; without it the draw
// window's "save to image" and "print" are disabled.
#pragma once

#include <QStringList>
#include <functional>

struct DrawPictures {
    // Writes the event's draw into the folder, a draw in two halves as two files. The paths that were
    // written.
    std::function<QStringList(qint64 eid, const QString &folder)> save;
    std::function<void(qint64 eid)> print;
};

void set_draw_pictures(DrawPictures pictures);
const DrawPictures &draw_pictures();
