#include "schedule/register.h"

#include "schedule/days/setdatescourts_new.h"
#include "shell/windows.h"

void register_schedule(Shell &shell)
{
    shell.add_command(CommandId::Days, [](qint64) { show_dialog<SetDatesCourtsNew>(); });
}
