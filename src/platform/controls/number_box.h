// A number with arrows beside it.
#pragma once

#include "platform/controls/text_boxes.h"
#include "platform/controls/wheel.h"

#include <QSpinBox>

// What is typed counts at once: a click into "10" and "30" mustn't make 103 of it.
class NumberBox : public QSpinBox {
public:
    NumberBox(const char *name, int least, int most, QWidget *parent = nullptr) : QSpinBox(parent)
    {
        setObjectName(name);
        setLineEdit(new TextBox("", 32767, nullptr, Holds::Value));
        setRange(least, most);
        ignore_wheel(this);
    }
};
