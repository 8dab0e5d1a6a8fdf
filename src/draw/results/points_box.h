// A text box for the points of one side of a round-robin match. Emptied, it shows "0", and what is typed next
// takes its place, as it does after a click into a "0".
#pragma once

#include "platform/controls/text_boxes.h"

class PointsBox : public TextBox {
    Q_OBJECT

public:
    explicit PointsBox(const char *name, QWidget *parent = nullptr);

signals:
    void points_typed(); // or pasted, or deleted: by the director alone

protected:
    void mouseReleaseEvent(QMouseEvent *event) override;
    QString taken_as(const QString &typed) const override; // a comma is a point
};
