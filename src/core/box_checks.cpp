#include "core/box_checks.h"
