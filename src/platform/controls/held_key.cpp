#include "platform/controls/held_key.h"

#include <QApplication>
#include <QPushButton>

void HeldKey::note_release(const QKeyEvent &release)
{
    key_ = release.key();
    released_at_ = release.timestamp();
}

// A repetition comes in the same moment as the release before it; only events that the program makes itself
// have no time.
bool HeldKey::repeats(const QKeyEvent &press) const
{
    const bool is_released_now = press.timestamp() != 0 && press.timestamp() == released_at_;
    return press.isAutoRepeat() || (is_released_now && press.key() == key_);
}

bool is_enter(const QKeyEvent &key)
{
    return key.key() == Qt::Key_Return || key.key() == Qt::Key_Enter;
}

namespace {

// Sees the events on their way into a window, and from there to a control.
class HeldKeys : public QObject {
public:
    using QObject::QObject;

protected:
    bool eventFilter(QObject *receiver, QEvent *event) override
    {
        const bool is_press = event->type() == QEvent::KeyPress;
        if (!is_press && event->type() != QEvent::KeyRelease)
            return false;
        const auto &key = *static_cast<QKeyEvent *>(event);
        if (qobject_cast<QPushButton *>(receiver)) // a main button would take each repetition of Enter
            return is_press && is_enter(key) && key.isAutoRepeat();
        if (!receiver->isWindowType())
            return false;
        if (!is_press) {
            held_.note_release(key);
            return false;
        }
        const bool presses_buttons = is_enter(key) || key.key() == Qt::Key_Space;
        // What Qt knows to be a repetition may go on: it makes new lines and blanks.
        return presses_buttons && !key.isAutoRepeat() && held_.repeats(key);
    }

private:
    HeldKey held_;
};

} // namespace

void press_once_by_held_key(QObject *owner)
{
    qApp->installEventFilter(new HeldKeys(owner));
}
