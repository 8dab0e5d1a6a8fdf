// Positions are given in twips, 15 to a pixel; tab stops in dialog units, whose size depends on the font.
#pragma once

#include <QFontMetricsF>
#include <QWidget>

constexpr int pixels(int twips)
{
    return twips / 15;
}

inline void place(QWidget *widget, int left, int top, int width, int height)
{
    widget->setGeometry(pixels(left), pixels(top), pixels(width), pixels(height));
}

// A quarter of the letters' average width, in pixels.
inline double dialog_unit(const QFontMetricsF &metrics)
{
    const QString letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz";
    return metrics.horizontalAdvance(letters) / letters.size() / 4;
}

inline double dialog_unit(const QFont &font)
{
    return dialog_unit(QFontMetricsF(font));
}
