#include "figures.h"

#include "core/program.h"
#include "core/schema.h"
#include "filling.h"

#include <QTemporaryDir>

void measure_tournaments()
{
    QTemporaryDir folder;
    Program program(folder.path());
    program.prepare_folders();
    program.open_program_databases();

    const QString path = folder.filePath("large.vmd");
    create_blank_tournament(path);
    program.open_tournament(path);
    fill(program.db, 5000, 200, 20000);
    program.db.copy_to(folder.filePath("copy.vmd"));
    program.close_tournament();

    figure("open a tournament of 5,000 players, 200 events, 20,000 matches", 1000, [&] {
        program.open_tournament(path);
        program.db.close();
    });

    program.open_tournament(path);
    figure("find 1,000 players by name", 50, [&] {
        for (int number = 1; number <= 1000; ++number)
            if (!program.db.exists("select 1 from players where trim(player)=trim(?) collate vmtext",
                                   {player_name(number * 5).toUpper()}))
                throw std::runtime_error("a player was not found");
    });
    program.close();
}
