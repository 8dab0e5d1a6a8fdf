#include "shell/print_lines.h"

#include "core/program.h"
#include "core/text.h"
#include "platform/controls/columns.h"
#include "platform/printer.h"

#include <algorithm>
#include <stdexcept>

namespace {

constexpr double normal_points = 8.25, least_points = 6;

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

// Letters of one size, and what fits beside the margin in them.
class Letters {
public:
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
    int widest(const QStringList &lines) const
    {
        int widest = 0;
        for (const QString &line : lines)
            widest = std::max(widest, columns_.width(line));
        return widest;
    }

    void print(const QStringList &lines, QPainter &painter, QPagedPaintDevice &paper) const
    {
        painter.setFont(font_);
        const int height = metrics_.lineSpacing();
        int y = 0;
        for (const QString &line : lines)
            for (const QString &part : parts_that_fit(line)) {
                if (y + height > paper.height()) {
                    turn_page(paper);
                    y = 0;
                }
                columns_.draw(&painter, {left_, y, room_, height}, part);
                y += height;
            }
    }

private:
    // What is too wide goes on in the next line, where it can behind a word or a column.
    QStringList parts_that_fit(QString line) const
    {
        QStringList parts;
        for (;;) {
            const qsizetype fitting = std::max<qsizetype>(1, columns_.characters_within(room_, line));
            if (fitting >= line.size())
                return parts << line;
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

void print_on(QPagedPaintDevice &paper, QPainter &painter, const QStringList &lines,
              const std::vector<int> &tab_stops, int blanks_left)
{
    const auto pixels = [&](double points) { return qRound(points * paper.logicalDpiY() / 72); };
    const int least = pixels(least_points);
    for (int size = pixels(normal_points);;) {
        const Letters letters(size, paper, tab_stops, blanks_left);
        const int widest = letters.widest(lines);
        if (widest <= letters.room() || size <= least)
            return letters.print(lines, painter, paper);
        size = std::max(least, std::min(size - 1, size * letters.room() / widest));
    }
}

// Blanks behind a line would only make the letters smaller.
QStringList printed_lines(const QString &title, QStringList lines)
{
    if (!is_blank(title))
        lines.prepend(trim_blanks(title));
    lines = lines.join('\n').remove('\r').split('\n');
    for (QString &line : lines)
        while (line.endsWith(' ') || line.endsWith('\t'))
            line.chop(1);
    return lines;
}

} // namespace

void print_lines(const QString &title, const QStringList &lines, QPageLayout::Orientation orientation,
                 const std::vector<int> &tab_stops)
{
    print_or_say_so([&] {
        const int blanks_left = margin("app.text_left");
        const QStringList printed =
            QStringList(margin("app.text_top"), QString()) + printed_lines(title, lines);
        print_job(orientation, [&](QPainter &painter, QPagedPaintDevice &paper) {
            print_on(paper, painter, printed, tab_stops, blanks_left);
        });
    });
}
