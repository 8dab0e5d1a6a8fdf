#include "platform/controls/text_boxes.h"
