#include "platform/controls/guarded.h"

#include "platform/controls/handler.h"
#include "platform/message_box.h"

#include <QCoreApplication>

bool EventGuard::run_guarded(QEvent *event, const std::function<bool()> &handle)
{
    bool handled = true;
    if (event->isInputEvent()) {
        run_handler([&] { handled = handle(); });
        return handled;
    }
    // Not a running handler, as closing the program waits until there is none. Qt is in the middle of
    // painting, closing or showing: the message comes when that is over.
    try {
        handled = handle();
    } catch (const std::exception &error) {
        const QString text = QString::fromUtf8(error.what());
        if (event->type() == QEvent::Close)
            event->ignore();
        if (event->type() != QEvent::Paint || std::exchange(shown_painting_error_, text) != text)
            QMetaObject::invokeMethod(
                qApp, [text] { show_message(text); }, Qt::QueuedConnection);
    }
    return handled;
}
