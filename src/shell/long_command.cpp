#include "shell/long_command.h"

#include "shell/closed_windows.h"

#include <QApplication>

LongCommand::LongCommand() : caller_(QApplication::activeModalWidget())
{
    qApp->installEventFilter(this);
    let_closed_windows_vanish();
}

LongCommand::~LongCommand()
{
    repaint_windows();
}

void LongCommand::repaint_windows() const
{
    QCoreApplication::processEvents();
}

// Releases may pass: nothing was pressed, and who watches held keys needs them.
bool LongCommand::eventFilter(QObject *, QEvent *event)
{
    if (QApplication::activeModalWidget() != caller_)
        return false; // a message, which waits for its answer
    switch (event->type()) {
    case QEvent::MouseButtonPress:
    case QEvent::MouseButtonDblClick:
    case QEvent::Wheel:
    case QEvent::ContextMenu:
    case QEvent::TouchBegin:
    case QEvent::TabletPress:
    case QEvent::KeyPress:
    case QEvent::ShortcutOverride:
    case QEvent::Shortcut:
        return true;
    default:
        return false;
    }
}
