/*
 * Moves a window to its place beside the main window, then shifts it as far as needed to keep it
 * on the screen.
 */
#include "shell/place_window.h"

#include "platform/controls/scroll_pane.h"
#include "shell/windows.h"

#include <QScreen>

void place_window(QWidget *window, int left, int top)
{
    // The size must be settled before the place is worked out; a size that was set explicitly is
    // kept.
    if (!window->testAttribute(Qt::WA_Resized))
        window->adjustSize();
    const QRect screen = window->screen()->availableGeometry();
    const QSize frame = window->size() + screen.size() - largest_size(window);
    const QPoint last = screen.bottomRight() - QPoint(frame.width(), frame.height());
    const QPoint wanted = shell().offset(left, top);
    // The left and top edges are applied last, so a window larger than the screen still shows its
    // upper left corner.
    window->move(qMax(screen.left(), qMin(wanted.x(), last.x())),
                 qMax(screen.top(), qMin(wanted.y(), last.y())));
}
