/*
 * Has a picture painted on a device that draws nothing and keeps only the texts with their
 * starting points, in the order of painting. The constructor does all the painting: QPainter asks
 * the device for its engine, and the engine adds each text to texts_. Afterwards in() and all()
 * only read that list.
 */
#include "pictures/painted_texts.h"

class PaintedTexts::Engine : public QPaintEngine {
public:
    // Claiming all features keeps QPainter from replacing what an engine lacks by other drawing,
    // which could turn texts into shapes that are dropped here. The list belongs to PaintedTexts
    // and must outlive the engine.
    explicit Engine(std::vector<Text> &texts) : QPaintEngine(AllFeatures), texts_(texts) {}

    bool begin(QPaintDevice *) override { return true; }
    bool end() override { return true; }
    void updateState(const QPaintEngineState &) override {}
    void drawPixmap(const QRectF &, const QPixmap &, const QRectF &) override {}
    void drawPath(const QPainterPath &) override {}
    void drawPolygon(const QPointF *, int, PolygonDrawMode) override {}
    void drawRects(const QRectF *, int) override {}
    void drawTextItem(const QPointF &start, const QTextItem &item) override
    {
        texts_.push_back({start, item.text()});
    }
    Type type() const override { return User; }

private:
    std::vector<Text> &texts_;
};

class PaintedTexts::Device : public QPaintDevice {
public:
    Device(const QSize &size, std::vector<Text> &texts) : size_(size), engine_(texts) {}

    QPaintEngine *paintEngine() const override { return &engine_; }

protected:
    // The resolution is fixed, so that fonts given in points get the same size in pixels on each
    // system.
    int metric(PaintDeviceMetric metric) const override
    {
        switch (metric) {
        case PdmWidth:
            return size_.width();
        case PdmHeight:
            return size_.height();
        case PdmDepth:
            return 32;
        case PdmDevicePixelRatio:
            return 1;
        case PdmDpiX:
        case PdmDpiY:
            return 96;
        default:
            return QPaintDevice::metric(metric);
        }
    }

private:
    QSize size_;
    // Mutable because paintEngine() is const but has to hand out an engine that can be changed.
    mutable Engine engine_;
};

PaintedTexts::PaintedTexts(const DrawPicture &picture)
{
    Device device(picture.size, texts_);
    // Declared after the device, so it is destroyed first and ends the painting while the device
    // still exists.
    QPainter painter(&device);
    picture.paint(painter);
}

// Only the start of a text counts, so one that runs out of its cell is still found there. Pieces
// painted one by one stay apart, as in "Ann| def |Bob". Nothing found gives an empty string.
QString PaintedTexts::in(const QRect &twips) const
{
    QStringList found;
    for (const Text &text : texts_)
        if (QRectF(in_pixels(twips)).contains(text.start))
            found += text.text;
    return found.join('|');
}

QStringList PaintedTexts::all() const
{
    QStringList all;
    for (const Text &text : texts_)
        all += text.text;
    return all;
}
