#include "platform/controls/command_menu.h"
