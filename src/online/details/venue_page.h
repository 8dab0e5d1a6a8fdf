// Where the tournament is played
#pragma once

#include "platform/controls/text_boxes.h"

#include <QComboBox>

class VenuePage : public QWidget {
    Q_OBJECT

public:
    VenuePage();

private:
    void save();

    TextArea *venue_, *address_;
    QComboBox *country_;
    TextBox *surface_;
};
