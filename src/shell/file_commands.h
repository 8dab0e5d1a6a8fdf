// The commands of the tournament menu that make, open, copy and close tournament files, and the one that ends
// the program.
#pragma once

#include "shell/shell.h"

void register_file_commands(Shell &shell);
