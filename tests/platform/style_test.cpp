/*
 * Tests that lists show all four edges of their frame wherever they lie. It stacks eight lists in
 * a window of odd size, takes a picture of it and looks for the frame's colour near the middle of
 * each edge.
 */
#include "platform/controls/line_list.h"

#include <QVBoxLayout>
#include <gtest/gtest.h>

// On a scaled screen it depends on its place which pixels a list gets.
TEST(Style, EveryListKeepsItsFrame)
{
    QWidget window;
    auto *column = new QVBoxLayout(&window);
    for (int at = 0; at < 8; ++at)
        column->addWidget(new LineList("list", &window));
    window.resize(151, 403);
    const QImage picture = window.grab().toImage();
    const double scale = picture.devicePixelRatio();
    const QRgb line = window.palette().color(QPalette::Window).darker(140).rgb();
    const auto is_drawn = [&](QPointF place, QPointF step) { // somewhere on the control's edge
        // Walks inwards from one logical pixel outside the edge to just under three inside, one
        // device pixel at a time: at scale 2 that is -1, -0.5, 0 and so on to 2.5, eight pixels in
        // all.
        for (double off = -1; off < 3; off += 1 / scale)
            if (picture.pixel(((place + off * step) * scale).toPoint()) == line)
                return true;
        return false;
    };
    for (const auto *list : window.findChildren<LineList *>()) {
        const QRectF place = list->geometry();
        EXPECT_TRUE(is_drawn({place.center().x(), place.top()}, {0, 1})) << "top at " << place.top();
        EXPECT_TRUE(is_drawn({place.center().x(), place.bottom()}, {0, -1})) << "bottom at " << place.top();
        EXPECT_TRUE(is_drawn({place.left(), place.center().y()}, {1, 0})) << "left at " << place.top();
        EXPECT_TRUE(is_drawn({place.right(), place.center().y()}, {-1, 0})) << "right at " << place.top();
    }
}
