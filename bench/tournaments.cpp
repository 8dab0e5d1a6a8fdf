/*
 * Times the opening of a large tournament and a search for players by name. The tournament is
 * closed before the first figure.
 */
#include "figures.h"

#include "filling.h"

void measure_tournaments()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Program &program = filled.program;
    program.close_tournament();

    figure("open a tournament of 5,000 players, 200 events, 20,000 matches", 1000, [&] {
        program.open_tournament(filled.path);
        // Closes the database, so that the next run opens it anew; hence the opening once more
        // before the search.
        program.db.close();
    });

    program.open_tournament(filled.path);
    figure("find 1,000 players by name", 50, [&] {
        // Takes players 5, 10 and so on to 5,000, in capitals, so that the comparison has to see
        // past case.
        for (int number = 1; number <= 1000; ++number)
            if (!program.db.exists("select 1 from players where trim(player)=trim(?) collate vmtext",
                                   {player_name(number * 5).toUpper()}))
                throw std::runtime_error("a player was not found");
    });
}
