/*
 * Ties the commands and windows of the schedule to the shell. Each command is handed one id, which
 * is an event, a match or unused, depending on the command; windows are given as functions that
 * make them for a parent.
 */
#include "schedule/register.h"

#include "platform/controls/busy_pointer.h"
#include "schedule/assistant/assistant_new.h"
#include "schedule/board/schedule.h"
#include "schedule/days/match_counts.h"
#include "schedule/days/setdatescourts_new.h"
#include "shell/windows.h"

// The cast is unchecked: it relies on Feature::Schedule being registered below with a function
// that makes a Schedule.
static Schedule &board()
{
    return *static_cast<Schedule *>(shell().window(Feature::Schedule));
}

// The players are loaded before the window is brought up.
static void show_other_matches(qint64 sid)
{
    static_cast<AssistantNew *>(shell().window(Feature::Assistant))->show_players(sid);
    shell().ishow(Feature::Assistant);
}

void register_schedule(Shell &shell)
{
    shell.add_command(CommandId::Days, [](qint64) { show_dialog<SetDatesCourtsNew>(); });
    shell.add_feature(Feature::Schedule, [](QWidget *parent) { return new Schedule(parent); });
    shell.add_command(CommandId::ScheduleEvent, [](qint64 eid) { board().load_events_matches(eid); });
    shell.add_command(CommandId::ScheduleMatch, [](qint64 sid) { board().findmatch(sid); });
    shell.add_command(CommandId::ScheduleRefresh, [](qint64) { board().loadschedule(); });
    shell.add_feature(Feature::Assistant, [](QWidget *parent) { return new AssistantNew(parent); });
    shell.add_command(CommandId::OtherMatches, show_other_matches);
    shell.add_command(CommandId::MatchCounts, [](qint64) {
        const BusyPointer busy;
        live_match_counts_all(program());
    });
}
