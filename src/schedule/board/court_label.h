// Name and start time of the court whose matches are on show, with the buttons that change them.
#pragma once

#include "schedule/board/day_court_lists.h"

#include <QPushButton>

class CourtLabel : public QWidget {
    Q_OBJECT

public:
    CourtLabel(const DayCourtLists &chosen, QWidget *parent);

    void show_court(const DayCourt &court);
    void clear();

private:
    std::optional<DayCourt> court_to_change() const;
    void change_name();
    void change_start();
    void show_name(const QString &name);

    const DayCourtLists &chosen_;
    QLabel *name_, *start_caption_, *start_;
    QPushButton *change_name_, *change_start_;
};
