#include "shell/file_dialogs.h"
