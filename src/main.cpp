#include "platform/controls/style.h"
#include "register.h"

#include <QApplication>
#include <QStandardPaths>

int main(int argc, char **argv)
{
    QApplication application(argc, argv);
    QApplication::setApplicationName("Vellomark");
    QApplication::setApplicationVersion("1.0");
    QApplication::setStyle(new Style);

    Shell shell(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    register_all_windows(shell);
    return shell.start() ? QApplication::exec() : 1;
}
