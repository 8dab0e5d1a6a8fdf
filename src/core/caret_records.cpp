/*
 * Makes text fit for records whose fields end in "^", by cleaning each value and then adding the
 * separator.
 */
#include "core/caret_records.h"

#include <algorithm>

static QString without_breaks(const QString &value)
{
    QString field;
    field.reserve(value.size());
    for (qsizetype i = 0; i < value.size(); ++i) {
        const QChar c = value[i];
        const bool is_break = c == '\r' || c == '\n';
        // In "a\r\nb" the "\r" adds a blank and the "\n" finds it there, so the field becomes "a
        // b".
        if (!is_break)
            field += c == '^' ? QChar(' ') : c;
        else if (!field.endsWith(' '))
            field += ' ';
    }
    return field;
}

QString clean_field(const QString &value, const QStringList &marks)
{
    const bool is_clean =
        std::ranges::none_of(value, [](QChar c) { return c == '^' || c == '\r' || c == '\n'; });
    const QString field = is_clean ? value : without_breaks(value);
    // Compared after cleaning, because only the cleaned text is what a reader could mistake for a
    // mark.
    return marks.contains(field) ? field + ' ' : field;
}

QString caret_record(const QStringList &values, const QStringList &marks)
{
    QString record;
    for (const QString &value : values)
        record += clean_field(value, marks) + '^';
    return record;
}
