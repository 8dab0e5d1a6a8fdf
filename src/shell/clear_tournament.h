// The dialog that empties the open tournament.
#pragma once

#include "core/clear_data.h"
#include "shell/shell.h"

// The question before anything clears the open tournament.
bool ok_to_clear_db(const ClearTournament &what);

void register_clear_tournament(Shell &shell);
