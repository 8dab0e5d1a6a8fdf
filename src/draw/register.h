// The commands that draws bring to the main window.
#pragma once

#include "shell/shell.h"

void register_draw(Shell &shell);
