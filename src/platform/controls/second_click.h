// Many people double-click everything. The second press reaches nobody when the first one fell on a push
// button, in another window, or on something that is hidden by now, such as an entry of an open list. It
// would press again, or press what the first one has brought up.
#pragma once

#include <QPushButton>

// For the whole program, as long as the owner lives.
void drop_second_clicks(QObject *owner);

// For a button that steps: who clicks it twice wants two steps.
void take_each_press(QPushButton *button);
