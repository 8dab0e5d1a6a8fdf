// The commands that days, courts and the order of play bring to the main window.
#pragma once

#include "shell/shell.h"

void register_schedule(Shell &shell);
