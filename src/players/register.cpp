/*
 * Ties the command ids of players and folders to the windows they open. Every handler receives an
 * id, but only the register and the player details use it, to open on that player; the others
 * ignore it.
 */
#include "players/register.h"

#include "players/players_delete.h"
#include "players/players_folders.h"
#include "players/players_folders_assign.h"
#include "players/players_fs_small.h"
#include "players/players_players.h"
#include "shell/windows.h"

void register_players(Shell &shell)
{
    shell.add_command(CommandId::Players, [](qint64 pid) { show_dialog<PlayersPlayers>(pid); });
    shell.add_command(CommandId::PlayersDetails, PlayersFsSmall::init3);
    shell.add_command(CommandId::PlayersDelete, [](qint64) { show_dialog<PlayersDelete>(); });
    shell.add_command(CommandId::PlayersAssign, [](qint64) { show_dialog<PlayersFoldersAssign>(); });
    shell.add_command(CommandId::Folders, [](qint64) { show_dialog<PlayersFolders>(); });
}
