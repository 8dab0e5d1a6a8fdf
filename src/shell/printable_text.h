// A text to read, with the buttons that print and copy it.
#pragma once

#include "platform/controls/text_boxes.h"

class PrintableText : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *text, *landscape, *portrait, *copy;
    };
    PrintableText(const Names &names, int least_lines, QWidget *parent);

    void show_lines(const QStringList &lines);

private:
    TextArea *text_;
};
