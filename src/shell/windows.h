// How windows reach the running shell and each other.
#pragma once

#include "shell/shell.h"

#include <QApplication>
#include <QPointer>

Shell &shell(); // the one running shell

// The one instance of a dialog while it is open or being prepared, else nullptr.
template <class Window>
QPointer<Window> &open_window()
{
    static QPointer<Window> window;
    return window;
}

// The one instance of a dialog, made on first use and gone when closed: every opening starts afresh.
template <class Window>
Window &shared()
{
    auto &window = open_window<Window>();
    if (!window) {
        QWidget *caller = QApplication::activeModalWidget();
        window = new Window(caller ? caller : shell().main_window());
        window->setAttribute(Qt::WA_DeleteOnClose);
    }
    return *window;
}
