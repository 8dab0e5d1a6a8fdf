/*
 * Puts a heading, a line count and a search button above a LineList. Callers change the lines
 * through show_lines and remove_line, which also renew the count; lines changed directly in list()
 * would leave it behind.
 */
#include "online/browser/browsed_list.h"

#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "shell/search.h"

#include <QBoxLayout>

BrowsedList::BrowsedList(const Names &names, const QString &heading, QWidget *parent)
    : QWidget(parent),
      first_heading_(heading),
      list_(new LineList(names.list, this)),
      heading_(make_label(names.heading, heading, this)),
      count_(make_label(names.count, {}, this))
{
    // Ignored lets the layout make the label narrower than its text, so a long heading doesn't
    // widen the window.
    heading_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Preferred); // the tip has a long name whole
    list_->setMinimumHeight(4 * list_->fontMetrics().lineSpacing());

    auto *above = new QHBoxLayout;
    above->addWidget(heading_, 1);
    above->addWidget(count_);
    above->addWidget(make_small_button(names.search, "s", "search", this, [this] { search(this, *list_); }));
    auto *content = new QVBoxLayout(this);
    content->setContentsMargins({});
    content->setSpacing(2);
    content->addLayout(above);
    content->addWidget(list_, 1);
}

void BrowsedList::show_lines(std::vector<Line> lines, const QString &heading)
{
    // The heading isn't kept from call to call: without one the label goes back to the text from
    // the constructor.
    heading_->setText(heading.isEmpty() ? first_heading_ : heading);
    heading_->setToolTip(plain_tip(heading));
    list_->set_lines(std::move(lines));
    // Counted after the lines are set, from the list itself.
    count_->setNum(list_->count());
}

void BrowsedList::remove_line(int line)
{
    list_->remove_line(line);
    count_->setNum(list_->count());
}
