// The main window's row of buttons, one for each page. Colours show the page in front and the one left last.
#pragma once

#include "shell/shell.h"

#include <QBoxLayout>
#include <QPushButton>

class Toolbar : public QWidget {
public:
    Toolbar(Shell &shell, QWidget *parent);

    void renew(); // after a tournament was opened or closed
    void mark(std::optional<Feature> front, std::optional<Feature> left);

private:
    Shell &shell_;
    QBoxLayout *row_;
    std::map<Feature, QPushButton *> buttons_;
    QPushButton *match_counts_;
};
