#include "draw/register.h"
#include "events/register.h"
#include "players/register.h"
#include "schedule/register.h"
#include "shell/register.h"

#include <QApplication>
#include <QStandardPaths>

int main(int argc, char **argv)
{
    QApplication application(argc, argv);
    QApplication::setApplicationName("Vellomark");
    QApplication::setApplicationVersion("1.0");
    QApplication::setStyle("fusion"); // shows the director's colours on every system

    Shell shell(QStandardPaths::writableLocation(QStandardPaths::AppDataLocation));
    register_shell_windows(shell);
    register_players(shell);
    register_events(shell);
    register_draw(shell);
    register_schedule(shell);
    return shell.start() ? QApplication::exec() : 1;
}
