// The text box of a short score in a draw.
#pragma once

#include "platform/controls/text_boxes.h"

class ScoreBox : public TextBox {
    Q_OBJECT

public:
    explicit ScoreBox(const char *name, QWidget *parent = nullptr);

signals:
    void double_clicked(); // the long score is wanted too
    void left();           // the director has turned to something else in the window

protected:
    void mouseDoubleClickEvent(QMouseEvent *event) override;
    void focusOutEvent(QFocusEvent *event) override;
};
