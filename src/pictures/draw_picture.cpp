#include "pictures/draw_picture.h"

#include "pictures/knockout_picture.h"
#include "pictures/round_robin_picture.h"

void DrawPicture::paint_into(QPainter &painter, const QRectF &box) const
{
    painter.save();
    painter.setClipRect(box, Qt::IntersectClip);
    painter.fillRect(box, Qt::white);
    painter.translate(box.topLeft());
    painter.scale(box.width() / size.width(), box.height() / size.height());
    paint(painter);
    painter.restore();
}

QImage DrawPicture::image() const
{
    QImage image(size, QImage::Format_RGB32);
    QPainter painter(&image);
    paint_into(painter, image.rect());
    return image;
}

PictureOptions picture_options(const Config &config)
{
    return {config.on("draw.icc"), config.on("draw.isplit128"), config.on("draw.itimesonimage")};
}

std::vector<DrawPicture> make_draw_pictures(const PictureSource &source, const PictureOptions &options)
{
    const PicturedEvent event = read_pictured_event(source);
    if (!size_of_kind({event.drawtype, event.drawsize}) || event.drawsize < 0)
        return {};
    if (event.drawtype == "rr")
        return {round_robin_picture(source, event, options)};
    return knockout_pictures(source, event, options);
}
