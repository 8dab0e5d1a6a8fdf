#include "draw/draw_view.h"

#include "core/program.h"
#include "platform/controls/geometry.h"
#include "platform/controls/handler.h"

DrawView::DrawView(QWidget *parent) : Guarded(parent)
{
    on(&program().changes, &Changes::setting_changed, this, [this] { show_options(); });
}

QPoint DrawView::scrolling_to_handle(int match, const QSize &viewport) const
{
    const QRect handle = handle_place(match).adjusted(0, 0, pixels(40), pixels(100));
    return {qMax(0, handle.right() + 1 - viewport.width()), qMax(0, handle.bottom() + 1 - viewport.height())};
}
