#include "events/register.h"

#include "events/addtoevent.h"
#include "events/admin_events.h"
#include "events/admin_events_manage.h"
#include "shell/windows.h"

void register_events(Shell &shell)
{
    shell.add_command("events", [](qint64 eid) { shared<AdminEvents>().init(eid); });
    shell.add_command("add_to_event", [](qint64) { shared<AddToEvent>().exec(); });
    shell.add_command("events.manage", [](qint64) { shared<AdminEventsManage>().exec(); });
}
