// When the first of several matches starts, and the minutes until the next ones do. The last choice is kept,
// for every window that asks for it.
#pragma once

#include "platform/controls/text_boxes.h"
#include "schedule/days/time_boxes.h"

class PaceBoxes : public QWidget {
    Q_OBJECT

public:
    PaceBoxes(const char *minutes_name, const QString &match_word, QWidget *parent);

    const TimeBoxes *start() const { return start_; }
    TextBox *minutes_box() const { return minutes_; }

    bool has_valid_minutes() const; // false: the director was told why not
    int minutes() const;
    void keep_choice() const; // minutes that are no number are forgotten

private:
    TimeBoxes *start_;
    TextBox *minutes_;
};
