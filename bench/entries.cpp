#include "figures.h"

#include "core/program.h"
#include "core/schema.h"
#include "events/entry_batch.h"
#include "events/entry_sources.h"
#include "filling.h"

#include <QTemporaryDir>

void measure_entries()
{
    QTemporaryDir folder;
    Program program(folder.path());
    program.prepare_folders();
    program.open_program_databases();
    const QString path = folder.filePath("large.vmd");
    create_blank_tournament(path);
    program.open_tournament(path);
    fill(program.db, 5000, 200, 20000);

    QStringList entrants;
    for (int number = 1; number <= 1000; ++number)
        entrants << player_name(number);
    figure("add 1,000 players to an event", 1000, [&] {
        const Event event = add_event(program.db, {.eventname = "new", .pte = "e"}, 0);
        if (add_players(program.db, {.target = event.eid, .lines = entrants}).added != entrants.size())
            throw std::runtime_error("not all were added");
    });
    figure("list the players that are in no draw", 200, [&] {
        players_of_set(program.db, 1, {true, true, true, true, true, true, 0});
    });
    program.close();
}
