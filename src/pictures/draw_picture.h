// The picture of a stored draw: its size and what paints it, into an image or straight onto a page, where the
// letters stay sharp. It shows what was last saved.
#pragma once

#include "core/program.h"
#include "pictures/picture_sizes.h"
#include "pictures/pictured_event.h"

#include <QImage>
#include <QPainter>
#include <functional>
#include <vector>

struct DrawPicture {
    DrawKind kind;
    QSize size;                            // in pixels
    std::function<void(QPainter &)> paint; // at the painter's origin, a unit for each pixel

    void paint_into(QPainter &painter, const QRectF &box) const; // stretched to it, on white
    QImage image() const;
};

struct PictureOptions {
    bool with_countries = false;
    bool in_halves = false; // a knock-out draw of 128 gives two pictures
    bool with_times = false;
    bool with_shades = false; // in a round robin
    Words words = {};
    QString tournament_name = {}; // of the open one
};
PictureOptions picture_options(const Program &program); // as the director has chosen in the draw window

// The top half comes first. None: the event has no match records, or no draw of a size that there is.
std::vector<DrawPicture> make_draw_pictures(const Records &records, qint64 eid,
                                            const PictureOptions &options);
