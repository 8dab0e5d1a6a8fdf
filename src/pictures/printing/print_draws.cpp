/*
 * Carries pictures to the printer: a picture becomes a paint function, its kind's default
 * configuration gives the placement, and the placement becomes a box on the paper. A stored draw
 * goes this way picture by picture, so each one is placed by its own kind.
 */
#include "pictures/printing/print_draws.h"

#include "core/program.h"
#include "platform/printer.h"

PaintPicture painting(const DrawPicture &picture)
{
    // The function holds its own copy of the picture, so it can be kept after the caller's picture
    // is gone.
    return [picture](QPainter &painter, const QRectF &box) { picture.paint_into(painter, box); };
}

PaintPicture painting(const QImage &image)
{
    return [image](QPainter &painter, const QRectF &box) {
        painter.setRenderHint(QPainter::LosslessImageRendering); // or letters are smeared
        painter.drawImage(box, image);
    };
}

void print_picture(const PaintPicture &paint, const Placement &placement, int copies)
{
    for (int copy = 0; copy < copies; ++copy)
        print_job(placement.orientation, [&](QPainter &painter, const QPagedPaintDevice &paper) {
            // One percent of the paper: on a paper 5000 wide, a left of 10 starts the box at 500.
            const double width = paper.width() / 100.0, height = paper.height() / 100.0;
            paint(painter, {placement.left * width, placement.top * height, placement.width * width,
                            placement.height * height});
        });
}

void print_picture_as(const DrawKind &kind, const PaintPicture &paint, int copies)
{
    const auto configuration = default_print_configuration(program().init_db, kind);
    if (!configuration)
        throw std::runtime_error("no print configuration for " + kind.name().toStdString());
    print_picture(paint, configuration->placement, copies);
}

void print_draw(const Records &records, qint64 eid, const PictureOptions &options, int copies)
{
    // All pictures are made before the first job starts, so a failure here leaves no half of a
    // draw printed.
    const std::vector<DrawPicture> pictures = make_draw_pictures(records, eid, options);
    if (pictures.empty())
        throw std::runtime_error("no match records");
    for (const DrawPicture &picture : pictures)
        print_picture_as(picture.kind, painting(picture), copies);
}
