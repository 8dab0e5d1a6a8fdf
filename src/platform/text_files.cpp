#include "platform/text_files.h"
