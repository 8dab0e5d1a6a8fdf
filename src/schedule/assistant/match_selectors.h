// What the director chooses the listed matches by: event, kind of draw, day, court, and their order.
#pragma once

#include "platform/controls/make.h"
#include "schedule/assistant/match_choice.h"

class MatchSelectors : public QWidget {
    Q_OBJECT

public:
    explicit MatchSelectors(QWidget *parent);

    // What is chosen stays, while the event is drawn and the days have that day and court.
    void load_events();
    void load_days();
    void choose_everywhere(); // all events, days and courts

    MatchChoice choice(); // where the chosen event lost its draw: of all events

signals:
    void reset(); // everything is to be listed

private:
    void arrange();
    void load_courts();
    void choose_everything();
    QString day() const; // empty: all days

    const Words words_;
    QComboBox *events_, *drawtype_, *days_, *courts_, *order_;
    QCheckBox *placed_, *unscheduled_, *clipboard_, *descending_;
};
