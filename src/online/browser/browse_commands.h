// The ways into the entries browser. Each returns when the director has closed it.
#pragma once

#include "shell/shell.h"

void browse_entries(const QString &path); // any entries file; it stays where it is

// A download that was made for it. It is deleted, readable or not, unless the director keeps such files.
void peek_entries(const QString &path);
void show_peeked_entries(); // the last of these again

void register_browse_commands(Shell &shell);
