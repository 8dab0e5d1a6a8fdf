// The search window: finds lines of a list and chooses them as the user's click would.
#pragma once

#include "platform/controls/line_list.h"

void search(QWidget *caller, LineList &list);
