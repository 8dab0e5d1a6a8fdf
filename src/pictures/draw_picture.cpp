/*
 * Turns a stored event into pictures and draws them to any scale. make_draw_pictures reads the
 * event and hands it to the round robin or the knock-out code; the paint function they supply is
 * run later by paint_into.
 */
#include "pictures/draw_picture.h"

#include "pictures/knockout_picture.h"
#include "pictures/round_robin_picture.h"

void DrawPicture::paint_into(QPainter &painter, const QRectF &box) const
{
    painter.save();
    // Narrows a clip that the painter may already have, and does not replace it.
    painter.setClipRect(box, Qt::IntersectClip);
    painter.fillRect(box, Qt::white);
    painter.translate(box.topLeft());
    // After the move to the box's corner, a picture 800 wide in a box 400 wide is scaled by 0.5.
    // Width and height are scaled separately.
    painter.scale(box.width() / size.width(), box.height() / size.height());
    paint(painter);
    painter.restore();
}

QImage DrawPicture::image() const
{
    QImage image(size, QImage::Format_RGB32);
    QPainter painter(&image);
    // The box is the image itself, so the scale is 1, and the white fill covers pixels that a new
    // QImage leaves uninitialised.
    paint_into(painter, image.rect());
    return image;
}

PictureOptions picture_options(const Program &program)
{
    const Config &config = program.config;
    return {.with_countries = config.on("draw.icc"),
            .in_halves = config.on("draw.isplit128"),
            .with_times = config.on("draw.itimesonimage"),
            .with_shades = config.on("app.fillrrvoids"),
            .words = config.words(),
            .tournament_name = program.tournament_name};
}

std::vector<DrawPicture> make_draw_pictures(const Records &records, qint64 eid, const PictureOptions &options)
{
    const PicturedEvent event = read_pictured_event(records, eid, options.tournament_name);
    // A negative size stands for half a draw, as in picture_of_half, and is refused for a whole
    // event.
    if (!size_of_kind({event.drawtype, event.drawsize}) || event.drawsize < 0)
        return {};
    if (event.drawtype == "rr")
        return {round_robin_picture(records, eid, event, options)};
    return knockout_pictures(records, eid, event, options);
}
