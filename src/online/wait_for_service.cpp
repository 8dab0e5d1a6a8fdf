/*
 * Runs the request in the caller's thread; a refusal ends as a message and an empty result, an
 * answer is passed on.
 */
#include "online/wait_for_service.h"

#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"
#include "shell/closed_windows.h"

std::optional<ServiceAnswer> wait_for_service(const std::function<ServiceAnswer()> &request)
{
    const BusyPointer busy;
    let_closed_windows_vanish();
    ServiceAnswer answer = request();
    if (answer.refusal.isEmpty())
        return answer;
    show_message(answer.refusal);
    return {};
}
