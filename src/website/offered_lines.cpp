/*
 * Shows a titled list in which several lines can be selected, and returns the selected ones as
 * keys or ids. What differs between uses comes in the shape: one function reads the lines, another
 * gives the key by which a line is recognised after a new reading. Loading and refreshing share
 * one path and differ only in whether the old lines are still there to compare with.
 */
#include "website/offered_lines.h"

#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "schedule/day_lines.h"

#include <QBoxLayout>

OfferedLinesShape offered_days(const char *list, const char *all, const char *none,
                               std::vector<Line> (*read)(Database &db))
{
    // The database is looked up at each reading, not when the shape is made. Days are recognised
    // by day_of_line, not by the line's id.
    return {list,
            all,
            none,
            "days",
            [read] { return read(program().db); },
            [](const Line &line) { return day_of_line(line); }};
}

// The list takes its name from shape_, so shape_ must stay declared before list_; the parameter
// has been moved from by then.
OfferedLines::OfferedLines(OfferedLinesShape shape, QWidget *parent)
    : QWidget(parent),
      shape_(std::move(shape)),
      list_(new LineList(shape_.list, this, LineList::Selection::Multiple))
{
    list_->setMinimumHeight(3 * list_->fontMetrics().lineSpacing());
    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("", shape_.title, this));
    heading->addWidget(new SelectAll(list_, this, shape_.all, shape_.none));
    heading->addStretch();
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->setSpacing(3);
    rows->addLayout(heading);
    rows->addWidget(list_, 1);
}

void OfferedLines::load()
{
    // Emptying the list first forgets what was taken out, so the refill selects everything.
    list_->clear();
    refresh();
}

void OfferedLines::refresh()
{
    refill_selected(*list_, shape_.read(), shape_.key);
}

QStringList OfferedLines::chosen() const
{
    QStringList keys;
    for (const int line : list_->selected())
        keys << shape_.key(list_->lines()[static_cast<size_t>(line)]);
    return keys;
}
