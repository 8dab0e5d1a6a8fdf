// The command "resolve doubles".
#pragma once

#include "shell/shell.h"

void register_doubles(Shell &shell);
