/*
 * Measures and paints the pieces of a draw: texts that shrink to fit, boxes, handles and titles.
 * Places in twips pass through `in_pixels` before they are painted, while fonts are chosen and
 * measured in pixels. `title_heights` has to be asked before the titles are placed, for
 * `bottom_of_titles` and `paint_titles` both build on its result and have to agree on it.
 */
#include "draw/draw_painting.h"

#include "core/text.h"

#include <QFontMetrics>

namespace {

// In twips, so 8 pixels; the font heights below are in pixels.
constexpr int title_top = 120;
constexpr int title_font = 13;
constexpr int smallest_font = 7;
constexpr const char *site_address = ""; // without one its label isn't seen

QFont font_of_height(int pixels, bool bold = false)
{
    QFont font;
    font.setPixelSize(pixels);
    font.setBold(bold);
    return font;
}

// The narrowest sheet has no room for a long name in the usual size.
int tournament_font(const DrawTitles &titles, int drawsize)
{
    // In a draw of 2, a title of 44 letters starts from 11 pixels and one of 43 still from 13.
    return drawsize == 2 && trim_blanks(titles.tournament).size() > 43 ? large_font : title_font;
}

// The second line begins behind as many words as the first one holds. 0: not even one.
qsizetype start_of_second_line(const QRect &room, const QString &text)
{
    // Goes back from the end to the last blank or comma up to which the text fits. If "Al Day, Zoe
    // Ray" has room for "Al Day," only, this gives 8, where "Zoe" begins; the separators stay in
    // the first line.
    qsizetype start = text.size();
    while (start > 0 &&
           !(QString(" ,").contains(text[start - 1]) && fits_in(room, trim_blanks(text.left(start)))))
        --start;
    return start;
}

} // namespace

QRect in_pixels(const QRect &twips)
{
    // Both edges are rounded, and the size is taken from them, so that neighbours meet without a
    // gap. From 20 to 40 twips gives pixels 1 to 3, and a box that begins at 40 begins at 3; a
    // width of 20 rounded by itself would be 1.
    const auto pixel = [](int position) { return qRound(position / 15.0); };
    const QPoint top_left(pixel(twips.x()), pixel(twips.y()));
    const QPoint end(pixel(twips.x() + twips.width()), pixel(twips.y() + twips.height()));
    return {top_left, QSize(end.x() - top_left.x(), end.y() - top_left.y())};
}

QFont fitting_font(const QRect &room, const QString &text, int font_height, bool bold)
{
    QFont font = font_of_height(font_height, bold);
    // Stops at the smallest height even if the text is still too wide, so callers have to deal
    // with the rest.
    while (font_height > smallest_font && QFontMetrics(font).horizontalAdvance(text) > room.width())
        font.setPixelSize(--font_height);
    return font;
}

void paint_text(QPainter &painter, const QRect &room, const QString &text, int font_height,
                Qt::Alignment alignment, bool bold)
{
    if (text.isEmpty())
        return;
    const QFont font = fitting_font(room, text, font_height, bold);
    const bool fits = QFontMetrics(font).horizontalAdvance(text) <= room.width();
    painter.setFont(font);
    painter.drawText(room, static_cast<int>(alignment | Qt::AlignVCenter) | Qt::TextSingleLine,
                     fits ? text : QFontMetrics(font).elidedText(text, Qt::ElideRight, room.width()));
}

void paint_in_two_lines(QPainter &painter, const QRect &room, const QString &text, int font_height)
{
    // 0 stands for two cases: the text fits on one line, or not even its first word does. Either
    // way `paint_text` gets the whole room, and cuts the text if need be.
    const qsizetype second = fits_in(room, text) ? 0 : start_of_second_line(room, text);
    if (second == 0)
        return paint_text(painter, room, text, font_height);
    QRect line = room;
    line.setHeight(QFontMetrics(font_of_height(smallest_font)).height());
    // The first line ends at the middle of the room and the second begins there. What is too long
    // for the second is cut.
    line.moveBottom(room.center().y());
    paint_text(painter, line, text.left(second), smallest_font);
    line.moveTop(room.center().y());
    paint_text(painter, line, text.mid(second), smallest_font);
}

bool fits_in(const QRect &room, const QString &text)
{
    return text_width(text, smallest_font) <= room.width();
}

int text_width(const QString &text, int font_height)
{
    return QFontMetrics(font_of_height(font_height)).horizontalAdvance(text);
}

void paint_box(QPainter &painter, const QRect &area, const QColor &colour)
{
    painter.setPen(Qt::black);
    painter.setBrush(colour);
    painter.drawRect(area); // its right and lower lines lie on the first ones of the next box
}

QRect handle_area(const QRect &cell)
{
    // 8 pixels.
    constexpr int side = 120;
    return {cell.x() + cell.width() - side, cell.y(), side, side};
}

void paint_handle(QPainter &painter, const QRect &area, bool is_marked)
{
    painter.fillRect(area, is_marked ? Qt::yellow : Qt::red);
}

void paint_site_label(QPainter &painter, const QRect &area)
{
    paint_text(painter, area, site_address, small_font, Qt::AlignRight);
}

TitleHeights title_heights(const DrawTitles &titles, int drawsize)
{
    // From pixels to twips, as the titles are placed in them.
    const auto height = [](const QFont &font) { return QFontMetrics(font).height() * 15; };
    return {height(font_of_height(tournament_font(titles, drawsize))),
            height(font_of_height(title_font, true))};
}

int bottom_of_titles(const TitleHeights &heights)
{
    // With both heights at 240 this is 120 + 240 + 50 + 240 + 200 = 850.
    return title_top + heights.tournament + 50 + heights.event + 200;
}

void paint_titles(QPainter &painter, const DrawTitles &titles, int drawsize, const TitleHeights &heights,
                  int width)
{
    const int room = width - 2 * draw_left;
    // Has to follow the same sum as `bottom_of_titles`, or the space below the event changes.
    const int event_top = title_top + heights.tournament + 50;
    painter.setPen(Qt::black);
    paint_text(painter, in_pixels({draw_left, title_top, room, heights.tournament}),
               trim_blanks(titles.tournament), tournament_font(titles, drawsize));
    paint_text(painter, in_pixels({draw_left, event_top, room, heights.event}), titles.event, title_font,
               Qt::AlignLeft, true);
}
