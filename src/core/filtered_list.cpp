/*
 * Joins a list with its filter menu and count. `load` reads the lines that pass the menu's filter
 * and adds how many are missing from the total; `show_lines` puts in lines from elsewhere with a
 * bare count.
 */
#include "core/filtered_list.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"

#include <QGridLayout>

FilteredList::FilteredList(const QString &heading, const Names &names, FilterMenu::Kind kind, Read read,
                           CountAll count_all, QWidget *parent)
    : QWidget(parent),
      read_(std::move(read)),
      count_all_(std::move(count_all)),
      menu_(new FilterMenu(names.menu, names.setting, std::move(kind), this)),
      list_(new LineList(names.list, this, LineList::Selection::Multiple)),
      count_(make_label(names.count, {}, this))
{
    list_->setMinimumSize(280, 340);
    auto *grid = new QGridLayout(this);
    grid->setContentsMargins({});
    grid->addWidget(make_label("heading", heading, this), 0, 0);
    grid->addWidget(menu_, 0, 1);
    grid->addWidget(list_, 1, 0, 1, 2);
    grid->addWidget(new SelectAll(list_, this), 2, 0);
    grid->addWidget(count_, 2, 1, Qt::AlignRight);
    grid->setColumnStretch(1, 1);

    // The signal is only passed on: the owner answers it with `load`, and also calls that for the
    // first filling.
    on(menu_, &FilterMenu::filter_changed, this, [this] { emit filter_changed(); });
}

void FilteredList::load()
{
    const BusyPointer busy;
    // Comes first, since it sets the count that is subtracted next and clears `hidden_`. With 120
    // in all and 117 shown, the label then reads "117 (3 hidden by filter)".
    show_lines(read_(program().db, menu_->filter()));
    hidden_ = hidden_by_filter(count_all_(program().db) - list_->count());
    count_->setText(count_->text() + hidden_);
}

void FilteredList::show_lines(std::vector<Line> lines)
{
    list_->set_lines(std::move(lines));
    // What an earlier `load` hid says nothing about these lines.
    hidden_.clear();
    count_->setText(QString::number(list_->count()));
}
