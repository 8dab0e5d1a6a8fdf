/*
 * Paints a round robin with the painter it is given, for the window and for pictures alike.
 * paint_grid paints the titles and then has a GridPainter paint marks, standings, matches, players
 * and scoring, at places that the layout gives in twips and in_pixels turns into pixels. What
 * differs between window and picture is decided by the GridLook. No results are counted here, so
 * marks and standings are those of the draw's last count. player_line makes the text of a line in
 * the list of players.
 */
#include "draw/roundrobin/round_robin_painting.h"

#include "core/names.h"
#include "core/numbers.h"
#include "core/text.h"

namespace {

using Mark = RoundRobinLayout::Mark;
using Column = RoundRobinLayout::Column;

const QColor caption_colour(239, 239, 239); // also of the marks of a player against himself
const QColor winner_colour(255, 255, 128);

// Keeps references to what it is given, so painter, draw, layout and look must outlive it;
// paint_grid makes one for the length of a single call.
class GridPainter {
public:
    GridPainter(QPainter &painter, const RoundRobin &draw, const RoundRobinLayout &layout,
                const GridLook &look)
        : painter_(painter), draw_(draw), layout_(layout), look_(look)
    {
    }

    void paint_marks()
    {
        caption(layout_.mark(0, Mark::Number), "#");
        caption(layout_.mark(0, Mark::Name), "name");
        caption(layout_.mark(0, Mark::Wins), "wins");
        const Standings &standings = draw_.standings();
        for (int player = 1; player <= draw_.drawsize(); ++player) {
            caption(layout_.mark_against(0, player), QString::number(player));
            cell(layout_.mark(player, Mark::Number), QString::number(player));
            name(layout_.mark(player, Mark::Name), player);
            // Players count from 1, has_beaten from 0: row 2, column 3 reads has_beaten[1][2] and
            // shows "1" if player 2 has beaten player 3.
            for (int opponent = 1; opponent <= draw_.drawsize(); ++opponent)
                cell(layout_.mark_against(player, opponent),
                     standings.has_beaten[player - 1][opponent - 1] ? "1" : "0",
                     player == opponent ? shade() : Qt::white);
            cell(layout_.mark(player, Mark::Wins), QString::number(standings.wins[player - 1]));
        }
    }

    void paint_standings()
    {
        caption(layout_.standing(0), "name");
        caption(layout_.standing_points(0), "points");
        int row = 0;
        for (const Standings::Place &place : draw_.standings().places) {
            name(layout_.standing(++row), place.player);
            cell(layout_.standing_points(row), number_text(place.points));
        }
    }

    void paint_matches()
    {
        // Stands in the order of the enum Column, as the index is cast to it: index 5 is
        // Column::Score and gets "score". A column added to the one must be added to the other at
        // the same place.
        const char *const captions[] = {"#",       "time",  "player1", " v ",
                                        "player2", "score", "points1", "points2"};
        for (int column = 0; column < static_cast<int>(std::size(captions)); ++column)
            caption(layout_.match(0, static_cast<Column>(column)), captions[column]);
        for (int number = 1; number <= draw_.matches(); ++number)
            paint_match(number);
    }

    void paint_players()
    {
        paint_box(painter_, in_pixels(layout_.players()), Qt::white);
        for (int player = 1; player <= draw_.drawsize(); ++player)
            write(layout_.player(player), player_line(draw_, player));
    }

    void paint_scoring()
    {
        const bool is_known = draw_.scoring() != Scoring::None;
        const QString text =
            is_known ? "drawtype: rr-" + scoring_text(draw_.scoring()) : look_.unknown_scoring;
        QRect area = in_pixels(layout_.scoring());
        if (look_.is_picture) {
            // In a picture the box is as wide as its text with 3 pixels on either side. The start
            // of the text moves in by 3 after the box is painted, or the box would move with it.
            area.setWidth(text_width(text, large_font) + 6);
            paint_box(painter_, area, Qt::white);
            area.adjust(3, 0, 0, 0);
        }
        painter_.setPen(Qt::black);
        paint_text(painter_, area, text, large_font);
    }

private:
    QColor shade() const { return look_.with_shades ? caption_colour : QColor(Qt::white); }

    void name(const QRect &area, int player)
    {
        const Side &side = draw_.player(player);
        // Measured against room_in, the same rectangle that write paints into, so the answer holds
        // for the place where the name will stand.
        const bool in_full = look_.is_picture && fits_in(room_in(area), side.name);
        cell(area, in_full ? side.name : side.first_round_name);
    }

    void paint_match(int number)
    {
        const RoundRobinMatch &match = draw_.match(number);
        cell(layout_.match(number, Column::Number), QString::number(number));
        cell(layout_.match(number, Column::Time), time_texts(match.play, look_.words).caption);
        side(number, Half::Top, Column::Top);
        cell(layout_.match(number, Column::Versus), "v", Qt::white, Qt::AlignHCenter);
        side(number, Half::Bottom, Column::Bottom);
        if (look_.with_typed_texts) {
            const QRect score = layout_.match(number, Column::Score);
            paint_box(painter_, in_pixels(score), Qt::white);
            paint_in_two_lines(painter_, room_in(score), match.score, large_font);
            cell(layout_.match(number, Column::Points1), match.points[0]);
            cell(layout_.match(number, Column::Points2), match.points[1]);
        }
        // The mark counts from 0 and matches from 1; -1 marks none, since number - 1 is at least
        // 0.
        if (look_.with_handles)
            paint_handle(painter_, in_pixels(layout_.handle(number)), number - 1 == look_.marked_handle);
    }

    void side(int number, Half half, Column column)
    {
        // A match without a winner has an empty optional, which equals neither half, so both sides
        // stay white.
        const bool is_marked = !look_.is_picture && draw_.match(number).winner == half;
        cell(layout_.match(number, column), draw_.caption(number, half),
             is_marked ? winner_colour : Qt::white);
    }

    void caption(const QRect &area, const QString &text) { cell(area, text, shade()); }

    void cell(const QRect &area, const QString &text, const QColor &colour = Qt::white,
              Qt::Alignment alignment = Qt::AlignLeft)
    {
        // The box fills the area with its colour, so the text must follow it.
        paint_box(painter_, in_pixels(area), colour);
        write(area, text, alignment);
    }

    static QRect room_in(const QRect &area) { return in_pixels(area).adjusted(3, 1, -2, 0); }

    void write(const QRect &area, const QString &text, Qt::Alignment alignment = Qt::AlignLeft)
    {
        painter_.setPen(Qt::black);
        paint_text(painter_, room_in(area), text, large_font, alignment);
    }

    QPainter &painter_;
    const RoundRobin &draw_;
    const RoundRobinLayout &layout_;
    const GridLook &look_;
};

} // namespace

QString player_line(const RoundRobin &draw, int number)
{
    const Side &player = draw.player(number);
    // The short name is added only where it differs from the full one: if the two agree, player 2
    // becomes "(2)Ben Bee(den)", without a part behind "=".
    const bool is_shortened = !same_name(player.name, player.first_round_name);
    const bool has_country = split_pair(player.country) != Pair{"", "", true};
    return QString("(%1)").arg(number) + player.name + (is_shortened ? "=" + player.first_round_name : "") +
           (has_country ? in_brackets(player.country) : "");
}

// The layout must be made for the same number of players and the same title heights as draw and
// look have: rows are asked for up to drawsize, and the titles take their heights from the look.
void paint_grid(QPainter &painter, const RoundRobin &draw, const RoundRobinLayout &layout,
                const GridLook &look)
{
    paint_titles(painter, look.titles, draw.drawsize(), look.title_heights, layout.size().width());
    GridPainter grid(painter, draw, layout, look);
    grid.paint_marks();
    grid.paint_standings();
    grid.paint_matches();
    painter.setPen(Qt::black);
    paint_text(painter, in_pixels(layout.timestamp()), draw.timestamp_text, small_font);
    grid.paint_players();
    grid.paint_scoring();
}
