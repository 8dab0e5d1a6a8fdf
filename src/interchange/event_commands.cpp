/*
 * Opens the event manager's window and runs a vm3 import or export from it, leaving the reading,
 * storing and reporting to import_file, events_file and save_lines.
 */
#include "interchange/event_commands.h"

#include "core/program.h"
#include "events/admin_events_manage.h"
#include "interchange/events_file.h"
#include "interchange/import_file.h"
#include "shell/notices.h"
#include "shell/windows.h"

void import_events_of_file()
{
    QWidget *caller = open_window<AdminEventsManage>();
    const auto answer = file_dialogs().open(caller, {"open vm3 event file", {"vm3"}, "lastdir"});
    if (!answer)
        return;
    const ListTexts log{"import events errors", "import events errors", {}};
    import_file(caller, answer->path,
                {[](const ImportFile &file) { return import_events(program().db, file); },
                 [] { emit program().changes.events_changed(); }, log, log});
}

void export_selected_events()
{
    AdminEventsManage *manager = open_window<AdminEventsManage>();
    if (!manager)
        return;
    // The selection is read when save_lines calls this function, not before, and events_file keeps
    // the eids in the order the manager gives them.
    save_lines(manager, {"export events", {"vm3"}, "events", {}},
               [&] { return events_file(program().db, manager->selected_eids()); });
}
