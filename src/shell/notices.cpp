#include "shell/notices.h"
