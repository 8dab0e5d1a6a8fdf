// Lists and texts on paper.
#pragma once

#include "shell/text_lines.h"

#include <QPageLayout>

// The title, if there is one, then the lines, with columns at the tab stops of their list. Lines that are too
// wide make all letters smaller; nothing is cut off. Title and lines may hold line breaks. A page that begins
// within a group repeats the group's heading.
void print_lines(const QString &title, const TextLines &lines, QPageLayout::Orientation orientation);
