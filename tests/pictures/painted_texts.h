// The texts of a picture and where they stand: what they look like differs from one system to the next.
#pragma once

#include "draw/draw_painting.h"
#include "pictures/draw_picture.h"

#include <QPaintEngine>

class PaintedTexts {
public:
    explicit PaintedTexts(const DrawPicture &picture);

    QString in(const QRect &twips) const; // several lines with "|" between them
    QStringList all() const;

private:
    struct Text {
        QPointF start;
        QString text;
    };
    class Engine;
    class Device;
    std::vector<Text> texts_;
};
