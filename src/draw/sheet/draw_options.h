// The draw window's menu of options: how draws look and how they are saved. An option that is on begins
// with "*".
#pragma once

#include "platform/controls/command_menu.h"

class DrawOptions : public CommandMenu {
    Q_OBJECT

public:
    explicit DrawOptions(QWidget *parent);

    void fill(const QString &drawtype); // some options belong to knock-out draws alone

signals:
    void clear_handles();
    void done(); // after any command
};
