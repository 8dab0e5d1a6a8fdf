/*
 * Opens a ResolveDoubles dialog for the given eid whenever the Doubles command runs.
 */
#include "doubles/register.h"

#include "doubles/resolve_doubles.h"
#include "shell/windows.h"

void register_doubles(Shell &shell)
{
    shell.add_command(CommandId::Doubles, [](qint64 eid) { show_dialog<ResolveDoubles>(eid); });
}
