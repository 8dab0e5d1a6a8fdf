// The file by which results are entered outside the program and brought back.
#pragma once

#include "core/words.h"
#include "interchange/import_run.h"
#include "platform/database.h"

// The matches that wait for a result. Prompts say what belongs where, and have a line that nobody filled in
// refused.
QStringList results_template(Database &db, bool with_prompts);

// The lines that would replace what is known of a match: its winner, score or points by others, or its result
// or running score by none. And the lines that wouldn't.
struct OverwritingLines {
    int changed = 0, cleared = 0;
    QStringList others;
};
OverwritingLines find_overwriting_lines(Database &db, const QStringList &lines, const Words &words);

ImportResult import_results(Database &db, const ImportFile &file, const Words &words);
