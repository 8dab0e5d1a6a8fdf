// Lines of text as a list shows them: what is viewed and printed.
#pragma once

#include "platform/controls/line_list.h"

#include <QStringList>
#include <vector>

struct TextLines {
    TextLines(const QStringList &lines, const std::vector<int> &stops = {}) : texts(lines), tab_stops(stops)
    {
    }
    explicit TextLines(const LineList &list);

    QStringList texts;
    std::vector<int> tab_stops; // as a list has them
    // For each line the heading of its group, or an empty text; missing ones are empty, too. In lists a line
    // without a record heads the records right below it, up to the next such line.
    QStringList group_headings;
};
