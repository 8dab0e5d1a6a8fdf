// How windows reach the running shell and each other.
#pragma once

#include "shell/shell.h"

#include <QApplication>
#include <QPointer>

Shell &shell(); // the one running shell

// The one instance of a dialog while it is open, else nullptr.
template <class Window>
QPointer<Window> &open_window()
{
    static QPointer<Window> window;
    return window;
}

// Makes a dialog, prepares it by `init` with these arguments, and shows it; returns when the director has
// closed it. Every opening starts afresh.
template <class Window, class... Arguments>
void show_dialog(const Arguments &...arguments)
{
    QWidget *caller = QApplication::activeModalWidget();
    Window window(caller ? caller : shell().main_window());
    open_window<Window>() = &window;
    window.take_colours();
    if (window.init(arguments...))
        window.exec();
}
