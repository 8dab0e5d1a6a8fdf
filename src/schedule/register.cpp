#include "schedule/register.h"

#include "platform/controls/busy_pointer.h"
#include "schedule/board/match_counts.h"
#include "schedule/board/schedule.h"
#include "schedule/days/setdatescourts_new.h"
#include "shell/windows.h"

static Schedule &board()
{
    return *static_cast<Schedule *>(shell().window(Feature::Schedule));
}

void register_schedule(Shell &shell)
{
    shell.add_command(CommandId::Days, [](qint64) { show_dialog<SetDatesCourtsNew>(); });
    shell.add_feature(Feature::Schedule, [](QWidget *parent) { return new Schedule(parent); });
    shell.add_command(CommandId::ScheduleEvent, [](qint64 eid) { board().load_events_matches(eid); });
    shell.add_command(CommandId::ScheduleMatch, [](qint64 sid) { board().findmatch(sid); });
    shell.add_command(CommandId::MatchCounts, [](qint64) {
        const BusyPointer busy;
        live_match_counts_all(program());
    });
}
