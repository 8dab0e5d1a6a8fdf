// Drop-down lists whose entries have an id, such as events or days, and rows of small controls.
#pragma once

#include "platform/controls/make.h"

#include <QBoxLayout>

// As wide as that many letters, whatever it offers: a long name must not widen the page.
QComboBox *make_narrow_choice(const char *name, int letters, QWidget *parent);

void fill(QComboBox *box, const std::vector<Line> &lines);   // none is chosen then
void refill(QComboBox *box, const std::vector<Line> &lines); // the chosen one stays, known by its id

QHBoxLayout *row_of(const std::vector<QWidget *> &controls);
