#include "core/setting_box.h"
