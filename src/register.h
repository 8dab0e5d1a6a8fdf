// Everything the program shows: a folder of windows is a line here.
#pragma once

#include "shell/shell.h"

void register_all_windows(Shell &shell);
