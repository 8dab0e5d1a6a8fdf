/*
 * Copies the program's blank tournament into the test's folder and opens it.
 */
#include "support/tournament.h"

#include "platform/files.h"

TestTournament::TestTournament() : TournamentRows(program.db)
{
    copy_file(program.init_files_path + "blank.vmd", path);
    program.open_tournament(path);
}
