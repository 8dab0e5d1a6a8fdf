#include "shell/dialog.h"
