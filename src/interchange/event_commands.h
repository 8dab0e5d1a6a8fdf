// The event manager's two commands for events files.
#pragma once

void import_events_of_file();
void export_selected_events();
