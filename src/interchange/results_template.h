// The file by which results are entered outside the program and brought back.
#pragma once

#include "core/words.h"
#include "interchange/import_run.h"
#include "platform/database.h"

// The matches that wait for a result. Prompts say what belongs where, and have a line that nobody filled in
// refused.
QStringList results_template(Database &db, bool with_prompts);

// The lines without a winner that would clear the result of a played match, or overwrite a drawn one, and the
// others.
struct ClearingLines {
    int matches = 0;
    QStringList others;
};
ClearingLines find_clearing_lines(Database &db, const QStringList &lines);

ImportResult import_results(Database &db, const ImportFile &file, const Words &words);
