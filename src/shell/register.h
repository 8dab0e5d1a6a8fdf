// What this folder brings to the program: its pages and commands.
#pragma once

#include "shell/shell.h"

void register_shell_windows(Shell &shell);
