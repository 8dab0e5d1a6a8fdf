/*
 * Times the work with results files: writing, opening, compiling and searching them. A first
 * tournament of 20,000 matches is written to one file, which a second, smaller tournament's
 * program opens. The same path is then overwritten with 1,000 matches and copied 100 times into
 * the archive folder, and a build is compiled from the copies. The last three figures read that
 * build, so they have to follow the compile step.
 */
#include "figures.h"

#include "archive/build_results.h"
#include "archive/current_build.h"
#include "archive/file_results.h"
#include "archive/player_index.h"
#include "archive/stored_results.h"
#include "filling.h"
#include "platform/files.h"

namespace {

void make_played(Database &db)
{
    // Top player wins each match: mwtag and mwttt both take mtttt.
    db.run("update schedule set singdobs='singles', drawtype='ko', mttag=mtttt, mbtag=mbttt, mwtag=mtttt, "
           "mwttt=mtttt, mtsex='m', mbsex='m', matchscore='6-4 3-6 7-6', mt_country='ger', mb_country='fra'");
    db.run("update events set drawdone=1");
}

} // namespace

void measure_archive()
{
    QTemporaryDir large_folder, folder;
    const QString file = folder.filePath("large.vm4");
    {
        FilledTournament filled(large_folder, 2000, 40, 20000);
        make_played(filled.program.db);
        figure("write a results file of 20,000 matches", 500,
               [&] { static_cast<void>(write_vm4_file(filled.program.db, file)); });
    }

    FilledTournament filled(folder, 1000, 10, 1000);
    make_played(filled.program.db);
    Database &db = filled.program.peek_db;
    figure("open it and list its players and events", 800, [&] {
        open_results_file(db, file, "large.vm4");
        indexed_players(opened_file(db));
        events_of_file(opened_file(db));
        has_incomplete_draw(opened_file(db));
    });

    const QString archive = filled.program.vm4_archive_path;
    QStringList names;
    // Stays below the figure above, which needs the 20,000 matches still stored at this path.
    static_cast<void>(write_vm4_file(filled.program.db, file));
    for (int number = 1; number <= 100; ++number) {
        names += QString::number(number) + ".vm4";
        copy_file(file, archive + names.last());
    }
    figure("compile 100 results files of 1,000 matches", 3500,
           [&] { compile_build(db, archive, names, [](int) {}); });
    figure("list a player's results in this build", 300, [&] { players_results(db, player_name(9)); });
    // These two do meet: match 8 has player 8 % 1000 + 1 = 9 on top and (8 + 7) % 1000 + 1 = 16
    // below.
    figure("compare two players in it", 300, [&] { head_to_head(db, player_name(9), player_name(16)); });
    figure("export it", 1200,
           [&] { static_cast<void>(write_build_results(db, folder.filePath("all.txt"))); });
}
