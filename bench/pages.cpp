/*
 * Measures whole pages inside a running shell, painting included. A tournament is filled and
 * closed first, then the shell starts in the same folder and events are handled until one is open.
 * The order of the calls at the end matters: pages are first shown empty, and each refresh leaves
 * its long list in place for the return that follows.
 */
#include "figures.h"

#include "filling.h"
#include "register.h"

#include <QAbstractButton>
#include <QApplication>
#include <QTabWidget>

// Coming back to pages of the main window, with or without something on show there.
void measure_pages()
{
    QTemporaryDir folder;
    {
        FilledTournament filled(folder, 5000, 200, 20000);
        spread_over_days(filled.program.db);
        filled.program.close();
    }
    Shell shell(folder.path());
    register_all_windows(shell);
    shell.start();
    while (!program().tournament_open())
        QApplication::processEvents();

    // Shows another page first, so that the wanted one is really left and shown again in each run.
    const auto come_back = [&](const char *what, double limit_ms, Feature page) {
        figure(what, limit_ms, [&] {
            shell.ishow(Feature::Prints);
            shell.ishow(page);
            shell.main_window()->grab();
        });
    };
    const auto refresh = [&](const char *what, double limit_ms, Feature page, int tab, const char *button) {
        shell.ishow(page);
        QWidget *window = shell.window(page);
        // The tab and the button are found by object name; a renamed one would give a null pointer
        // here.
        window->findChild<QTabWidget *>("SSTab1")->setCurrentIndex(tab);
        figure(what, limit_ms, [&] {
            window->findChild<QAbstractButton *>(button)->click();
            shell.main_window()->grab();
        });
    };
    come_back("come back to the assistant, nothing on show", 100, Feature::Assistant);
    come_back("come back to the documents, nothing on show", 100, Feature::Documents);
    refresh("refresh the assistant's list of 20,000 matches", 350, Feature::Assistant, 0, "Command4");
    come_back("come back to it", 350, Feature::Assistant);
    refresh("refresh the times of all players, 40,000 lines", 500, Feature::Documents, 1, "Command14");
    come_back("come back to them", 500, Feature::Documents);
}
