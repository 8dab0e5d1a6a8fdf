// What follows a deletion of events, wherever it was asked for.
#pragma once

#include <functional>

// Announces it, has the caller show its list and then the summary, and repairs the saved filters. The
// deletion is done by then: what fails here gets a message of its own and stops nothing.
void events_deleted(const std::function<void()> &show_list, const std::function<void()> &show_summary);
