#include "shell/search.h"
