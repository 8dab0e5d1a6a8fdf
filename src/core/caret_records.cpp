#include "core/caret_records.h"

QString clean_field(const QString &value, const QStringList &marks)
{
    QString field;
    field.reserve(value.size() + 1);
    for (qsizetype i = 0; i < value.size(); ++i) {
        const QChar c = value[i];
        const bool is_break = c == '\r' || c == '\n';
        if (!is_break)
            field += c == '^' ? QChar(' ') : c;
        else if (!field.endsWith(' '))
            field += ' ';
    }
    return marks.contains(field) ? field + ' ' : field;
}

QString caret_record(const QStringList &values, const QStringList &marks)
{
    QString record;
    for (const QString &value : values)
        record += clean_field(value, marks) + '^';
    return record;
}
