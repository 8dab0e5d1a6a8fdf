// How draws of both kinds are painted, on the screen as in pictures and on paper. Things are placed in twips,
// 15 to a pixel, and painted in pixels.
#pragma once

#include <QPainter>
#include <QString>

constexpr QColor draw_background(192, 192, 192);

QRect in_pixels(const QRect &twips);

// The largest one up to this height in which the text fits on one line, else the smallest one.
QFont fitting_font(const QRect &room, const QString &text, int font_height, bool bold = false);
// The text is made smaller, and in the end cut, to fit.
void paint_text(QPainter &painter, const QRect &room, const QString &text, int font_height,
                Qt::Alignment alignment = Qt::AlignLeft, bool bold = false);
// Where the smallest letters don't fit, the text goes on in a second line. The room is high enough for two.
void paint_in_two_lines(QPainter &painter, const QRect &room, const QString &text, int font_height);
bool fits_in(const QRect &room, const QString &text); // on one line, in the smallest letters
int text_width(const QString &text, int font_height);
constexpr int large_font = 11, small_font = 9; // heights in pixels

void paint_box(QPainter &painter, const QRect &area, const QColor &colour); // with a black frame

QRect handle_area(const QRect &cell); // in its upper right corner; in twips
void paint_handle(QPainter &painter, const QRect &area, bool is_marked);

void paint_site_label(QPainter &painter, const QRect &area); // below a draw, at its right

// What stands above a draw.
struct DrawTitles {
    QString tournament, event;
    bool operator==(const DrawTitles &) const = default;
};
struct TitleHeights {
    int tournament = 240, event = 240;
};
constexpr int draw_left = 75; // of the titles and of everything below them
TitleHeights title_heights(const DrawTitles &titles, int drawsize); // as the fonts are that are there
int bottom_of_titles(const TitleHeights &heights);                  // with the space below
void paint_titles(QPainter &painter, const DrawTitles &titles, int drawsize, const TitleHeights &heights,
                  int width);
