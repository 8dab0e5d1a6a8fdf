// A command with many steps, such as one that writes file after file. Between two of them the window
// repaints, but takes no clicks and keys, nor closes. A message that comes up meanwhile can be answered.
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
    const QWidget *caller_; // the dialog from which it was started, if any
    const Busy busy_;
    const BusyPointer pointer_;
};
