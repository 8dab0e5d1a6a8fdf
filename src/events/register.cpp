#include "events/register.h"

#include "events/addtoevent.h"
#include "events/admin_events.h"
#include "events/admin_events_manage.h"
#include "shell/windows.h"

void register_events(Shell &shell)
{
    shell.add_command(CommandId::Events, [](qint64 eid) { show_dialog<AdminEvents>(eid); });
    shell.add_command(CommandId::AddToEvent, [](qint64) { show_dialog<AddToEvent>(); });
    shell.add_command(CommandId::EventsManage, [](qint64) { show_dialog<AdminEventsManage>(); });
}
