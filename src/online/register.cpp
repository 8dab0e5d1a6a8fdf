#include "online/register.h"

#include "online/browser/browse_commands.h"
#include "online/details/sc_tdetails.h"
#include "online/entries_commands.h"
#include "online/links.h"
#include "online/panel_pages.h"
#include "shell/windows.h"

void register_online(Shell &shell)
{
    register_entries_commands(shell);
    register_browse_commands(shell);
    shell.add_command(CommandId::Links, [](qint64) { show_dialog<Links>(); });
    shell.add_command(CommandId::Details, [](qint64) { show_dialog<ScTdetails>(); });
    shell.add_preferences(add_account_pages);
}
