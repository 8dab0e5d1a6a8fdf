// A double click on an entry of an open list or menu: the first click closes it, and the second would press
// what lies beneath, such as a name in a draw. It goes to nobody.
#pragma once

#include <QObject>

// For every list and menu of the program, as long as the owner lives.
void drop_second_clicks(QObject *owner);
