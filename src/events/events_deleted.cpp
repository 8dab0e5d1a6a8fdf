#include "events/events_deleted.h"

#include "core/program.h"
#include "platform/controls/handler.h"

void events_deleted(const std::function<void()> &show_list, const std::function<void()> &show_summary)
{
    emit program().changes.events_changed();
    run_handler(show_list);
    run_handler(show_summary);
    program().load_saved_filters();
}
