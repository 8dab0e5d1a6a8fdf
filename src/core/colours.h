// The director's colours. Stored as decimal numbers with red in the lowest byte.
#pragma once

#include <QColor>
#include <QWidget>

QColor colour_from_number(qint64 number);
qint64 number_of_colour(const QColor &colour);

// Gives every list, combo box and text box of the window the two chosen colours. Called when a window opens.
void apply_form_colors(QWidget *window);
