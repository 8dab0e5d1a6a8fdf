#include "shell/text_viewer.h"
