/*
 * Times moves, exchanges, counts and the unscheduled list in a schedule of 20,000 matches. The
 * figures share one database and depend on their order: the exchange needs the matches where the
 * moves left them, and the last figure needs them taken off their days again.
 */
#include "figures.h"

#include "filling.h"
#include "schedule/board/board_lists.h"
#include "schedule/board/court_order.h"
#include "schedule/days/match_counts.h"
#include "schedule/moves.h"

void measure_schedule()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Program &program = filled.program;
    Database &db = program.db;
    spread_over_days(db);

    std::vector<qint64> hundred;
    // Match ids from 197 to 19,700, spread over the whole table.
    for (qint64 sid = 1; sid <= 100; ++sid)
        hundred.push_back(sid * 197);
    int cid = 0;
    figure("place 100 matches of all days on a court, 20,000 placed", 250, [&] {
        // Each run takes the next court, so that the matches have somewhere new to go.
        move_to_court(program, hundred, {filled_day(1), ++cid});
    });
    figure("exchange two matches of a court", 50, [&] {
        exchange_matches(program, {filled_day(1), cid}, hundred[0], hundred[1]);
    });
    figure("count the matches of all days and courts", 150, [&] { live_match_counts_all(program); });

    db.run("update schedule set scheduledate='', day_idx=0, cid=0");
    figure("list 20,000 unscheduled matches", 200, [&] {
        if (unscheduled_matches(db, 0, {.shown = {true, true, true, true}}).lines.size() != 20000)
            throw std::runtime_error("not all were listed");
    });
}
