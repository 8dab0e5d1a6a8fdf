/*
 * Swallows the second press of a double click where the first has already done its work, so that
 * it can't hit what has appeared in its place. An event filter on the application compares each
 * press that reaches a widget's window with the last click noted. If it is dropped, the moves and
 * the release that belong to it go too; otherwise it is noted in its turn.
 */
#include "platform/controls/second_click.h"

#include <QApplication>
#include <QMouseEvent>
#include <QPointer>
#include <QStyleHints>
#include <QWindow>
#include <optional>

namespace {

constexpr const char *takes_each_press = "takes_each_press";

struct Click {
    quint64 time; // of its press; of its release on an open list, which closes then
    QPointF place;
    Qt::MouseButton button;
    QPointer<QWidget> control;
};

// With an interval of 400 ms, presses at 1000 and 1300 belong together, and ones at 1000 and 1400
// don't. The times are unsigned: a press stamped earlier than the first wraps to a huge difference
// and isn't a second one.
bool is_second(const QMouseEvent &press, const Click &first)
{
    const QStyleHints *hints = QGuiApplication::styleHints();
    const QPointF way = press.globalPosition() - first.place;
    return press.button() == first.button &&
           press.timestamp() - first.time < static_cast<quint64>(hints->mouseDoubleClickInterval()) &&
           way.manhattanLength() <= hints->mouseDoubleClickDistance();
}

bool first_was_enough(const Click &first, const QWidget *window)
{
    const QWidget *control = first.control;
    // The QPointer is null once the control is deleted, so a closed window or a changed page
    // counts here.
    if (!control || !control->isVisible() || control->window() != window)
        return true;
    return qobject_cast<const QPushButton *>(control) && !control->property(takes_each_press).toBool();
}

// Sees the events on their way into a window, where a press hasn't moved the focus yet.
class SecondClicks : public QObject {
public:
    using QObject::QObject;

protected:
    bool eventFilter(QObject *receiver, QEvent *event) override
    {
        if (!receiver->isWindowType())
            return false;
        switch (event->type()) {
        case QEvent::MouseButtonPress:
            is_dropping_ = drops(*static_cast<QMouseEvent *>(event), static_cast<QWindow *>(receiver));
            return is_dropping_;
        case QEvent::MouseButtonDblClick: // follows the press that it is
            return is_dropping_;
        case QEvent::MouseMove:
            return is_dropping_ && static_cast<QMouseEvent *>(event)->buttons() != Qt::NoButton;
        case QEvent::MouseButtonRelease:
            // When the list has closed, its widget is hidden, and a quick press on what lay
            // beneath is dropped.
            if (QWidget *list = QApplication::activePopupWidget())
                note(*static_cast<QMouseEvent *>(event), list);
            return std::exchange(is_dropping_, false);
        default:
            return false;
        }
    }

private:
    bool drops(const QMouseEvent &press, const QWindow *receiver)
    {
        QWidget *window = QWidget::find(receiver->winId());
        // While a popup is open its presses all pass, and first_ stays as it was.
        if (!window || QApplication::activePopupWidget())
            return false;
        if (first_ && is_second(press, *first_) && first_was_enough(*first_, window)) {
            first_.reset(); // a third press is the first one of the next click
            return true;
        }
        QWidget *control = window->childAt(press.position().toPoint());
        note(press, control ? control : window);
        return false;
    }

    void note(const QMouseEvent &event, QWidget *control)
    {
        first_ = {event.timestamp(), event.globalPosition(), event.button(), control};
    }

    std::optional<Click> first_;
    bool is_dropping_ = false;
};

} // namespace

void drop_second_clicks(QObject *owner)
{
    // The owner deletes the filter, and Qt then takes it off the application.
    qApp->installEventFilter(new SecondClicks(owner));
}

void take_each_press(QPushButton *button)
{
    button->setProperty(takes_each_press, true);
}
