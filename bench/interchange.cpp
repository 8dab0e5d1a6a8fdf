/*
 * Times the exchange of players, results and entries as text. Each of the three parts builds its
 * own tournament in its own folder, so none depends on what another has changed. The two imports
 * read lines that the program itself has written just before, which keeps them in the form it
 * expects.
 */
#include "figures.h"

#include "core/match_states.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_sheet.h"
#include "filling.h"
#include "interchange/entries_file.h"
#include "interchange/entries_texts.h"
#include "interchange/player_files.h"
#include "interchange/results_template.h"

namespace {

// Takes the 5,000 players out as lines while they are still stored, then empties the table in each
// run, so that each player is imported as a new one.
void import_into_empty_register()
{
    const QTemporaryDir folder;
    FilledTournament tournament(folder, 5000, 0, 0);
    Database &db = tournament.program.db;
    const QStringList lines = player_file(db, whole_players);
    figure("import 5,000 players", 500, [&] {
        db.run("delete from players");
        import_players(db, whole_players, {{}, lines}, 1);
    });
}

// 80 draws of 128 with 64 matches of the first round each, of which nearly all get a result.
void import_into_draws()
{
    const QTemporaryDir folder;
    FilledTournament tournament(folder, 0, 0, 0);
    Database &db = tournament.program.db;
    std::vector<Side> sides;
    for (int number = 1; number <= 128; ++number) {
        const QString player = player_name(number);
        sides.push_back({player, player, player, "ger", "", "", "m"});
    }
    for (int draw = 1; draw <= 80; ++draw) {
        KnockoutSheet sheet(sides);
        sheet.never_saved = true;
        save_draw(db, insert_event(db, {.eventname = QString("event %1").arg(draw)}, 0), sheet);
    }
    update_all_match_states(db);
    // The 80 draws offer 80 * 64 = 5,120 matches of the first round, enough for 5,000 lines. The
    // replacement below turns the empty result fields into a score in two or three sets, and
    // leaves lines without this pattern as they are.
    QStringList lines = results_template(db, false).mid(0, 5000);
    lines.replaceInStrings(",0,,,0,0,", ",1,6-3,6-3 6-4,0,0,");
    figure("import 5,000 results into 80 draws of 128", 900, [&] {
        import_results(db, {{}, lines}, tournament.program.config.words());
    });
}

void write_entries()
{
    const QTemporaryDir folder;
    // Each player gets 20,000 / 5,000 = 4 entries.
    FilledTournament tournament(folder, 5000, 80, 20000);
    Database &db = tournament.program.db;
    figure("write the entries file of 5,000 players with 20,000 entries", 400, [&] {
        (void)write_entries_file(entries_file(db, "Open", DoublesForm::Resolved), folder.filePath("a.vm5"));
    });
    figure("tell 5,000 players' 20,000 entries at length", 250, [&] { expanded_entries(db); });
}

} // namespace

void measure_interchange()
{
    import_into_empty_register();
    import_into_draws();
    write_entries();
}
