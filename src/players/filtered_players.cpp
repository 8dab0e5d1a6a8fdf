/*
 * Lays out a filter menu, a list for multiple selection and a count, and fills the list from the
 * database. A change in the menu is only passed on as a signal and loads nothing by itself;
 * load_players() reads the filter that the menu holds at that moment. List and count are set in
 * one method, which keeps them in step.
 */
#include "players/filtered_players.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "players/player_filter.h"
#include "players/players_filter.h"

#include <QGridLayout>

FilteredPlayers::FilteredPlayers(const Names &names, QWidget *parent)
    : QWidget(parent),
      menu_(new FilterMenu(names.menu, names.setting, {ask_player_filter, player_filter_lines}, this)),
      list_(new LineList(names.list, this, LineList::Selection::Multiple)),
      count_(make_label(names.count, {}, this))
{
    list_->setMinimumSize(280, 340);
    auto *grid = new QGridLayout(this);
    grid->setContentsMargins({});
    grid->addWidget(make_label("players_label", "players", this), 0, 0);
    grid->addWidget(menu_, 0, 1);
    grid->addWidget(list_, 1, 0, 1, 2);
    grid->addWidget(new SelectAll(list_, this), 2, 0);
    grid->addWidget(count_, 2, 1, Qt::AlignRight);
    grid->setColumnStretch(1, 1);

    on(menu_, &FilterMenu::filter_changed, this, [this] { emit filter_changed(); });
}

void FilteredPlayers::load_players()
{
    const BusyPointer busy;
    show_players(filtered_players(program().db, menu_->filter()));
}

void FilteredPlayers::show_players(std::vector<Line> players)
{
    list_->set_lines(std::move(players));
    // Counted in the list, as the vector was just moved away.
    count_->setText(QString::number(list_->count()));
}
