/*
 * Answers a few cases itself and hands the rest to the base style. For scroll areas two methods
 * work together: pixelMetric() reserves a frame two units wide, and drawPrimitive() paints a line
 * of one unit within it.
 */
#include "platform/controls/style.h"

#include <QAbstractScrollArea>
#include <QPainter>
#include <QPainterPath>
#include <QStyleOption>
#include <QTabBar>

int Style::pixelMetric(PixelMetric metric, const QStyleOption *option, const QWidget *widget) const
{
    if (metric == PM_DefaultFrameWidth && qobject_cast<const QAbstractScrollArea *>(widget))
        return 2;
    // Null without a widget or for another kind, so that the base answers. Eight tabs keep their
    // full space; from nine on, a space of 24 becomes 8.
    const auto *tabs = qobject_cast<const QTabBar *>(widget);
    if (metric == PM_TabBarTabHSpace && tabs && tabs->count() > 8)
        return QProxyStyle::pixelMetric(metric, option, widget) / 3;
    return QProxyStyle::pixelMetric(metric, option, widget);
}

int Style::styleHint(StyleHint hint, const QStyleOption *option, const QWidget *widget,
                     QStyleHintReturn *more) const
{
    return hint == SH_ItemView_ActivateItemOnSingleClick ? 0
                                                         : QProxyStyle::styleHint(hint, option, widget, more);
}

void Style::drawPrimitive(PrimitiveElement element, const QStyleOption *option, QPainter *painter,
                          const QWidget *widget) const
{
    if (element != PE_Frame || !qobject_cast<const QAbstractScrollArea *>(widget))
        return QProxyStyle::drawPrimitive(element, option, painter, widget);
    // Where a pixel has no whole size, a part of the control's outermost one belongs to what lies around it.
    const double scale = painter->device()->devicePixelRatioF();
    // At a scale of 1.25 the line runs from 0.5 to 1.5 units inside the edge, which the reserved
    // width of 2 still holds; at 1 or 2 it runs from 0 to 1.
    const double inset = scale == std::floor(scale) ? 0 : 0.5;
    const QRectF outside = QRectF(option->rect).adjusted(inset, inset, -inset, -inset);
    QPainterPath frame; // what lies in both rectangles isn't filled
    frame.addRect(outside);
    frame.addRect(outside.adjusted(1, 1, -1, -1));
    painter->fillPath(frame, option->palette.color(QPalette::Window).darker(140));
}
