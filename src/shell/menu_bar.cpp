/*
 * Builds the menus from one constant table and later switches their entries on or off. The
 * constructor makes one action for each row and keeps the actions in the order of the table.
 * renew() then walks table and actions side by side, so that shared order is what ties an action
 * to its command. A click passes the row's command to the shell.
 */
#include "shell/menu_bar.h"

#include "platform/controls/handler.h"

namespace {

enum class Needs { Nothing, Tournament };

struct Entry {
    const char *menu, *caption;
    CommandId command;
    Needs needs = Needs::Nothing;
};

// Rows of one menu must stand together, because the constructor compares a row with the menu it is
// filling at the moment. A "tools" row placed after the "info" rows would open a second menu with
// the title "tools".
constexpr Entry entries[] = {
    {"tournament", "new...", CommandId::New},
    {"tournament", "open...", CommandId::Open},
    {"tournament", "save as...", CommandId::SaveAs, Needs::Tournament},
    {"tournament", "close", CommandId::Close, Needs::Tournament},
    {"tournament", "save vm4 file", CommandId::Vm4Save, Needs::Tournament},
    {"tournament", "load entries (vm5) file", CommandId::Vm5Load, Needs::Tournament},
    {"tournament", "browse entries (vm5) file", CommandId::Vm5Browse},
    {"tournament", "load draw gif", CommandId::GifLoad},
    {"tournament", "clear tournament data...", CommandId::Clear, Needs::Tournament},
    {"tournament", "exit", CommandId::Exit},
    {"options", "control panel", CommandId::Panel},
    {"options", "print config", CommandId::PrintConfig},
    {"tools", "one result (vm4) file", CommandId::Vm4Single},
    {"tools", "multiple results (vm4) files", CommandId::Vm4Multiple},
    {"info", "help", CommandId::Help},
    {"info", "sign up", CommandId::Signup},
    {"info", "home page", CommandId::Homepage},
};

} // namespace

MenuBar::MenuBar(Shell &shell, QWidget *parent) : QMenuBar(parent), shell_(shell)
{
    QMenu *menu = nullptr;
    for (const Entry &entry : entries) {
        if (!menu || menu->title() != entry.menu) {
            menu = addMenu(entry.menu);
            menu->setObjectName(entry.menu);
        }
        QAction *action = menu->addAction(entry.caption);
        action->setObjectName(entry.caption);
        on(action, &QAction::triggered, this, [this, id = entry.command] { shell_.run_command(id); });
        actions_.push_back(action);
    }
}

// The constructor leaves all actions enabled, so their state is right from the first call of this
// on. With no tournament open, "close" is disabled even if its command is registered, while "load
// draw gif" depends on its command alone.
void MenuBar::renew()
{
    auto action = actions_.begin();
    for (const Entry &entry : entries) {
        const bool has_tournament = entry.needs == Needs::Nothing || program().tournament_open();
        (*action++)->setEnabled(has_tournament && shell_.has_command(entry.command));
    }
}
