// Entries of command menus that stand for a registered command: disabled while nobody has registered it.
#pragma once

#include "platform/controls/command_menu.h"

void add_item(CommandMenu *menu, const QString &text, const char *command);
// `run` runs the command, with a record or after a question of its own.
void add_item(CommandMenu *menu, const QString &text, const char *command, std::function<void()> run);
