#include "platform/controls/switch.h"

#include <QKeyEvent>
#include <QPainter>
#include <QStyleOptionFocusRect>

static QColor colour_of_on(Switch::Look look)
{
    switch (look) {
    case Switch::Look::Flag:
        return {255, 255, 192};
    case Switch::Look::Winner:
        return Qt::yellow;
    case Switch::Look::Filter:
        break;
    }
    return Qt::white;
}

// The label's own palette holds the colours of "on" as its window colours; "off" is drawn in those that the
// desktop has for fields or buttons, whichever they are at the time.
Switch::Switch(const char *name, const QString &caption, Look look, QWidget *parent)
    : QLabel(caption, parent), look_(look)
{
    setObjectName(name);
    setTextFormat(Qt::PlainText);
    setAlignment(Qt::AlignCenter);
    setFrameStyle(QFrame::Box | QFrame::Plain);
    setMargin(1);
    setFocusPolicy(Qt::StrongFocus);
    setAutoFillBackground(true);

    QPalette on_colours;
    on_colours.setColor(QPalette::Window, colour_of_on(look));
    on_colours.setColor(QPalette::Active, QPalette::WindowText, Qt::black);
    on_colours.setColor(QPalette::Inactive, QPalette::WindowText, Qt::black);
    if (look == Look::Winner) // who has won is read also where it can't be changed
        for (const QPalette::ColorRole text : {QPalette::WindowText, QPalette::Text})
            on_colours.setColor(QPalette::Disabled, text, QColor(96, 96, 96));
    setPalette(on_colours);
    show_state();
}

void Switch::set_on(bool on)
{
    on_ = on;
    show_state();
}

void Switch::turn_over()
{
    set_on(!on_);
    emit switched(on_);
}

void Switch::mousePressEvent(QMouseEvent *event)
{
    if (event->button() != Qt::LeftButton)
        return QLabel::mousePressEvent(event);
    turn_over();
}

// Who marks a winner by a double click doesn't want him unmarked by its second half.
void Switch::mouseDoubleClickEvent(QMouseEvent *event)
{
    if (look_ != Look::Winner)
        mousePressEvent(event);
}

void Switch::keyPressEvent(QKeyEvent *event)
{
    if (event->key() != Qt::Key_Space || event->isAutoRepeat())
        return QLabel::keyPressEvent(event);
    turn_over();
}

void Switch::paintEvent(QPaintEvent *event)
{
    QLabel::paintEvent(event);
    if (!hasFocus())
        return;
    QPainter painter(this);
    QStyleOptionFocusRect focus;
    focus.initFrom(this);
    focus.rect = contentsRect();
    focus.backgroundColor = palette().color(backgroundRole());
    style()->drawPrimitive(QStyle::PE_FrameFocusRect, &focus, &painter, this);
}

void Switch::show_state()
{
    if (on_) {
        setBackgroundRole(QPalette::Window);
        setForegroundRole(QPalette::WindowText);
    } else if (look_ != Look::Filter) {
        setBackgroundRole(QPalette::Base);
        setForegroundRole(QPalette::Text);
    } else {
        setBackgroundRole(QPalette::Button);
        setForegroundRole(QPalette::ButtonText);
    }
    setAccessibleDescription(on_ ? "on" : "off");
}
