#include "platform/controls/scroll_pane.h"

#include <QApplication>
#include <QLayout>
#include <QScreen>
#include <QScrollBar>
#include <QStyle>

ScrollPane::ScrollPane(QWidget *content, QWidget *parent) : QScrollArea(parent)
{
    setFrameShape(NoFrame);
    setFocusPolicy(Qt::NoFocus);
    setWidgetResizable(true);
    setSizePolicy(QSizePolicy::Preferred, QSizePolicy::Preferred); // no larger than it need be
    setWidget(content);
    connect(qApp, &QApplication::focusChanged, this, [this](QWidget *, QWidget *now) { show_control(now); });
}

// The focus moves on while the controls are deleted.
ScrollPane::~ScrollPane()
{
    disconnect(qApp, nullptr, this, nullptr);
}

// Wherever the focus goes, its control is seen. A click shows that it is, and must not move what it hits.
void ScrollPane::show_control(QWidget *control)
{
    if (control && widget()->isAncestorOf(control) && QApplication::mouseButtons() == Qt::NoButton)
        ensureWidgetVisible(control, 6, 6);
}

// The frame that the desktop will put around it isn't known before it shows.
QSize largest_size(const QWidget *window)
{
    const int title = window->style()->pixelMetric(QStyle::PM_TitleBarHeight, nullptr, window);
    return window->screen()->availableSize() - QSize(title / 2, title * 3 / 2);
}

void ScrollPane::fit_to_screen()
{
    const QSize most = largest_size(window());
    room_ = most - rest_of_window(most);
    measure_again();
}

// What the window needs beside a pane of this size.
QSize ScrollPane::rest_of_window(QSize pane)
{
    setMinimumSize(pane);
    measure_again();
    const QSize rest = window()->minimumSizeHint() - pane;
    setMinimumSize(0, 0);
    return rest;
}

// Qt itself tells the next layout only, and the ones around it when the window is on show.
void ScrollPane::measure_again()
{
    for (QWidget *around = parentWidget(); around; around = around->parentWidget())
        if (around->layout())
            around->layout()->invalidate();
}

// Where the content can't shrink enough one way, its scroll bar takes room the other way.
QSize ScrollPane::within_room(QSize wanted) const
{
    const QSize least = widget()->minimumSizeHint();
    if (least.height() > room_.height())
        wanted.rwidth() += verticalScrollBar()->sizeHint().width();
    if (least.width() > room_.width())
        wanted.rheight() += horizontalScrollBar()->sizeHint().height();
    // On a scaled screen a window comes out up to a pixel smaller than it asked for.
    return (wanted + QSize(1, 1)).boundedTo(room_);
}

QSize ScrollPane::sizeHint() const
{
    return within_room(widget()->sizeHint());
}

QSize ScrollPane::minimumSizeHint() const
{
    return within_room(widget()->minimumSizeHint());
}

bool ScrollPane::eventFilter(QObject *watched, QEvent *event)
{
    if (watched == widget() && event->type() == QEvent::LayoutRequest)
        updateGeometry(); // the content may need more room than before
    return QScrollArea::eventFilter(watched, event);
}
