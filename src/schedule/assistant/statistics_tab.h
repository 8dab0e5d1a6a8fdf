// Counts the matches by event, day or court, as a list or as a text that can be copied.
#pragma once

#include "core/words.h"
#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"

#include <QComboBox>
#include <QStackedWidget>

class StatisticsTab : public QWidget {
    Q_OBJECT

public:
    explicit StatisticsTab(QWidget *parent);

    void load_days();

private:
    void arrange();
    void refresh();
    void add_key();
    void show_text(bool shown);

    const Words words_;
    QComboBox *days_, *grouping_;
    LineList *list_;
    TextArea *text_; // the same lines, and the key
    QStackedWidget *both_;
};
