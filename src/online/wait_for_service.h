// What every command does while the online service is asked.
#pragma once

#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"
#include "shell/closed_windows.h"

#include <optional>

// Waits under the busy pointer for an answer with a `refusal`. None: the director knows what went wrong.
template <class Request>
auto wait_for_service(const Request &request) -> std::optional<decltype(request())>
{
    const BusyPointer busy;
    let_closed_windows_vanish();
    auto answer = request();
    if (answer.refusal.isEmpty())
        return answer;
    show_message(answer.refusal);
    return {};
}
