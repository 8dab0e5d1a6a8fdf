/*
 * Splits lines at their TABs and finds where each column begins. Drawing and measuring both ask
 * next_stop for that, so a column starts by the same rule in either. Widths of characters are
 * measured when first needed and then kept, for the one font that the object was made with.
 */
#include "platform/controls/columns.h"

#include "platform/controls/geometry.h"

#include <algorithm>

Columns::Columns(const QFontMetrics &metrics, const std::vector<int> &stops)
    : metrics_(metrics), unit_(dialog_unit(QFontMetricsF(metrics)))
{
    for (const int stop : stops)
        stops_.push_back(x_of_stop(stop));
    // A single stop above 0 becomes the distance of all that follow. At least 1, because next_stop
    // divides by it.
    usual_ = std::max(1, stops_.size() == 1 && stops[0] > 0 ? stops_[0] : x_of_stop(32));
}

int Columns::x_of_stop(int dialog_units) const
{
    return qRound(dialog_units * unit_);
}

void Columns::draw(QPainter *painter, const QRect &place, const QString &text) const
{
    int x = 0;
    for (const QString &column : text.split('\t')) {
        painter->drawText(place.adjusted(x, 0, 0, 0),
                          Qt::AlignVCenter | Qt::TextSingleLine | Qt::TextDontClip, column);
        x = next_stop(x + metrics_.horizontalAdvance(column));
    }
}

// The sum of the characters' widths: shaping every line would take too long.
int Columns::width(const QString &text) const
{
    int x = 0;
    for (const QChar character : text)
        x = x_after(x, character);
    return x;
}

// A character that ends exactly at `room` still fits.
qsizetype Columns::characters_within(int room, const QString &text) const
{
    int x = 0;
    for (qsizetype i = 0; i < text.size(); ++i) {
        x = x_after(x, text[i]);
        if (x > room)
            return i;
    }
    return text.size();
}

int Columns::next_stop(int x) const
{
    const auto next = std::ranges::find_if(stops_, [x](int stop) { return stop > x; });
    // Behind the last stop, with a usual distance of 50, both 100 and 120 go on to 150. The first
    // stop beyond x is taken in the order given, so stops belong in ascending order.
    return next == stops_.end() ? (x / usual_ + 1) * usual_ : *next;
}

int Columns::x_after(int x, QChar character) const
{
    return character == '\t' ? next_stop(x) : x + width(character);
}

int Columns::width(QChar character) const
{
    const char16_t code = character.unicode();
    // The table grows up to the highest code met; -1 marks a width not measured yet.
    if (code >= character_widths_.size())
        character_widths_.resize(code + 1, -1);
    int &known = character_widths_[code];
    // Half of a surrogate pair has no width of its own, so the font's height stands in for it.
    if (known < 0)
        known = character.isSurrogate() ? metrics_.height() : metrics_.horizontalAdvance(character);
    return known;
}
