// What the results archive brings to the program's windows.
#pragma once

#include "shell/shell.h"

void register_archive(Shell &shell);
