/*
 * Lays out count labels in a grid's upper row and their captions below, a new column with each
 * call of `add`.
 */
#include "platform/controls/counts.h"

#include "platform/controls/make.h"

#include <QGridLayout>

Counts::Counts(QWidget *parent) : QWidget(parent)
{
    auto *grid = new QGridLayout(this);
    grid->setContentsMargins({});
    grid->setSpacing(0);
}

QLabel *Counts::add(QLabel *count, const QString &caption)
{
    // The constructor gave the widget this grid, which the cast relies on.
    auto *grid = static_cast<QGridLayout *>(layout());
    const int column = grid->columnCount();
    QLabel *below = make_label("", caption, this);
    below->setAlignment(Qt::AlignCenter);
    count->setAlignment(Qt::AlignCenter);
    // Room for five digits from the beginning, so that a growing count needn't push its neighbours
    // aside.
    count->setMinimumWidth(count->fontMetrics().horizontalAdvance("00000") + 4);
    grid->addWidget(count, 0, column);
    grid->addWidget(below, 1, column);
    return below;
}

void Counts::show_count(QLabel *label, int count)
{
    label->setText(QString::number(count));
    label->setToolTip(label->text());
}
