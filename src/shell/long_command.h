// A command with many steps, such as one that writes file after file. Between two of them the window
// repaints, but takes no clicks and keys; nothing closes meanwhile.
#pragma once

#include "platform/controls/busy_pointer.h"
#include "shell/shell.h"

class LongCommand : private QObject {
public:
    LongCommand();
    ~LongCommand() override; // what was clicked or typed during its last step is gone, too

    void repaint_windows() const;

protected:
    bool eventFilter(QObject *receiver, QEvent *event) override;

private:
    const Busy busy_;
    const BusyPointer pointer_;
};
