// Entries of command menus that stand for a registered command: disabled while nobody has registered it.
#pragma once

#include "platform/controls/command_menu.h"
#include "shell/windows.h"

// `run` runs the command, with a record or after a question of its own. As any command of a menu it may ask
// the menu to stay.
template <class Run>
void add_item(CommandMenu *menu, const QString &text, CommandId command, Run run)
{
    menu->add_command(text, std::move(run));
    menu->set_command_enabled(menu->count() - 1, shell().has_command(command));
}

inline void add_item(CommandMenu *menu, const QString &text, CommandId command)
{
    add_item(menu, text, command, [command] { shell().run_command(command); });
}
