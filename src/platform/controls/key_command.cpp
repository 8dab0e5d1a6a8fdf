/*
 * Runs commands for keys through event filters, which sit on a control and are its children, so
 * they end with it. A filter that answers true keeps the event from the control; what it doesn't
 * recognise goes on as usual. Commands run through run_handler, so an error in one becomes a
 * message.
 */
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
        // Keys of the number pad carry a modifier of their own, which is let through. With Shift,
        // Ctrl or Alt the key belongs to the control.
        if (!keys_.contains(key.key()) || key.modifiers() & ~Qt::KeypadModifier)
            return false;
        // HeldKey compares a press with the release before it, so releases have to be noted here.
        if (event->type() == QEvent::KeyRelease)
            held_.note_release(key);
        else if (!held_.repeats(key))
            run_handler(command_);
        // Repetitions and releases are taken as well, or the control would act on them.
        return true;
    }

private:
    const QList<Qt::Key> keys_;
    const std::function<void()> command_;
    HeldKey held_;
};

class TypedCharacters : public QObject {
public:
    TypedCharacters(QWidget *control, const QString &characters, std::function<void(const QString &)> command)
        : QObject(control), characters_(characters), command_(std::move(command))
    {
        control->installEventFilter(this);
    }

protected:
    bool eventFilter(QObject *, QEvent *event) override
    {
        if (event->type() != QEvent::KeyPress)
            return false;
        const auto &key = *static_cast<QKeyEvent *>(event);
        const bool is_shortcut = key.modifiers() & (Qt::ControlModifier | Qt::AltModifier | Qt::MetaModifier);
        const QString typed = key.text();
        // The empty text must be ruled out first, since `contains` is true for it. Shift isn't a
        // shortcut here, as it may be needed to type the character.
        if (is_shortcut || typed.isEmpty() || !characters_.contains(typed))
            return false;
        run_handler([&] { command_(typed); });
        return true;
    }

private:
    const QString characters_;
    const std::function<void(const QString &)> command_;
};

} // namespace

void on_key(QWidget *control, const QList<Qt::Key> &keys, std::function<void()> command)
{
    new KeyCommand(control, keys, std::move(command)); // the control owns it
}

void ignore_enter(QWidget *list)
{
    // The command does nothing, but its filter takes the key, so neither the list nor the window
    // gets it.
    on_key(list, {Qt::Key_Return, Qt::Key_Enter}, [] {});
}

void on_typed(QWidget *control, const QString &characters, std::function<void(const QString &)> command)
{
    new TypedCharacters(control, characters, std::move(command)); // the control owns it
}
