// How controls look and act, the same on every system.
#pragma once

#include <QProxyStyle>

// Fusion, as it shows the director's colours everywhere. Its frames around lists and texts are as thin as a
// pixel: on a screen scaled by 1.25 or 1.5 some of their sides vanish. Here they stay.
// Where many tabs stand in a row, each is narrower, so that all are seen with large fonts.
class Style : public QProxyStyle {
public:
    Style() : QProxyStyle("fusion") {}

    int pixelMetric(PixelMetric metric, const QStyleOption *option, const QWidget *widget) const override;
    // A click on a line chooses it, and Enter opens it, also where the desktop opens files by a single click.
    int styleHint(StyleHint hint, const QStyleOption *option, const QWidget *widget,
                  QStyleHintReturn *more) const override;
    void drawPrimitive(PrimitiveElement element, const QStyleOption *option, QPainter *painter,
                       const QWidget *widget) const override;
};
