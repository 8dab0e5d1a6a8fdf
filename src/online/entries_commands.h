// The commands that load entries files.
#pragma once

#include "shell/shell.h"

// Once the director has agreed to lose what the tournament holds: reads the file into it and starts into it
// again. A refused file is told and leaves everything as it was.
void loaddatafile(const QString &path);

void register_entries_commands(Shell &shell);
