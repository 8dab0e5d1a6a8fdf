/*
 * Ties each command to its handler: two open a dialog and two call an event function directly. The
 * handlers ignore the number that comes with a command.
 */
#include "interchange/register.h"

#include "interchange/event_commands.h"
#include "interchange/import_exports.h"
#include "interchange/players_import_export.h"
#include "shell/windows.h"

void register_interchange(Shell &shell)
{
    shell.add_command(CommandId::ImportExports, [](qint64) { show_dialog<ImportExports>(); });
    shell.add_command(CommandId::PlayersFiles, [](qint64) { show_dialog<PlayersImportExport>(); });
    shell.add_command(CommandId::EventsImport, [](qint64) { import_events_of_file(); });
    shell.add_command(CommandId::EventsExport, [](qint64) { export_selected_events(); });
}
