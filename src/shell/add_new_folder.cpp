#include "shell/add_new_folder.h"
