#include "core/courts.h"
