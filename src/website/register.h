// What the tournament's website adds to the program's windows.
#pragma once

#include "shell/shell.h"

void register_website(Shell &shell);
