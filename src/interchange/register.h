// The commands that data interchange files bring to the main window and the event manager.
#pragma once

#include "shell/shell.h"

void register_interchange(Shell &shell);
