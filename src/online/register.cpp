#include "online/register.h"

#include "online/entries_commands.h"

void register_online(Shell &shell)
{
    register_entries_commands(shell);
}
