/*
 * Times a start of the shell in a folder that already holds a filled tournament, which is closed
 * again before the first run.
 */
#include "figures.h"

#include "filling.h"
#include "shell/register.h"

#include <QApplication>

void measure_start()
{
    QTemporaryDir folder;
    FilledTournament(folder, 1000, 50, 3000).program.close();
    const auto start = [&] {
        Shell shell(folder.path());
        register_shell_windows(shell);
        shell.start();
        // Goes on handling events until the tournament is open; without this the run could end
        // before it can be used.
        while (!program().tournament_open())
            QApplication::processEvents();
        shell.main_window()->repaint();
    };
    figure("start until a tournament of 1,000 players and 3,000 matches can be used", 500, start);
}
