// Lists and texts on paper.
#pragma once

#include "platform/line.h"

#include <QPageLayout>
#include <QStringList>
#include <vector>

// The title, if there is one, then the lines, with columns at the tab stops of their list. Lines that are too
// wide make all letters smaller; nothing is cut off. Title and lines may hold line breaks. A page that begins
// within a group repeats the group's heading.
void print_lines(const QString &title, const QStringList &lines, QPageLayout::Orientation orientation,
                 const std::vector<int> &tab_stops = {}, const QStringList &group_headings = {});

// For each line the heading of its group, or an empty text. In lists a line without a record heads the
// records right below it, up to the next such line.
QStringList group_headings(const std::vector<Line> &lines);
