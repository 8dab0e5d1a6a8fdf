// Pictures of draws on paper. Everything here raises std::runtime_error when it can't be printed; each copy
// is a job of its own.
#pragma once

#include "pictures/draw_picture.h"
#include "pictures/printing/print_configurations.h"

// Stretches a picture to the box.
using PaintPicture = std::function<void(QPainter &painter, const QRectF &box)>;
PaintPicture painting(const DrawPicture &picture);
PaintPicture painting(const QImage &image);

void print_picture(const PaintPicture &paint, const Placement &placement, int copies = 1);
// Where the default configuration of the kind wants it.
void print_picture_as(const DrawKind &kind, const PaintPicture &paint, int copies);
// A draw as it is stored, the top half first.
void print_draw(const Records &records, qint64 eid, const PictureOptions &options, int copies = 1);
