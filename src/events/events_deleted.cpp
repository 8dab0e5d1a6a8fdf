#include "events/events_deleted.h"

#include "core/program.h"
#include "platform/controls/handler.h"
#include "players/players_filter.h"

void events_deleted(const std::function<void()> &show_list, const std::function<void()> &show_summary)
{
    emit program().changes.events_changed();
    run_handler(show_list);
    run_handler(show_summary);
    repair_saved_filters();
}
