// The commands that players and folders bring to the main window.
#pragma once

#include "shell/shell.h"

void register_players(Shell &shell);
