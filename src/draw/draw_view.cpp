#include "draw/draw_view.h"

#include "core/program.h"
#include "platform/controls/geometry.h"
#include "platform/controls/handler.h"

#include <QKeyEvent>

DrawView::DrawView(QWidget *parent) : Guarded(parent)
{
    on(&program().changes, &Changes::setting_changed, this, [this] { show_options(); });
}

void DrawView::hold_keys()
{
    const QWidget *focus = window()->focusWidget();
    if (focus == this)
        return;
    has_ended_typing_ = isAncestorOf(focus);
    setFocus(Qt::MouseFocusReason);
}

// Tab would lead to a button or into a group's first score. Enter still saves for whoever only clicks
// winners.
bool DrawView::handle_event(QEvent *event)
{
    if (event->type() != QEvent::KeyPress || window()->focusWidget() != this)
        return Guarded::handle_event(event);
    const int key = static_cast<QKeyEvent *>(event)->key();
    const bool is_tab = key == Qt::Key_Tab || key == Qt::Key_Backtab;
    const bool is_enter = key == Qt::Key_Return || key == Qt::Key_Enter;
    return is_tab || (is_enter && has_ended_typing_) || Guarded::handle_event(event);
}

QPoint DrawView::scrolling_to_handle(int match, const QSize &viewport) const
{
    const QRect handle = handle_place(match).adjusted(0, 0, pixels(40), pixels(100));
    return {qMax(0, handle.right() + 1 - viewport.width()), qMax(0, handle.bottom() + 1 - viewport.height())};
}
