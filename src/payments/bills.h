// The bills: every player is charged the fees of his entries.
#pragma once

#include "platform/database.h"

// False: no entry meets the criterion, so that all bills are 0 now.
bool compile_bills(Database &db, qint64 criterion);
