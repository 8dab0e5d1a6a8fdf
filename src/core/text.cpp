/*
 * Cuts, strips and wraps short texts for display and storage. The functions keep no state and
 * return a new text, leaving the argument as it was. Only the space character counts as a blank
 * here, so a text of tabs or line breaks is not blank.
 */
#include "core/text.h"

#include <QRegularExpression>

QString trim_blanks(const QString &text)
{
    qsizetype first = 0;
    qsizetype last = text.size();
    while (first < last && text[first] == ' ')
        ++first;
    while (last > first && text[last - 1] == ' ')
        --last;
    return text.mid(first, last - first);
}

bool is_blank(const QString &text)
{
    return text.count(' ') == text.size();
}

QString mid_range(const QString &text, int first, int last)
{
    if (is_blank(text) || last < first)
        return {};
    // Both ends are included: 2 to 4 of "abcdef" is mid(1, 3), "bcd". A range past the end is cut
    // short.
    return text.mid(first - 1, last - first + 1);
}

QString in_brackets(const QString &text)
{
    return is_blank(text) ? QString() : "(" + text + ")";
}

QString text_after_paren(const QString &text)
{
    static const QRegularExpression number_in_front("^\\([0-9]+\\)");
    return QString(text).remove(number_in_front);
}

QString text_before_paren(const QString &text)
{
    static const QRegularExpression points_at_the_end("\\(-?[0-9]*\\.?[0-9]+\\)$");
    return QString(text).remove(points_at_the_end);
}

QString strip_list_marks(const QString &text)
{
    static const QString marks = QStringLiteral(u"+?¿^\t");
    return QString(text).removeIf([](QChar c) { return marks.contains(c); });
}

QString strip_crlf(const QString &text)
{
    return QString(text).remove('\r').remove('\n');
}

QStringList caret_fields(const QString &text)
{
    QStringList fields = text.split('^');
    // split returns at least one part, so this is valid for an empty text too, which gives no
    // fields. "a^b^" gives a and b, while "a^b" loses b.
    fields.removeLast();
    return fields;
}

QString wrap_text(const QString &text)
{
    constexpr int line_length = 150;
    QString wrapped;
    int count = 0;
    for (const QChar c : text) {
        wrapped += c;
        // The blank stays in front of the break, and a long run without blanks is not broken.
        if (++count >= line_length && c == ' ') {
            wrapped += "\r\n";
            count = 0;
        }
    }
    return wrapped;
}

QString name_part_label(int part)
{
    switch (part) {
    case 0:
        return "player";
    case 1:
        return "second name";
    case 2:
        return "insertion";
    default:
        return {};
    }
}

QString toggle_flag(const QString &value)
{
    if (value == "1")
        return "0";
    return value == "0" ? "1" : "";
}
