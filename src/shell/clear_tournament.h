// The dialog that empties the open tournament.
#pragma once

#include "shell/shell.h"

bool ok_to_clear_db(); // the question before anything clears the open tournament

void register_clear_tournament(Shell &shell);
