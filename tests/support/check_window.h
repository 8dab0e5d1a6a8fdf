// What is asked of every window.
#pragma once

#include <QWidget>

// It fits the screen, and no caption is cut; Tab passes the controls as they stand, and Enter saves what was
// typed; a click on a tab shows its page, wherever the cursor was. With QT_FONT_DPI=144 in the environment
// all this at 1.5 times the font size. VELLOMARK_PICTURES=FOLDER keeps a picture of each page under the name.
void check_window(QWidget *window, const QString &name);
