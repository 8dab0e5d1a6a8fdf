/*
 * Fills, searches and reads the list of names from which players are added to an event.
 * show_names() sets the lines and notes whether points stand behind the names; name() goes by that
 * note to give the bare name to the other methods. The add button only emits add_wanted(), because
 * the tab does not know the target event: that comes in through add_selected_to(), which packs the
 * selected names and the reserve tick into a batch for the virtual add().
 */
#include "events/entry_source_tab.h"

#include "core/filter_menu.h"
#include "core/program.h"
#include "core/text.h"
#include "platform/controls/make.h"
#include "platform/controls/running_count.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "shell/search.h"

EntrySourceTab::EntrySourceTab(const Names &names, QWidget *parent)
    : QWidget(parent),
      list_(new LineList(names.list, this, LineList::Selection::Multiple)),
      count_(make_label(names.count, {}, this)),
      buttons_(new QHBoxLayout),
      as_reserve_(make_check_box(names.reserve, "add as reserve", this)),
      progress_(make_label(names.progress, {}, this))
{
    list_->setMinimumHeight(90);
    progress_->setMinimumWidth(60);
    progress_->setAlignment(Qt::AlignRight | Qt::AlignVCenter);
    QPushButton *search_button =
        make_small_button(names.search, "s", "search", this, [this] { search(window(), *list_); });
    QPushButton *details =
        make_small_button(names.details, "pd", "player details", this, [this] { show_details(); });
    QPushButton *add =
        make_small_button(names.add, "D", "add selected player(s) above to selected event below", this,
                          [this] { emit add_wanted(); });

    buttons_->addWidget(new SelectAll(list_, this, names.all, names.none));
    buttons_->addWidget(search_button);
    buttons_->addWidget(details);
    buttons_->addStretch();
    buttons_->addWidget(count_);
    auto *adding = new QHBoxLayout;
    adding->addWidget(as_reserve_);
    adding->addStretch();
    adding->addWidget(progress_);
    adding->addWidget(add);

    auto *column = new QVBoxLayout(this);
    column->addWidget(list_, 1);
    column->addLayout(buttons_);
    column->addLayout(adding);
}

void EntrySourceTab::put_above_list(QLayout *row)
{
    // The cast relies on the QVBoxLayout that the constructor installs, so a subclass must not
    // give the tab another layout.
    auto *column = static_cast<QVBoxLayout *>(layout());
    column->insertLayout(column->indexOf(list_), row);
}

void EntrySourceTab::put_beside_search(QWidget *button)
{
    // Position 3 comes after select-all, search and details (0 to 2) and before the stretch, which
    // keeps the button on the left.
    buttons_->insertWidget(3, button);
}

// Comes before show_hidden(), since it empties the hidden text and show_hidden() counts the lines
// now in the list.
void EntrySourceTab::show_names(std::vector<Line> names, bool with_points)
{
    list_->set_lines(std::move(names));
    with_points_ = with_points;
    hidden_.clear();
    count_->setNum(list_->count());
}

void EntrySourceTab::show_hidden(qint64 all)
{
    // With 50 names in all and 42 in the list, the filter hides 8.
    hidden_ = hidden_by_filter(all - list_->count());
    count_->setText(QString::number(list_->count()) + hidden_);
}

void EntrySourceTab::clear_names()
{
    list_->clear();
    count_->clear();
}

QString EntrySourceTab::name(int line) const
{
    // Only lines with points are cut, "Ann Lee(4.5)" to "Ann Lee"; in a plain list a parenthesis
    // is part of the name.
    return with_points_ ? text_before_paren(list_->text(line)) : list_->text(line);
}

QStringList EntrySourceTab::names() const
{
    QStringList names;
    for (int line = 0; line < list_->count(); ++line)
        names << name(line);
    return names;
}

QStringList EntrySourceTab::selected_names() const
{
    QStringList names;
    for (const int line : list_->selected())
        names << name(line);
    return names;
}

void EntrySourceTab::show_details()
{
    if (list_->first_selected() < 0)
        return show_message("select player");
    PlayersFsSmall::init1(name(list_->current()));
}

BatchResult EntrySourceTab::add_selected_to(qint64 eid)
{
    // The progress function below refers to this local, so add() may not keep it beyond its
    // return.
    const RunningCount count(progress_);
    return add({.target = eid,
                .lines = selected_names(),
                .as_reserve = as_reserve_->isChecked(),
                .progress = [&](int handled) { count.show(handled); }});
}

BatchResult EntrySourceTab::add(const EntryBatch &batch)
{
    return add_players(program().db, batch);
}
