#include "shell/closed_windows.h"

#include "shell/shell.h"

#include <QEventLoop>

void let_closed_windows_vanish()
{
    constexpr int milliseconds = 50; // the desktop takes them away, and what they hid is painted
    const Busy busy;
    QEventLoop events;
    QTimer::singleShot(milliseconds, &events, &QEventLoop::quit);
    events.exec(QEventLoop::ExcludeUserInputEvents);
}
