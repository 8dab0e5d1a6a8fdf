#include "platform/controls/key_command.h"

#include "platform/controls/handler.h"

#include <QKeyEvent>

namespace {

class KeyCommand : public QObject {
public:
    KeyCommand(QWidget *control, const QList<Qt::Key> &keys, std::function<void()> command)
        : QObject(control), keys_(keys), command_(std::move(command))
    {
        control->installEventFilter(this);
    }

protected:
    bool eventFilter(QObject *, QEvent *event) override
    {
        if (event->type() != QEvent::KeyPress && event->type() != QEvent::KeyRelease)
            return false;
        const auto &key = *static_cast<QKeyEvent *>(event);
        if (!keys_.contains(key.key()) || key.modifiers() & ~Qt::KeypadModifier)
            return false;
        if (event->type() == QEvent::KeyRelease)
            released_at_ = key.timestamp();
        else if (!is_held_down(key))
            run_handler(command_);
        return true;
    }

private:
    // While the program is busy, Qt takes some repetitions on X11 for presses of their own. Those come in the
    // same moment as the release before them; only events that the program makes itself have no time.
    bool is_held_down(const QKeyEvent &press) const
    {
        return press.isAutoRepeat() || (press.timestamp() != 0 && press.timestamp() == released_at_);
    }

    const QList<Qt::Key> keys_;
    const std::function<void()> command_;
    quint64 released_at_ = 0;
};

} // namespace

void on_key(QWidget *control, const QList<Qt::Key> &keys, std::function<void()> command)
{
    new KeyCommand(control, keys, std::move(command)); // the control owns it
}
