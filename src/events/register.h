// The commands that events bring to the main window.
#pragma once

#include "shell/shell.h"

void register_events(Shell &shell);
