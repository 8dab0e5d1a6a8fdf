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
    auto *buttons = new QHBoxLayout;
    buttons->addWidget(make_main_button("Command13", "save", this, [this] { save(); }));
    buttons->addWidget(make_button("Command1", "clear", this, [this] { form_->clear(); }));
    buttons->addStretch();
    buttons->addWidget(make_button("Command31", "close", this, [this] { close(); }));
    auto *layout = new QVBoxLayout(this);
    layout->addWidget(form_);
    layout->addLayout(buttons);
    resize(440, 420);
}

void PlayersFsAddnew::save()
{
    const std::optional<Player> player = form_->checked_player();
    if (!player)
        return;
    const BusyPointer busy;
    const Player added = add_player(program().db, *player);
    if (PlayersPlayers *players = open_window<PlayersPlayers>()) {
        players->load_players();
        players->select_player_list1(added.player);
    }
    emit program().changes.players_changed();
}
