#include "core/colours.h"
