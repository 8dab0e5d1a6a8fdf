/*
 * Computes where the parts of a knock-out sheet lie, in units of its own that the view turns into
 * pixels. Everything is derived from the top of the first row, a fixed row height and the left
 * edge of each round's column; a place covers twice as many rows as one in the round before. The
 * constructor sets these bases and then lists all cells once, in an order that the search for the
 * cell under the pointer depends on.
 */
#include "draw/sheet/sheet_layout.h"

#include "core/numbers.h"

namespace {

constexpr int narrow_width = 315; // of the columns for position, country and seed
constexpr int row_height = 270;
constexpr int first_round_width = 2000;
constexpr int column_width = 1500;
constexpr int inset = 20;
constexpr int name_width = column_width - 2 * inset;
constexpr int name_height = 250;

} // namespace

// top_ is derived from header_top_, which must therefore be declared first. Without countries,
// shift_ moves the seeds and all rounds left by one narrow column.
SheetLayout::SheetLayout(int drawsize, bool with_country, const TitleHeights &titles, LastColumn last_column)
    : drawsize_(drawsize),
      winner_round_(rounds_for_drawsize(drawsize) + 1),
      header_top_(bottom_of_titles(titles)),
      top_(header_top_ + 175),
      shift_(with_country ? 0 : -narrow_width),
      with_country_(with_country),
      last_column_(last_column)
{
    list_cells();
}

int SheetLayout::row_top(int place) const
{
    return top_ + row_height * (place - 1);
}

int SheetLayout::column_left(int round) const
{
    // With countries, round 3 starts 945 + 2000 + 1500 = 4445 units right of draw_left.
    return draw_left + 3 * narrow_width + shift_ +
           (round == 1 ? 0 : first_round_width + column_width * (round - 2));
}

int SheetLayout::middle(int round, int place) const
{
    // In round 3 a place is 4 rows or 1080 units high, so the middle of place 2 is 1080 + 540 =
    // 1620 below top_, between rows 6 and 7.
    const int height = row_height << (round - 1);
    return top_ + height * (place - 1) + height / 2;
}

QRect SheetLayout::header(int round) const
{
    const bool names_final = round == winner_round_ && last_column_ == LastColumn::FinalAboveWinner;
    return {column_left(round), header_top_, names_final ? 1010 : 960, 195};
}

QRect SheetLayout::position(int place) const
{
    return {draw_left, row_top(place), narrow_width, row_height};
}

QRect SheetLayout::country(int place) const
{
    return position(place).translated(narrow_width, 0);
}

QRect SheetLayout::seed(int place) const
{
    return position(place).translated(2 * narrow_width + shift_, 0);
}

QRect SheetLayout::name(int round, int place) const
{
    if (round == 1)
        return {column_left(1), row_top(place), first_round_width, row_height};
    // After round 1 a name ends on the middle line of its place, which leaves the space below that
    // line for the score.
    return {column_left(round) + inset, middle(round, place) - name_height, name_width, name_height};
}

QRect SheetLayout::connector(int round, int match) const
{
    // Match 2 of round 2 spans 4 rows from row 5. In the winner's round the shift would give twice
    // the rows of the draw, so the draw size is used.
    const int rows = round == winner_round_ ? drawsize_ : 1 << round;
    const int width = round == 1 ? first_round_width : column_width;
    return {column_left(round), row_top(1 + (match - 1) * rows), width, row_height * rows};
}

QRect SheetLayout::score(int round, int match) const
{
    // A match's score stands in the next column, directly under the place of its winner.
    const QRect above = name(round + 1, match);
    return {above.x(), above.y() + above.height(), name_width, name_height};
}

QRect SheetLayout::handle(int round, int match) const
{
    return handle_area(connector(round, match));
}

QRect SheetLayout::final_result() const
{
    const QRect winner = name(winner_round_, 1);
    const int height = final_lines * name_height;
    return {winner.x(), winner.y() - 2 * row_height - height, name_width, height};
}

QRect SheetLayout::timestamp() const
{
    return {draw_left, row_top(drawsize_ + 1), 4095, 165};
}

QRect SheetLayout::site_label() const
{
    constexpr int width = 1125;
    return {column_left(winner_round_) + inset + name_width + 5 - width, row_top(drawsize_ + 1), width, 165};
}

QSize SheetLayout::size() const
{
    // shift_ is left out, so the sheet is equally wide with and without countries.
    const int columns = draw_left + 3 * narrow_width + first_round_width + column_width * (winner_round_ - 1);
    return {columns + 150 + (drawsize_ == 2 ? 700 : 0), row_top(drawsize_ + 2) + 20};
}

void SheetLayout::list_cells()
{
    const auto add = [this](SheetPart part, int round, int number, const QRect &area) {
        cells_.push_back({part, round, number, area});
    };
    for (int round = 1; round <= winner_round_; ++round)
        add(SheetPart::Header, round, 1, header(round));
    for (int place = 1; place <= drawsize_; ++place) {
        add(SheetPart::Position, 1, place, position(place));
        if (with_country_)
            add(SheetPart::Country, 1, place, country(place));
        add(SheetPart::Seed, 1, place, seed(place));
    }
    for (int round = 1; round <= winner_round_; ++round) {
        const int places = drawsize_ >> (round - 1);
        // Rounding up gives the winner's single place a connector as well.
        for (int match = 1; match <= (places + 1) / 2; ++match)
            add(SheetPart::Connector, round, match, connector(round, match));
        for (int place = 1; place <= places; ++place) {
            add(SheetPart::Name, round, place, name(round, place));
            // Place 3 of round 2 carries the score of match 3 of round 1, and the winner's place
            // that of the final.
            if (round > 1)
                add(SheetPart::Score, round - 1, place, score(round - 1, place));
        }
    }
    if (last_column_ == LastColumn::FinalAboveWinner)
        add(SheetPart::Final, winner_round_, 1, final_result());
    // Handles come last, so a search from the end meets them before the names and connectors they
    // may cover.
    for (int round = 1; round < winner_round_; ++round)
        for (int match = 1; match <= drawsize_ >> round; ++match)
            add(SheetPart::Handle, round, match, handle(round, match));
}

QString header_text(int round, int winner_round)
{
    // Rounds are named by their distance from the winner's: in a draw of 8 round 1 is 3 away and
    // has a name, in a draw of 16 it is 4 away and becomes "round 1".
    switch (winner_round - round) {
    case 0:
        return "winner";
    case 1:
        return "final";
    case 2:
        return "semis";
    case 3:
        return "quaters";
    default:
        return "round " + QString::number(round);
    }
}
