// Where dialogs stand that have a place beside the main window.
#pragma once

#include <QWidget>

// In twips from the main window's corner, and whole on the screen.
void place_window(QWidget *window, int left, int top);
