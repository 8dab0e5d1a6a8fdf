/*
 * Runs commands from a drop-down list. The entry and its command share an index in the box and in
 * `commands_`, so both must change together. A choice from the open list is queued and then goes
 * to `run`, while `choose` goes there directly; `run` calls the command through run_handler and
 * brings the menu back to entry 0 unless the answer was to stay.
 */
#include "platform/controls/command_menu.h"

#include "platform/controls/handler.h"
#include "platform/controls/wheel.h"

#include <QAbstractItemView>
#include <QKeyEvent>
#include <QPointer>
#include <QStandardItemModel>

CommandMenu::CommandMenu(const char *name, const QString &resting_text, QWidget *parent) : QComboBox(parent)
{
    setObjectName(name);
    setMaxVisibleItems(30);
    ignore_wheel(this);
    // Entry 0 must exist from the start: set_resting_command overwrites its command, and `rest`
    // shows it.
    add_entry(resting_text, {});
    // The command waits until the list has closed: it may open windows, and delete this menu.
    connect(this, &QComboBox::activated, this, [this](int entry) {
        // The command is copied now, as the entries may be others by the time it runs. With the
        // menu as context, Qt drops the call if the menu is deleted before.
        QMetaObject::invokeMethod(
            this, [this, command = commands_[entry]] { run(command); }, Qt::QueuedConnection);
    });
}

void CommandMenu::add_entry(const QString &text, Command command)
{
    commands_.push_back(std::move(command));
    addItem(text);
}

void CommandMenu::set_resting_command(std::function<void()> command)
{
    commands_[0] = [command] {
        command();
        return After::Rest;
    };
}

void CommandMenu::clear_entries(int from)
{
    from = std::max(from, 1);
    // Rests first, or Qt would make another entry current when the current one is removed.
    if (currentIndex() >= from)
        rest();
    while (count() > from)
        removeItem(count() - 1);
    commands_.resize(count());
}

void CommandMenu::set_command_enabled(int entry, bool enabled)
{
    // The cast relies on the model that QComboBox creates for itself; the menu must not be given
    // one of another type.
    static_cast<QStandardItemModel *>(model())->item(entry)->setEnabled(enabled);
}

bool CommandMenu::is_command_enabled(int entry) const
{
    return static_cast<QStandardItemModel *>(model())->item(entry)->isEnabled();
}

void CommandMenu::rest()
{
    setCurrentIndex(0);
}

void CommandMenu::choose(int entry)
{
    if (!isEnabled() || !is_command_enabled(entry))
        return;
    setCurrentIndex(entry);
    run(Command(commands_[entry]));
}

// The command is the caller's copy: it may replace the entries, itself among them.
void CommandMenu::run(const Command &command)
{
    // Becomes null when the command deletes the menu. A command that throws leaves `after` at
    // Rest, so the menu rests then too.
    const QPointer<CommandMenu> menu(this);
    After after = After::Rest;
    if (command)
        run_handler([&] { after = command(); });
    if (menu && after == After::Rest)
        rest();
}

void CommandMenu::keyPressEvent(QKeyEvent *event)
{
    // Other keys are ignored, so letters don't change the entry of the closed menu.
    const QList<int> opening = {Qt::Key_Space, Qt::Key_Return, Qt::Key_Enter,
                                Qt::Key_Down,  Qt::Key_Up,     Qt::Key_F4};
    if (!opening.contains(event->key()))
        event->ignore();
    else if (!event->isAutoRepeat()) // Enter held down would choose, open the list and choose again
        showPopup();
}
