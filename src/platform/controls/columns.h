// Lines of text with TABs, their columns at tab stops: drawn and measured alike on the screen and on paper.
#pragma once

#include <QFontMetrics>
#include <QPainter>
#include <QString>
#include <vector>

class Columns {
public:
    // Stops in dialog units of the font. None: a stop every 32 units; a single one repeats.
    Columns(const QFontMetrics &metrics, const std::vector<int> &stops);

    int x_of_stop(int dialog_units) const;

    void draw(QPainter *painter, const QRect &place, const QString &text) const;
    int width(const QString &text) const; // in time that tens of thousands of lines allow
    qsizetype characters_within(int room, const QString &text) const;

private:
    int next_stop(int x) const;
    int x_after(int x, QChar character) const;
    int width(QChar character) const;

    const QFontMetrics metrics_;
    const double unit_;
    std::vector<int> stops_;
    int usual_; // the distance of the stops behind those given
    mutable std::vector<int> character_widths_;
};
