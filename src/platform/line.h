// One line of a list: its text, with TABs between columns, and the id of the record behind it.
#pragma once

#include <QString>

struct Line {
    QString text;
    qint64 id = 0;
    bool operator==(const Line &) const = default;
};
