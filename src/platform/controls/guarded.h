// Widgets that survive an error in one of their own event functions (`paintEvent`, `mousePressEvent`, ...):
// it becomes a message, and the program goes on. A widget that paints itself or handles its own events gets
// it by deriving from Guarded<QWidget> in place of QWidget; pages, dialogs, the main window and DrawView have
// it already.
#pragma once

#include <QEvent>
#include <QWidget>
#include <functional>

class EventGuard {
protected:
    // A window whose closing failed stays open. An error in painting would return with every painting: each
    // is shown once, when the painting is over.
    bool run_guarded(QEvent *event, const std::function<bool()> &handle);

private:
    QString shown_painting_error_;
};

template <class Widget>
class Guarded : public Widget, private EventGuard {
public:
    using Widget::Widget;

protected:
    virtual bool handle_event(QEvent *event)
    {
        return Widget::event(event);
    } // to override in place of `event`
    bool event(QEvent *event) final
    {
        return run_guarded(event, [this, event] { return handle_event(event); });
    }
};
