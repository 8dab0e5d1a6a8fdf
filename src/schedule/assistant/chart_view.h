// Paints the chart of a day. The hours stay in view above the bands, which scroll.
#pragma once

#include "platform/controls/guarded.h"
#include "schedule/assistant/day_chart.h"

#include <QScrollArea>
#include <QTimer>

QColor chart_colour(int state); // of a match in that state

class ChartView : public QWidget {
    Q_OBJECT

public:
    ChartView(const QString &court_word, QWidget *parent);

    void show_chart(DayChart chart);

signals:
    void match_clicked(qint64 sid); // and it wasn't the first press of a double click
    void match_double_clicked(qint64 sid);

private:
    class Hours;
    class Bands;

    Bands *bands_;
    QScrollArea *area_;
};
