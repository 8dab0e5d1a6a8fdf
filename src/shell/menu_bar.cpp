#include "shell/menu_bar.h"

#include "platform/controls/handler.h"

namespace {

enum class Needs { Nothing, Tournament };

struct Entry {
    const char *menu, *caption, *command;
    Needs needs = Needs::Nothing;
};

constexpr Entry entries[] = {
    {"tournament", "new...", "new"},
    {"tournament", "open...", "open"},
    {"tournament", "save as...", "save_as", Needs::Tournament},
    {"tournament", "close", "close", Needs::Tournament},
    {"tournament", "save vm4 file", "vm4.save", Needs::Tournament},
    {"tournament", "load entries (vm5) file", "vm5.load", Needs::Tournament},
    {"tournament", "browse entries (vm5) file", "vm5.browse"},
    {"tournament", "load draw gif", "gif.load"},
    {"tournament", "clear tournament data...", "clear", Needs::Tournament},
    {"tournament", "exit", "exit"},
    {"options", "control panel", "panel"},
    {"options", "print config", "print.config"},
    {"tools", "one result (vm4) file", "vm4.single"},
    {"tools", "multiple results (vm4) files", "vm4.multiple"},
    {"info", "help", "help"},
    {"info", "sign up", "signup"},
    {"info", "home page", "homepage"},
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
        action->setObjectName(entry.command);
        on(action, &QAction::triggered, this, [this, id = entry.command] { shell_.run_command(id); });
        actions_.push_back(action);
    }
}

void MenuBar::renew()
{
    auto action = actions_.begin();
    for (const Entry &entry : entries) {
        const bool has_tournament = entry.needs == Needs::Nothing || program().tournament_open();
        (*action++)->setEnabled(has_tournament && shell_.has_command(entry.command));
    }
}
