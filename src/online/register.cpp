#include "online/register.h"

#include "online/config_admin.h"
#include "online/entries_commands.h"
#include "online/panel_pages.h"

void register_online(Shell &shell)
{
    register_entries_commands(shell);
    shell.add_preferences(add_account_pages);
    shell.add_feature(Feature::BackOffice, [](QWidget *parent) { return new ConfigAdmin(parent); });
}
