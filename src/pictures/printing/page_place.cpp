/*
 * Converts a picture's place between whole percent of the page and twips on the preview page, and
 * works out moves and resizes there. place_of and placement_of are opposite directions, both
 * rounding, so a place in twips may come back slightly changed. nudged leaves the given place
 * alone and returns a changed box only if its check passes.
 */
#include "pictures/printing/page_place.h"

#include <cmath>

QSize page_size(QPageLayout::Orientation orientation)
{
    // At 15 twips to a pixel this is 135 by 187 pixels; landscape swaps the two sides.
    const QSize portrait(2025, 2805);
    return orientation == QPageLayout::Portrait ? portrait : portrait.transposed();
}

PagePlace place_of(const Placement &placement)
{
    const QSize page = page_size(placement.orientation);
    // Halves go to the even neighbour.
    const auto twips = [](int percent, int whole) {
        // 10 percent of 2025 is 202.5 and becomes 202, while 30 percent is 607.5 and becomes 608.
        return static_cast<int>(std::nearbyint(percent * whole / 100.0));
    };
    return {placement.orientation,
            {twips(placement.left, page.width()), twips(placement.top, page.height()),
             twips(placement.width, page.width()), twips(placement.height, page.height())}};
}

Placement placement_of(const PagePlace &place)
{
    const QSize page = page_size(place.orientation);
    // The 202 twips from 10 percent give 9.98 and so 10 again. One percent of the width is about
    // 20 twips, so a nudge by one twip often leaves the percent unchanged.
    const auto percent = [](int part, int whole) { return qRound(100.0 * part / whole); };
    return {place.orientation, percent(place.box.x(), page.width()), percent(place.box.y(), page.height()),
            percent(place.box.width(), page.width()), percent(place.box.height(), page.height())};
}

std::optional<QRect> nudged(const PagePlace &place, Nudge nudge, int step)
{
    const QSize page = page_size(place.orientation);
    const QRect &box = place.box;
    const auto moved = [&](int x, int y) { return QRect(box.topLeft() + QPoint(x, y), box.size()); };
    // The top left corner stays fixed, so growing needs a check only against the right or bottom
    // edge.
    const auto sized = [&](int width, int height) {
        return QRect(box.topLeft(), box.size() + QSize(width, height));
    };
    const auto if_true = [](bool fits, const QRect &changed) {
        return fits ? std::optional(changed) : std::nullopt;
    };
    // Added up by hand because QRect::right() and bottom() are one less than this sum; a box flush
    // with the edge gives exactly the page's width or height.
    const int right = box.x() + box.width(), bottom = box.y() + box.height();
    switch (nudge) {
    case Nudge::Up:
        // A step that does not fit is refused, not shortened: from y = 9 a step of 10 gives
        // nothing, from y = 10 it gives 0.
        return if_true(box.y() >= step, moved(0, -step));
    case Nudge::Down:
        return if_true(bottom + step <= page.height(), moved(0, step));
    case Nudge::Left:
        return if_true(box.x() >= step, moved(-step, 0));
    case Nudge::Right:
        return if_true(right + step <= page.width(), moved(step, 0));
    case Nudge::Narrower:
        return if_true(box.width() >= step, sized(-step, 0));
    case Nudge::Wider:
        return if_true(right + step <= page.width(), sized(step, 0));
    case Nudge::Lower:
        return if_true(box.height() >= step, sized(0, -step));
    case Nudge::Higher:
        return if_true(bottom + step <= page.height(), sized(0, step));
    }
    return std::nullopt;
}
