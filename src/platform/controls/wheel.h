// A turn of the mouse wheel is meant for what scrolls, not for the value that happens to be under the
// pointer.
#pragma once

#include <QWidget>

// For closed drop-down lists and number boxes: what lies around the control scrolls, and the focus stays.
void ignore_wheel(QWidget *control);
