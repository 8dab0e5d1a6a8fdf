#include "shell/shell.h"

#include <QApplication>
#include <QStandardPaths>

int main(int argc, char **argv)
{
    QApplication application(argc, argv);
    QApplication::setApplicationName("Vellomark");
    QApplication::setApplicationVersion("1.0");

    Shell shell(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    return shell.start() ? QApplication::exec() : 0;
}
