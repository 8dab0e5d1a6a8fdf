/*
 * Adds a player from a form and stays open for the next one. A saved player is also shown in the
 * register if that window is open, and the other windows hear of it through players_changed.
 */
#include "players/players_fs_addnew.h"

#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "players/players_players.h"
#include "shell/windows.h"

#include <QBoxLayout>

PlayersFsAddnew::PlayersFsAddnew(QWidget *caller)
    : Dialog("players_fs_addnew", "add new player", caller),
      form_(new PlayerForm(PlayerForm::Use::NewPlayer, this))
{
    auto *content = new QVBoxLayout;
    content->addWidget(form_);
    lay_out(content, {make_main_button("Command13", "save", this, [this] { save(); }),
                      make_button("Command1", "clear", this, [this] { clear(); }),
                      make_button("Command31", "close", this, [this] { close(); })});
    resize(440, 420);
}

void PlayersFsAddnew::clear()
{
    form_->clear();
    form_->focus_name();
}

void PlayersFsAddnew::save()
{
    const std::optional<Player> player = form_->checked_player();
    // Without a checked player nothing is stored and the form stays as it is.
    if (!player)
        return;
    const BusyPointer busy;
    const Player added = add_player(program().db, *player);
    if (PlayersPlayers *players = open_window<PlayersPlayers>()) {
        // The list must be reloaded first, or the new name would not be there to select.
        players->load_players();
        players->select_player_list1(added.player);
    }
    emit program().changes.players_changed();
    form_->focus_name();
}
