/*
 * Checks the names of all events and shows the complaints as a report, which opens with "no errors
 * found" when there are none.
 */
#include "events/event_errors.h"

#include "core/program.h"
#include "events/event_rules.h"
#include "shell/reports.h"

void show_event_errors(QWidget *caller)
{
    QStringList lines = check_all_event_names(program().db);
    if (lines.isEmpty())
        lines << "no errors found";
    view_report(caller, lines, "event error check");
}
