#include "platform/controls/handler.h"

#include "platform/message_box.h"

void run_handler(const std::function<void()> &handler)
{
    try {
        handler();
    } catch (const std::exception &error) {
        show_message(QString::fromUtf8(error.what()));
    }
}
