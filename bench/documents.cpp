/*
 * Times making the documents together with showing them in a list, as a user waits for both. The
 * order of play and the players' times are measured while the matches are still to be played; only
 * then does an update give all of them a result for the last figure.
 */
#include "figures.h"

#include "documents/day_schedule.h"
#include "documents/player_times.h"
#include "documents/results.h"
#include "filling.h"
#include "platform/controls/line_list.h"

void measure_documents()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Database &db = filled.program.db;
    const Words words = filled.program.config.words();
    spread_over_days(db);
    QStringList days;
    for (int idx = 1; idx <= filled_days; ++idx)
        days << filled_day(idx);

    LineList list("list");
    list.show();
    // Throws if fewer than the expected lines arrive, then paints the list at once through grab,
    // so that painting counts in the time.
    const auto show = [&](Document lines, size_t least) {
        if (lines.size() < least)
            throw std::runtime_error("lines are missing");
        list.set_lines(std::move(lines));
        list.grab();
    };
    constexpr ShownDetails every_detail = {true, true, true, true};
    constexpr StateFilters live = {.shown = {false, true}};

    figure("show the order of play of a day, 2,000 matches", 50, [&] {
        show(day_schedule(db, words, days[0], {.shown = every_detail, .filters = live}).lines, 2000);
    });
    // Each of the 20,000 matches gives one line for each of its two players.
    figure("show the times of all players, 40,000 lines", 400,
           [&] { show(player_times(db, words, days, {.filters = live}).lines, 40000); });
    figure("show the times of one player", 140,
           [&] { show(times_of_player(db, words, player_name(77)), 8); });

    // Changes the state that the filter of the figures above relies on, so it has to stay below
    // them.
    db.run("update schedule set match_state='3', mwttt=mbttt, matchscore='6-4 3-6 7-6'");
    figure("show 20,000 results by event", 250,
           [&] { show(results(db, words, ResultsStyle::ByEvent, days, every_detail), 20000); });
}
