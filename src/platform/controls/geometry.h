// Positions are given in twips, 15 to a pixel.
#pragma once

#include <QWidget>

constexpr int pixels(int twips)
{
    return twips / 15;
}

inline void place(QWidget *widget, int left, int top, int width, int height)
{
    widget->setGeometry(pixels(left), pixels(top), pixels(width), pixels(height));
}
