/*
 * Times adding 1,000 players to an event and listing the players who are in no draw.
 */
#include "figures.h"

#include "events/entry_batch.h"
#include "events/entry_sources.h"
#include "filling.h"

void measure_entries()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Database &db = filled.program.db;

    QStringList entrants;
    for (int number = 1; number <= 1000; ++number)
        entrants << player_name(number);
    figure("add 1,000 players to an event", 1000, [&] {
        // A new event for each run, so that none of the players is entered yet and all 1,000 count
        // as added.
        const Event event = insert_event(db, {.eventname = "new", .pte = "e"}, 0);
        if (add_players(db, {.target = event.eid, .lines = entrants}).added != entrants.size())
            throw std::runtime_error("not all were added");
    });
    figure("list the players that are in no draw", 200, [&] {
        players_of_set(db, 1, {true, true, true, true, true, true, 0});
    });
}
