// Where a picture stands on the small page of the preview, in twips; on paper whole percent of it count.
#pragma once

#include "pictures/printing/print_configurations.h"

#include <QRect>

struct PagePlace {
    QPageLayout::Orientation orientation = QPageLayout::Portrait;
    QRect box;
};

QSize page_size(QPageLayout::Orientation orientation);
PagePlace place_of(const Placement &placement);
Placement placement_of(const PagePlace &place); // rounded to the nearest

enum class Nudge { Up, Down, Left, Right, Narrower, Wider, Lower, Higher };

// None: the picture would leave the page, or have no size any more.
std::optional<QRect> nudged(const PagePlace &place, Nudge nudge, int step);
