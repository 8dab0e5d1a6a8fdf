#include "platform/controls/key_command.h"

#include "platform/controls/handler.h"
#include "platform/controls/held_key.h"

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
            held_.note_release(key);
        else if (!held_.repeats(key))
            run_handler(command_);
        return true;
    }

private:
    const QList<Qt::Key> keys_;
    const std::function<void()> command_;
    HeldKey held_;
};

} // namespace

void on_key(QWidget *control, const QList<Qt::Key> &keys, std::function<void()> command)
{
    new KeyCommand(control, keys, std::move(command)); // the control owns it
}
