/*
 * Makes a long score readable in a box of fixed size: the font is fitted anew when the text or the
 * size changes, and text that still doesn't fit is painted in two lines.
 */
#include "draw/roundrobin/fitting_score_box.h"

#include "draw/draw_painting.h"
#include "platform/controls/handler.h"

#include <QStyleOptionFrame>
#include <QStylePainter>

FittingScoreBox::FittingScoreBox(const char *name, QWidget *parent) : ScoreBox(name, parent)
{
    on(this, &QLineEdit::textChanged, this, [this] { fit_font(); });
}

// Inside the frame and Qt's margins, and before the cursor.
QRect FittingScoreBox::room() const
{
    QStyleOptionFrame frame;
    initStyleOption(&frame);
    return style()->subElementRect(QStyle::SE_LineEditContents, &frame, this).adjusted(2, 0, -3, 0);
}

void FittingScoreBox::fit_font()
{
    // Starts from the parent's font size, not from the box's own, which an earlier long text may
    // have shrunk.
    setFont(fitting_font(room(), text(), parentWidget()->fontInfo().pixelSize()));
}

void FittingScoreBox::resizeEvent(QResizeEvent *event)
{
    ScoreBox::resizeEvent(event);
    fit_font();
}

void FittingScoreBox::paintEvent(QPaintEvent *event)
{
    // With the focus, the box paints itself as a line edit, so the cursor and the selection stay
    // visible.
    if (hasFocus() || fits_in(room(), text()))
        return ScoreBox::paintEvent(event);
    QStyleOptionFrame frame;
    initStyleOption(&frame);
    QStylePainter painter(this);
    painter.drawPrimitive(QStyle::PE_PanelLineEdit, frame);
    painter.setPen(palette().color(QPalette::Text));
    paint_in_two_lines(painter, room(), text(), large_font);
}
