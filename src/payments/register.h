// The page "payments".
#pragma once

#include "shell/shell.h"

void register_payments(Shell &shell);
