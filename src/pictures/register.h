// What pictures of draws bring to the program's windows.
#pragma once

#include "shell/shell.h"

void register_pictures(Shell &shell);
