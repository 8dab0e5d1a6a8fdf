/*
 * Prints a list or text by first turning it into plain lines and then finding a letter size for
 * them. print_lines() gathers margin, title and lines; print_on() tries sizes from 8.25 points
 * down to 6 until the widest line fits. Letters holds all that depends on one size, measures the
 * lines and prints them page by page. Lines still too wide at the smallest size are continued on
 * further rows.
 */
#include "shell/print_lines.h"

#include "core/program.h"
#include "core/text.h"
#include "platform/controls/columns.h"
#include "platform/printer.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr double normal_points = 8.25, least_points = 6;

// Throws when the setting holds no whole number. print_lines() calls this inside print_or_say_so()
// and before print_job(), so the exception comes before any page is begun.
int margin(const QString &key)
{
    bool is_number = false;
    const int margin = program().config.text(key).toInt(&is_number);
    if (!is_number)
        throw std::runtime_error("no number in " + key.toStdString());
    return margin;
}

QFont letters_of(int pixel_size)
{
    QFont font("Verdana");
    font.setPixelSize(pixel_size);
    return font;
}

struct PrintedLine {
    QString text, group_heading;
};
using PrintedLines = std::vector<PrintedLine>;

// Letters of one size, and what fits beside the margin in them.
class Letters {
public:
    // Each member is made from those before it, so their declaration order below must stay: font,
    // metrics, columns, left, room. The metrics are those of the paper, which makes widths
    // comparable with paper.width().
    Letters(int pixel_size, const QPagedPaintDevice &paper, const std::vector<int> &tab_stops,
            int blanks_left)
        : font_(letters_of(pixel_size)),
          metrics_(font_, &paper),
          columns_(metrics_, tab_stops),
          left_(blanks_left * metrics_.horizontalAdvance(' ')),
          room_(paper.width() - left_)
    {
    }

    int room() const { return room_; }
    int widest(const PrintedLines &lines) const
    {
        int widest = 0;
        for (const PrintedLine &line : lines)
            widest = std::max(widest, columns_.width(line.text));
        return widest;
    }

    void print(const PrintedLines &lines, QPainter &painter, QPagedPaintDevice &paper) const
    {
        painter.setFont(font_);
        painter.setLayoutDirection(Qt::LeftToRight); // as on the screen, whatever letters a line begins with
        int y = 0;
        for (const PrintedLine &line : lines) {
            const QStringList parts = parts_that_fit(line.text);
            // Whole rows that still fit. On a page 100 high with rows of 12, y = 84 leaves 16 and
            // so one row; a line of two parts moves to the next page as a whole.
            const int rows_left = (paper.height() - y) / metrics_.lineSpacing();
            // At the top of a page a new one would gain nothing, so a line longer than a page
            // starts there and is broken by print_rows().
            if (y > 0 && parts.size() > rows_left) {
                turn_page(paper);
                y = 0;
                if (!line.group_heading.isEmpty())
                    print_rows(parts_that_fit(line.group_heading), y, painter, paper);
            }
            print_rows(parts, y, painter, paper);
        }
    }

private:
    // `y` is shared with print(), which goes on below the last row printed here. A page turned in
    // here does not repeat the group's heading.
    void print_rows(const QStringList &rows, int &y, QPainter &painter, QPagedPaintDevice &paper) const
    {
        const int height = metrics_.lineSpacing();
        for (const QString &row : rows) {
            if (y + height > paper.height()) { // a single line that is longer than a page
                turn_page(paper);
                y = 0;
            }
            columns_.draw(&painter, {left_, y, room_, height}, row);
            y += height;
        }
    }

    // What is too wide goes on in the next line, where it can behind a word or a column.
    QStringList parts_that_fit(QString line) const
    {
        QStringList parts;
        for (;;) {
            // At least one character is taken even if none fits, as the loop would not end
            // otherwise.
            const qsizetype fitting = std::max<qsizetype>(1, columns_.characters_within(room_, line));
            if (fitting >= line.size())
                return parts << line;
            // The search includes the character just behind those that fit. With 5 fitting in
            // "hello world", the blank at 5 is found, giving "hello" and "world" without the
            // blank. A gap at 0 is not used, since it would give an empty part; the line is then
            // cut after the characters that fit.
            const qsizetype gap = std::max(line.lastIndexOf(' ', fitting), line.lastIndexOf('\t', fitting));
            parts << line.left(gap > 0 ? gap : fitting);
            line.remove(0, gap > 0 ? gap + 1 : fitting);
        }
    }

    const QFont font_;
    const QFontMetrics metrics_;
    const Columns columns_;
    const int left_, room_;
};

void print_on(QPagedPaintDevice &paper, QPainter &painter, const PrintedLines &lines,
              const std::vector<int> &tab_stops, int blanks_left)
{
    // A point is 1/72 inch: at 600 dots per inch, 8.25 points become 69 pixels and 6 points 50.
    const auto pixels = [&](double points) { return qRound(points * paper.logicalDpiY() / 72); };
    const int least = pixels(least_points);
    for (int size = pixels(normal_points);;) {
        const Letters letters(size, paper, tab_stops, blanks_left);
        const int widest = letters.widest(lines);
        if (widest <= letters.room() || size <= least)
            return letters.print(lines, painter, paper);
        // Shrinks in proportion to the excess: size 69 with a room of 6000 and a widest line of
        // 6500 gives 63. It drops by at least one pixel, so the loop ends, but not below the least
        // size. The new size is measured again, because letter widths and the left margin do not
        // scale exactly.
        size = std::max(least, std::min(size - 1, size * letters.room() / widest));
    }
}

// Blanks behind a line would only make the letters smaller.
QString without_end_blanks(QString line)
{
    while (line.endsWith(' ') || line.endsWith('\t'))
        line.chop(1);
    return line;
}

// Dropping '\r' first makes "\r\n" a single break. An empty text still adds one empty line, and
// each line split from a text carries the same group heading.
void add_lines(PrintedLines &printed, const QString &text, const QString &group_heading = {})
{
    for (const QString &line : QString(text).remove('\r').split('\n'))
        printed.push_back({without_end_blanks(line), without_end_blanks(group_heading)});
}

} // namespace

void print_lines(const QString &title, const TextLines &lines, QPageLayout::Orientation orientation)
{
    print_or_say_so([&] {
        const int blanks_left = margin("app.text_left");
        // The top margin is a number of empty lines at the start of the list, so it appears on the
        // first page and not on later ones.
        PrintedLines printed(margin("app.text_top"));
        if (!is_blank(title))
            add_lines(printed, trim_blanks(title));
        // value() answers an empty heading where there is none for this line, so lists without
        // groups need no headings at all.
        for (qsizetype line = 0; line < lines.texts.size(); ++line)
            add_lines(printed, lines.texts[line], lines.group_headings.value(line));
        print_job(orientation, [&](QPainter &painter, QPagedPaintDevice &paper) {
            print_on(paper, painter, printed, lines.tab_stops, blanks_left);
        });
    });
}
