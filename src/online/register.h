// What the online entry service adds to the program's windows.
#pragma once

#include "shell/shell.h"

void register_online(Shell &shell);
