/*
 * Times the storing of results in scheduled and unscheduled matches, in a saved knockout draw with
 * byes and in a round robin. The filled tournament is spread over days, and match states and live
 * numbers are worked out, before the first figure is taken. Both draws are saved before their
 * edits are timed.
 */
#include "figures.h"

#include "core/match_states.h"
#include "core/order_of_play.h"
#include "draw/results/match_result.h"
#include "draw/results/sheet_results.h"
#include "draw/roundrobin/round_robin_edits.h"
#include "draw/saved_draws.h"
#include "filling.h"

void measure_results()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 50, 5000);
    Database &db = filled.program.db;
    // Match 4237 gets day 8 and court 4: 4237%10+1 and 423%10+1.
    db.run("update schedule set day_idx=sid%10+1, scheduledate='day'||(sid%10+1), cid=sid/10%10+1,"
           " drawtype='ko', mw_ptr='2.1'");
    db.run("update schedule set scheduledate='', day_idx=0, cid=0 where sid>4900");
    update_all_match_states(db);
    live_match_numbers_do(db, "");

    // Counts on through both figures; the second adds 4900 to it and so stays among the matches
    // without a day.
    int stored = 0;
    figure("store a result, with 5,000 matches on 10 days", 100, [&] {
        store_result(filled.program, ++stored, {Half::Top, "6-1", ""});
    });
    figure("the same of an unscheduled match", 100, [&] {
        store_result(filled.program, 4900 + ++stored, {Half::Top, "6-1", ""});
    });

    const Event event = insert_event(db, {.eventname = "mens singles"}, 0);
    std::vector<Side> sides;
    for (int number = 1; number <= 128; ++number) {
        // Even numbers below 128 become byes, which makes 63; 127 and 128 are both players.
        const QString name = number % 2 == 0 && number < 128 ? "bye" : player_name(number);
        sides.push_back({name, name, name, "", "", "", ""});
    }
    KnockoutSheet made(sides);
    made.never_saved = true;
    save_draw(db, event, made);
    const auto saved = load_knockout(db, event.eid);
    figure("send 63 byes through in a saved draw of 128", 200, [&] {
        // Each run works on a copy, so that it starts with the byes still waiting.
        KnockoutSheet sheet = *saved;
        store_sheet_edits(db, event.eid, sheet, send_byes_through(sheet), true);
    });

    const Event group = insert_event(db, {.eventname = "group"}, 3);
    RoundRobin robin({sides.begin(), sides.begin() + 8}, Scoring::PointsAndScores);
    robin.never_saved = true;
    save_draw(db, group, robin);
    robin.never_saved = false;
    figure("type a character into a score of a round robin", 50, [&] {
        robin.match(28).score += "6";
        store_result(db, group.eid, robin, 28, true);
    });
}
