// The tournament's days and the courts of each day.
#pragma once

#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"
#include "schedule/days/date_boxes.h"
#include "schedule/days/day_plan.h"
#include "shell/dialog.h"

#include <QLabel>
#include <QPushButton>

class SetDatesCourtsNew : public Dialog {
    Q_OBJECT

public:
    explicit SetDatesCourtsNew(QWidget *caller);

private:
    void arrange();
    QLayout *make_dates();
    QLayout *make_lists();

    void show_days();
    void show_courts();
    void choose_first_court();
    void set_days();
    void remember_dates();
    void generate();
    void delete_days();
    void delete_court(bool on_all_days);
    void save();

    const Words words_;
    DayPlan plan_;               // beside the lines of the days
    QDate first_day_, last_day_; // as chosen when the days were listed
    DateBoxes *start_, *end_;
    QComboBox *century_;
    TextBox *court_count_;
    LineList *days_, *courts_;
    QLabel *day_count_, *shown_day_;
    QPushButton *delete_court_, *delete_court_on_all_days_;
};
