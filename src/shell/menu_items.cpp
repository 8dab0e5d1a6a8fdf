/*
 * Adds an entry to a command menu and at once enables or disables it by asking the shell whether
 * its command is registered.
 */
#include "shell/menu_items.h"

#include "shell/windows.h"

void add_item(CommandMenu *menu, const QString &text, const char *command)
{
    // The function keeps the pointer and not the characters, so `command` must live as long as the
    // menu, as a literal does.
    add_item(menu, text, command, [command] { shell().run_command(command); });
}

void add_item(CommandMenu *menu, const QString &text, const char *command, std::function<void()> run)
{
    menu->add_command(text, std::move(run));
    menu->set_command_enabled(menu->count() - 1, shell().has_command(command));
}
