/*
 * Draws a knock-out sheet onto whatever painter it is given, and supplies the tool tips for the
 * same cells. paint_sheet puts down the titles, the timestamp and the site label, then walks the
 * layout's cells in their stored order, so that later cells lie over earlier ones. Cells outside
 * the wanted area are skipped. SheetPainter joins three sources for the rest: the cell says where
 * and which part, the sheet says what stands there, and the look says how it is shown. Areas stay
 * in twips until the moment of painting, when in_pixels converts them.
 */
#include "draw/sheet/sheet_painting.h"

#include "core/names.h"

namespace {

constexpr QColor edited_colour(255, 255, 192);

// What an open place of a later round shows: when the match is played that fills it.
TimeTexts open_place(const SheetCell &cell, const KnockoutSheet &sheet, const Words &words)
{
    // A place has the same number as the match that fills it, one round earlier: place 3 of round
    // 2 waits for match 3 of round 1. The cell must therefore be of round 2 or later.
    return time_texts(sheet.match(cell.round - 1, cell.number).play, words);
}

QString name_text(const SheetCell &cell, const KnockoutSheet &sheet, const Words &words)
{
    const Side &side = sheet.side(cell.round, cell.number);
    // Round 1 is settled first because no earlier match feeds it: an open place there shows its
    // own first_round_name, and open_place would ask for a match of round 0.
    if (cell.round == 1)
        return side.first_round_name;
    return side.is_open() ? open_place(cell, sheet, words).caption : side.sub_round_name;
}

class SheetPainter {
public:
    SheetPainter(QPainter &painter, const KnockoutSheet &sheet, const SheetLayout &layout,
                 const SheetLook &look)
        : painter_(painter), sheet_(sheet), layout_(layout), look_(look)
    {
    }

    void paint(const SheetCell &cell)
    {
        const QRect area = in_pixels(cell.area);
        switch (cell.part) {
        case SheetPart::Header: // the first row covers its lower edge
            return write(area.translated(0, -2), header(cell.round));
        case SheetPart::Position:
            // On the lower half of a draw the numbers go on from the upper one: with 32 places
            // above, the first place here reads 33.
            return write_in_box(area, QString::number(look_.places_above + cell.number), large_font);
        case SheetPart::Country: {
            const QString country = sheet_.side(1, cell.number).country;
            // A country text that is_single_country turns down leaves the box empty, but the box
            // is still painted; tool_tip gives the text unshortened.
            return write_in_box(area, is_single_country(country) ? country : "", small_font, colour(cell));
        }
        case SheetPart::Seed:
            return write_in_box(area, sheet_.side(1, cell.number).seeding, small_font, colour(cell));
        case SheetPart::Connector:
            return paint_box(painter_, area, Qt::white);
        case SheetPart::Name:
            // The fill must come before the text, which it would otherwise cover. It starts one
            // pixel in, leaving the left and top edges as they were painted.
            if (is_marked(cell))
                painter_.fillRect(area.adjusted(1, 1, 0, 0), edited_colour);
            return write(room_for_name(cell), name_text(cell, sheet_, look_.words));
        case SheetPart::Score:
            painter_.fillRect(area, look_.score_colour);
            return write_score(area, sheet_.match(cell.round, cell.number).score);
        case SheetPart::Handle:
            // The layout lists handles whether or not they are wanted, so the look decides here.
            // With marked_handle at -1 none is painted as marked.
            if (look_.with_handles)
                paint_handle(painter_, area,
                             sheet_.match_index(cell.round, cell.number) == look_.marked_handle);
            return;
        case SheetPart::Final:
            return write_final(area);
        }
    }

private:
    QString header(int round) const
    {
        // Rounds count from 1 and the list from 0. A list shorter than the number of columns
        // leaves the remaining headers blank, as value() gives an empty string beyond the end.
        return look_.headers.isEmpty() ? header_text(round, sheet_.winner_round())
                                       : look_.headers.value(round - 1);
    }

    // In the first two rounds the handle of a match reaches into the line of its top side.
    QRect room_for_name(const SheetCell &cell) const
    {
        const QRect room = in_pixels(cell.area);
        // Odd places are the top sides: in round 1, places 1 and 3 give up the handle's width at
        // their right end, while 2 and 4 keep the full line.
        const bool is_beside_handle = look_.with_handles && cell.round <= 2 && cell.number % 2 == 1;
        return is_beside_handle ? room.adjusted(0, 0, -in_pixels(handle_area(cell.area)).width(), 0) : room;
    }

    // The part has to match as well as the place, so that marking the seed of place 5 leaves its
    // name and country uncoloured. Later rounds are never marked.
    bool is_marked(const SheetCell &cell) const
    {
        const auto &marked = look_.marked_cell;
        return marked && cell.round == 1 && marked->part == cell.part && marked->place == cell.number;
    }

    QColor colour(const SheetCell &cell) const { return is_marked(cell) ? edited_colour : QColor(Qt::white); }

    void write(const QRect &area, const QString &text)
    {
        painter_.setPen(Qt::black);
        paint_text(painter_, area.adjusted(2, 0, -1, 0), text, large_font);
    }

    void write_score(const QRect &area, const QString &score)
    {
        painter_.setPen(Qt::black);
        paint_in_two_lines(painter_, area.adjusted(2, 0, -1, 0), score, large_font);
    }

    void write_final(const QRect &area)
    {
        // The height is divided in whole pixels: an area 103 high gives five lines of 20 and
        // leaves 3 unused at the bottom. A sixth text would be written below the area.
        QRect line(area.topLeft(), QSize(area.width(), area.height() / final_lines));
        for (const QString &text : look_.final_result) {
            write_score(line, text);
            line.translate(0, line.height());
        }
    }

    void write_in_box(const QRect &area, const QString &text, int font_height,
                      const QColor &colour = Qt::white)
    {
        paint_box(painter_, area, colour);
        paint_text(painter_, area.adjusted(2, 0, -1, 0), text, font_height, Qt::AlignHCenter);
    }

    // Held by reference, so a SheetPainter must not outlive the call of paint_sheet that makes it.
    QPainter &painter_;
    const KnockoutSheet &sheet_;
    const SheetLayout &layout_;
    const SheetLook &look_;
};

} // namespace

void paint_sheet(QPainter &painter, const QRect &area, const KnockoutSheet &sheet, const SheetLayout &layout,
                 const SheetLook &look)
{
    paint_titles(painter, look.titles, sheet.drawsize(), look.title_heights, layout.size().width());
    paint_text(painter, in_pixels(layout.timestamp()), sheet.timestamp_text, small_font);
    paint_site_label(painter, in_pixels(layout.site_label()));

    SheetPainter cells(painter, sheet, layout, look);
    // One pixel more on every side, so that cells which just touch the area are painted too: for
    // an area starting at x = 100, a cell whose last pixel is 99 still counts.
    const QRect reached = area.adjusted(-1, -1, 1, 1);
    for (const SheetCell &cell : layout.cells())
        if (in_pixels(cell.area).intersects(reached))
            cells.paint(cell);
}

QString tool_tip(const SheetCell &cell, const KnockoutSheet &sheet, const Words &words)
{
    switch (cell.part) {
    case SheetPart::Country:
        return sheet.side(1, cell.number).country;
    case SheetPart::Name: {
        const Side &side = sheet.side(cell.round, cell.number);
        // An open place of a later round tells about the match that will fill it. In round 1 there
        // is no such match, and an open place gives an empty tip.
        return cell.round > 1 && side.is_open() ? open_place(cell, sheet, words).tool_tip : side.name;
    }
    case SheetPart::Score:
        return sheet.match(cell.round, cell.number).long_score;
    case SheetPart::Handle:
        return handle_text(sheet.match(cell.round, cell.number).play, words);
    case SheetPart::Connector:
        return cell.round >= 7 ? QString::number(cell.area.height()) : QString();
    default:
        return {};
    }
}
