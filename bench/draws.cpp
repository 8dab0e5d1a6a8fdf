/*
 * Times drawing a first round for 128 pairs and renumbering the order of play of 5,000 matches.
 * Both figures change the database in each run, so each run first restores or shifts what it works
 * on.
 */
#include "figures.h"

#include "core/order_of_play.h"
#include "draw/making/generator.h"
#include "filling.h"

namespace {

// The first id after the 50 events that the tournament is filled with; insertion would clash if
// that number grew.
constexpr qint64 pairs_event = 51;

void add_pairs(Database &db)
{
    db.transaction([&] {
        db.run("insert into events (eid, eventname, singdobs) values (?, 'pairs', 'doubles')", {pairs_event});
        for (int pair = 1; pair <= 128; ++pair) {
            // Pair 1 is players 1 and 501, pair 128 players 128 and 628, so nobody is in two
            // pairs. The first 16 pairs are seeded by their number, the others get 0.
            const QString first = player_name(pair), second = player_name(500 + pair);
            db.run("insert into evententries (eid, sd, player, p1name, partner, playerfname, playersname,"
                   " partnerfname, partnersname, seeding) values (?, 'doubles', ?, ?, ?, ?, ?, ?, ?, ?)",
                   {pairs_event, first + "/" + second, first, second, first.section(' ', 0, 0),
                    first.section(' ', 1), second.section(' ', 0, 0), second.section(' ', 1),
                    pair <= 16 ? pair : 0});
        }
    });
}

} // namespace

void measure_draws()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 50, 5000);
    Database &db = filled.program.db;

    add_pairs(db);
    figure("first round of 128 pairs, with countries refreshed and names made", 50, [&] {
        db.run("update evententries set country='' where eid=?", {pairs_event});
        if (draw_first_round(db, filled.program.init_db, pairs_event, Countries::Refreshed).sides.size() !=
            128)
            throw std::runtime_error("no draw was made");
    });
    db.run("update schedule set match_state='2'");
    int moved = 0;
    figure("move a match to the front, renumber all days with 5,000 placed matches", 100, [&] {
        db.transaction([&] {
            // Filled matches are numbered from 1, so 0 sorts in front. Runs take match 5000, then
            // 4999 and so on, each time one from the far end.
            db.run("update schedule set matchnumber=0 where sid=?", {5000 - moved++});
            live_match_numbers_do(db, "");
        });
    });
}
