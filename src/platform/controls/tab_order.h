// The keyboard's way through a window whose controls were not made in the order in which they stand.
#pragma once

#include <QLayout>

// Tab passes the controls in the order of the layout, through its inner layouts and the pages of a tab
// control.
void set_tab_order(QLayout *layout);
