/*
 * Files the selected players into a folder or takes them out. The player list has two states: it
 * shows the players of the filter, or those of one folder. load_players and load_folder switch
 * between them and must keep the heading, shown_folder_ and the remove button in step.
 */
#include "players/players_folders_assign.h"

#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "players/folders.h"
#include "players/players_filter.h"

#include <QGridLayout>

PlayersFoldersAssign::PlayersFoldersAssign(QWidget *caller)
    : Dialog("players_folders_assign", "players folders assign", caller),
      players_(make_player_list({"Combo2", "List2", "Label30", "players_folders_assign_filter"}, this)),
      shown_(make_label("Label1", {}, this)),
      folders_(new LineList("List6", this)),
      remove_(make_button("Command2", "remove", this, [this] { remove_from_folder(); }))
{
    arrange();
    // A new filter also leaves the folder state, because load_players forgets the folder that was
    // shown.
    on(players_, &FilteredList::filter_changed, this, [this] { load_players(); });
    load_players();
    folders_->set_lines(folder_lines(program().db));
}

void PlayersFoldersAssign::arrange()
{
    shown_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed); // a long name must not widen the window
    folders_->setMinimumWidth(220);
    auto *grid = new QGridLayout;
    grid->addWidget(shown_, 0, 0);
    grid->addWidget(players_, 1, 0, 5, 1);
    grid->addWidget(make_button("Command4", "apply", this, [this] { load_players(); }), 1, 1);
    grid->addWidget(make_button("Command13", "< load folder", this, [this] { load_chosen_folder(); }), 2, 1);
    grid->addWidget(make_button("Command3", "add >", this, [this] { add_to_folder(); }), 3, 1);
    grid->addWidget(remove_, 4, 1);
    grid->setRowStretch(5, 1);
    grid->addWidget(make_label("folders_label", "folders", this), 0, 2);
    grid->addWidget(folders_, 1, 2, 5, 1);
    lay_out(grid, {make_button("Command5", "close", this, [this] { close(); })});
}

// Clears shown_folder_ and disables "remove", which makes sense only while a folder's players are
// shown.
void PlayersFoldersAssign::load_players()
{
    shown_folder_ = {};
    shown_->setText("wrt filter");
    remove_->setEnabled(false);
    players_->load();
}

void PlayersFoldersAssign::load_folder(const Line &folder)
{
    shown_folder_ = folder;
    shown_->setText(folder.text);
    remove_->setEnabled(true);
    players_->show_lines(players_of_folder(program().db, folder.id, everybody_as_inserted));
}

void PlayersFoldersAssign::load_chosen_folder()
{
    if (folders_->current() < 0)
        return show_message("select folder");
    // The cast needs the check above, since a current line of -1 would become a huge index.
    load_folder(folders_->lines()[static_cast<size_t>(folders_->current())]);
}

void PlayersFoldersAssign::add_to_folder()
{
    if (folders_->current() < 0)
        return show_message("select folder");
    // The target is the current line on the right, not shown_folder_, so players shown from one
    // folder can be filed into another.
    assign_folder(program().db, players_->list()->selected_ids(), folders_->current_id());
    show_done();
}

void PlayersFoldersAssign::remove_from_folder()
{
    // The folder id 0 takes the players out of their folder. The button works only after
    // load_folder, so shown_folder_ is set here.
    assign_folder(program().db, players_->list()->selected_ids(), 0);
    // Reloads the list so that the removed players disappear. The argument is the member that
    // load_folder assigns to, which merely assigns it to itself.
    load_folder(shown_folder_);
    show_done();
}
