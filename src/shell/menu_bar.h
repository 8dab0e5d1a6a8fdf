// The main window's menus. An entry is enabled while its command is there and has the tournament it needs.
#pragma once

#include "shell/shell.h"

#include <QMenuBar>
#include <vector>

class MenuBar : public QMenuBar {
public:
    MenuBar(Shell &shell, QWidget *parent);
    void renew(); // after a tournament was opened or closed

private:
    Shell &shell_;
    std::vector<QAction *> actions_;
};
