#include "shell/closed_windows.h"

#include "platform/pause.h"
#include "shell/shell.h"

void let_closed_windows_vanish()
{
    const Busy busy;
    pause(std::chrono::milliseconds(50)); // the desktop takes them away, and what they hid is painted
}
