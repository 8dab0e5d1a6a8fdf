/*
 * Fills drop-down lists with lines whose id is kept as the entry's data, and sets controls side by
 * side in a row.
 */
#include "platform/controls/choices.h"

QComboBox *make_narrow_choice(const char *name, int letters, QWidget *parent)
{
    QComboBox *box = make_choice(name, {}, parent);
    box->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon);
    box->setMinimumContentsLength(letters);
    return box;
}

void fill(QComboBox *box, const std::vector<Line> &lines)
{
    box->clear();
    for (const Line &line : lines)
        box->addItem(line.text, line.id);
    // Qt makes the first entry added to an empty box the current one; this takes it back.
    box->setCurrentIndex(-1);
}

void refill(QComboBox *box, const std::vector<Line> &lines)
{
    // Read before `fill` clears the box. An id that is gone leaves nothing chosen, as findData
    // answers -1.
    const QVariant chosen = box->currentData();
    fill(box, lines);
    box->setCurrentIndex(chosen.isValid() ? box->findData(chosen) : -1);
}

QHBoxLayout *row_of(const std::vector<QWidget *> &controls)
{
    auto *row = new QHBoxLayout;
    row->setSpacing(2);
    for (QWidget *control : controls)
        row->addWidget(control);
    row->addStretch();
    return row;
}
