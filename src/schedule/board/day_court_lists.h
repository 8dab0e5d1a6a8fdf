// The tournament's days, and the courts of the chosen day.
#pragma once

#include "core/words.h"
#include "platform/controls/line_list.h"
#include "schedule/days/courts_of_day.h"

#include <QComboBox>
#include <QLabel>
#include <optional>

class DayCourtLists : public QWidget {
    Q_OBJECT

public:
    // The menus stand beneath the two lists.
    DayCourtLists(QComboBox *day_menu, QComboBox *court_menu, QWidget *parent);

    void load_days();                   // none is chosen then
    void choose(const DayCourt &court); // as the director's clicks

    const LineList &days() const { return *days_; }
    const LineList &courts() const { return *courts_; }
    QString day() const; // empty: none is chosen
    std::optional<DayCourt> court() const;
    // The same, but the director is told what he must choose.
    std::optional<DayCourt> demand_court(const QString &without_day = "select day") const;

signals:
    void day_chosen(); // another, the same again, or none
    void court_chosen();

private:
    void load_courts();

    const Words words_;
    LineList *days_, *courts_;
    QLabel *day_count_, *court_count_;
};
