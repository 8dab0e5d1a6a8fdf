#include "platform/controls/switch.h"
