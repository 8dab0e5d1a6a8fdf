// Lists and texts on paper.
#pragma once

#include <QPageLayout>
#include <QStringList>
#include <vector>

// The title, if there is one, then the lines, with columns at the tab stops of their list. Lines that are too
// wide make all letters smaller; nothing is cut off. Title and lines may hold line breaks.
void print_lines(const QString &title, const QStringList &lines, QPageLayout::Orientation orientation,
                 const std::vector<int> &tab_stops = {});
