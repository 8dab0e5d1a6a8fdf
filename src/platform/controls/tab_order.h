// The keyboard's way through a window whose controls were not made in the order in which they stand.
#pragma once

#include <QWidget>

// Tab passes the controls in the order of the window's layout, through its inner layouts, the pages of a tab
// control and what scrolls. The first one has the focus, unless the window has given it to another. Dialogs
// and the main window do so by themselves when they show.
void set_tab_order(QWidget *window);
