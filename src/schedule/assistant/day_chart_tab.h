// A day's timed matches as a chart of its courts.
#pragma once

#include "core/words.h"
#include "schedule/assistant/chart_view.h"
#include "schedule/state_switches.h"

#include <QComboBox>

class DayChartTab : public Guarded<QWidget> {
    Q_OBJECT

public:
    explicit DayChartTab(QWidget *parent);

    void load_days(); // none is chosen then

protected:
    void showEvent(QShowEvent *event) override;

private:
    void arrange();
    void load_events();
    QString day() const; // empty: all days
    void refresh();

    const Words words_;
    QComboBox *days_, *events_;
    StateSwitches *states_;
    QLabel *shown_day_, *shown_event_, *box_count_;
    ChartView *chart_;
};
