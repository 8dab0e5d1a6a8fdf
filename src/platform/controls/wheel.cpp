#include "platform/controls/wheel.h"

#include <QEvent>

namespace {

class IgnoreWheel : public QObject {
public:
    using QObject::QObject;

    // The control doesn't see the event, and Qt hands one that is ignored to the parent.
    bool eventFilter(QObject *, QEvent *event) override
    {
        if (event->type() != QEvent::Wheel)
            return false;
        event->ignore();
        return true;
    }
};

} // namespace

void ignore_wheel(QWidget *control)
{
    control->setFocusPolicy(Qt::StrongFocus); // without the wheel
    control->installEventFilter(new IgnoreWheel(control));
}
