#include "platform/controls/line_list.h"
