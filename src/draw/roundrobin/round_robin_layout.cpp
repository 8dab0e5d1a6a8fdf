/*
 * Works out where the parts of a round-robin page lie. The blocks are stacked downwards from the
 * titles: the marks with the standings beside them, the matches, the timestamp line, the player
 * list and the scoring line. A block takes its top from the one above it, so a changed height
 * moves whatever follows. The number of players settles the heights, and row 0 of the marks and of
 * the matches lies above the first player or match.
 */
#include "draw/roundrobin/round_robin_layout.h"

#include "core/numbers.h"

namespace {

constexpr int mark_height = 195, mark_width = 315;
constexpr int name_width = 2100;
constexpr int standings_gap = 200, standing_points_width = 1500;
constexpr int match_height = 285;
// Indexed by Column, so the widths have to stand in the order of that enum.
constexpr int match_columns[] = {465, 1470, 1965, 345, 1965, 1425, 705, 705}; // four long games fit a line
constexpr int gap = 50;
constexpr int timestamp_height = 165;
constexpr int line_height = 225;
constexpr int close_line_height = 195, list_frame = 15;
constexpr int players_width = 9040;

} // namespace

RoundRobinLayout::RoundRobinLayout(int players, const TitleHeights &titles, PlayerList player_list)
    : players_(players),
      matches_(rr_match_count(players)),
      top_(bottom_of_titles(titles) + gap),
      player_list_(player_list)
{
}

int RoundRobinLayout::mark_top(int row) const
{
    return top_ + mark_height * row;
}

QRect RoundRobinLayout::mark(int row, Mark column) const
{
    switch (column) {
    case Mark::Number:
        return {draw_left, mark_top(row), mark_width, mark_height};
    case Mark::Name:
        return {draw_left + mark_width, mark_top(row), name_width, mark_height};
    case Mark::Wins:
        break;
    }
    // The wins take the column after the last opponent: with 4 players, that of an opponent 5.
    return mark_against(row, players_ + 1);
}

QRect RoundRobinLayout::mark_against(int row, int opponent) const
{
    // The number column is as wide as a mark, so opponent 1 begins right after number and name,
    // 2100 + 315 = 2415 from draw_left.
    return {draw_left + name_width + mark_width * opponent, mark_top(row), mark_width, mark_height};
}

QRect RoundRobinLayout::standing(int row) const
{
    const QRect wins = mark(row, Mark::Wins);
    // x plus width is the first position past the rectangle, while QRect::right() would be one
    // less.
    return {wins.x() + wins.width() + standings_gap, mark_top(row), name_width, mark_height};
}

QRect RoundRobinLayout::standing_points(int row) const
{
    const QRect name = standing(row);
    return {name.x() + name.width(), name.y(), standing_points_width, mark_height};
}

int RoundRobinLayout::matches_top() const
{
    // The marks fill rows 0 to players_, so row players_ + 1 is the first free one.
    return mark_top(players_ + 1) + gap;
}

QRect RoundRobinLayout::match(int number, Column column) const
{
    int left = draw_left;
    // The third column starts 465 + 1470 = 1935 to the right of draw_left.
    for (int before = 0; before < static_cast<int>(column); ++before)
        left += match_columns[before];
    return {left, matches_top() + match_height * number, match_columns[static_cast<int>(column)],
            match_height};
}

QRect RoundRobinLayout::handle(int number) const
{
    return handle_area(match(number, Column::Number));
}

QRect RoundRobinLayout::timestamp() const
{
    return {draw_left, matches_top() + match_height * (matches_ + 1), players_width, timestamp_height};
}

QRect RoundRobinLayout::site_label() const
{
    constexpr int width = 1125;
    const QRect last_column = match(matches_, Column::Points2);
    // Ends flush with the last match column, whose right edge less the label's width gives the
    // left one.
    return {last_column.x() + last_column.width() - width, timestamp().y(), width, timestamp_height};
}

QRect RoundRobinLayout::players() const
{
    const QRect above = timestamp();
    int height = line_height * players_;
    // Cuts the height down to whole lines inside the frame. For 4 players, 900 less 30 for the
    // frame is 870, which is 4 lines of 195 and 90 over, so the height becomes 810.
    if (player_list_ == PlayerList::WholeLines)
        height -= (height - 2 * list_frame) % close_line_height;
    return {draw_left, above.y() + above.height() + gap, players_width, height};
}

QRect RoundRobinLayout::player(int number) const
{
    if (player_list_ == PlayerList::WholeLines)
        return {draw_left, players().y() + list_frame + close_line_height * (number - 1), players_width,
                close_line_height};
    return {draw_left, players().y() + line_height * (number - 1), players_width, line_height};
}

QRect RoundRobinLayout::scoring() const
{
    const QRect above = players();
    return {draw_left, above.y() + above.height() + gap, players_width, line_height};
}

QSize RoundRobinLayout::size() const
{
    // The columns lie alike for each match number, so match 1 serves for the width.
    const QRect last_column = match(1, Column::Points2);
    const QRect last_line = scoring();
    return {last_column.x() + last_column.width() + gap, last_line.y() + last_line.height() + gap};
}
