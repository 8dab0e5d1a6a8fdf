/*
 * Runs all measurements one after another in a single process.
 */
#include "figures.h"

#include <QApplication>

int main(int argc, char **argv)
{
    // Has to exist before the first measurement, since Qt allows no widgets without it, and lives
    // until the last has returned.
    QApplication application(argc, argv);
    measure_start();
    measure_tournaments();
    measure_entries();
    measure_doubles();
    measure_draws();
    measure_edits();
    measure_lists();
    measure_results();
    measure_schedule();
    measure_assistant();
    measure_days();
    measure_documents();
    measure_pages();
    measure_printing();
    measure_sheets();
    measure_pictures();
    measure_payments();
    measure_interchange();
    measure_online();
    measure_archive();
    measure_website();
    measure_upload();
}
