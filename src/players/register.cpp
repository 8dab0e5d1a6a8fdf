#include "players/register.h"

#include "players/players_delete.h"
#include "players/players_folders.h"
#include "players/players_folders_assign.h"
#include "players/players_fs_small.h"
#include "players/players_players.h"
#include "shell/windows.h"

void register_players(Shell &shell)
{
    shell.add_command(CommandId::Players, [](qint64 pid) { shared<PlayersPlayers>().init(pid); });
    shell.add_command(CommandId::PlayersDetails, PlayersFsSmall::init3);
    shell.add_command(CommandId::PlayersDelete, [](qint64) { shared<PlayersDelete>().exec(); });
    shell.add_command(CommandId::PlayersAssign, [](qint64) { shared<PlayersFoldersAssign>().exec(); });
    shell.add_command(CommandId::Folders, [](qint64) { shared<PlayersFolders>().exec(); });
}
