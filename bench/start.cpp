#include "figures.h"

#include "core/schema.h"
#include "filling.h"
#include "shell/register.h"

#include <QApplication>
#include <QTemporaryDir>

void measure_start()
{
    QTemporaryDir folder;
    const QString path = folder.filePath("club.vmd");
    const auto start = [&] {
        Shell shell(folder.path());
        register_shell_windows(shell);
        shell.start();
        while (!program().tournament_open())
            QApplication::processEvents();
        shell.main_window()->repaint();
    };
    {
        Program program(folder.path());
        program.prepare_folders();
        program.open_program_databases();
        create_blank_tournament(path);
        program.open_tournament(path);
        fill(program.db, 1000, 50, 3000);
        program.close();
    }
    figure("start until a tournament of 1,000 players and 3,000 matches can be used", 500, start);
}
