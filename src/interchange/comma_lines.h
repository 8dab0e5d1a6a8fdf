// Lines of fields that are each followed by a comma. Nothing is quoted: a comma inside shifts what follows.
#pragma once

#include "platform/database.h"

#include <QStringList>

inline QString comma_line(const QStringList &values)
{
    return values.join(',') + ',';
}

// All columns of all rows.
inline QStringList comma_lines(Database &db, const QString &sql)
{
    QStringList lines;
    db.each(sql, {}, [&](const Row &row) { lines << comma_line(row.texts()); });
    return lines;
}
