#include "draw/draw_view.h"

#include "core/program.h"
#include "platform/controls/geometry.h"
#include "platform/controls/handler.h"

#include <QKeyEvent>

DrawView::DrawView(QWidget *parent) : Guarded(parent)
{
    on(&program().changes, &Changes::setting_changed, this, [this] { show_options(); });
}

void DrawView::end_typing()
{
    if (isAncestorOf(window()->focusWidget()))
        setFocus(Qt::MouseFocusReason);
}

// Enter would press "save", and Tab lead to a button or into a group's first score.
bool DrawView::handle_event(QEvent *event)
{
    static const QList<int> leading_on{Qt::Key_Return, Qt::Key_Enter, Qt::Key_Tab, Qt::Key_Backtab};
    const bool is_kept = event->type() == QEvent::KeyPress && window()->focusWidget() == this &&
                         leading_on.contains(static_cast<QKeyEvent *>(event)->key());
    return is_kept || Guarded::handle_event(event);
}

QPoint DrawView::scrolling_to_handle(int match, const QSize &viewport) const
{
    const QRect handle = handle_place(match).adjusted(0, 0, pixels(40), pixels(100));
    return {qMax(0, handle.right() + 1 - viewport.width()), qMax(0, handle.bottom() + 1 - viewport.height())};
}
