/*
 * Calls handlers, counts those at work and shows a std::exception from them as a message.
 */
#include "platform/controls/handler.h"

#include "platform/message_box.h"

namespace {

int running = 0;

struct Running {
    Running() { ++running; }
    ~Running() { --running; }
};

} // namespace

int running_handlers()
{
    return running;
}

void run_handler(const std::function<void()> &handler)
{
    // Lives until the function ends, so a handler still counts while its error message is shown.
    const Running here;
    try {
        handler();
    } catch (const std::exception &error) {
        show_message(QString::fromUtf8(error.what()));
    }
}
