#include "figures.h"

#include "core/order_of_play.h"
#include "filling.h"

void measure_draws()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 50, 5000);
    Database &db = filled.program.db;

    db.run("update schedule set match_state='2'");
    int moved = 0;
    figure("move a match to the front, renumber all days with 5,000 placed matches", 100, [&] {
        db.transaction([&] {
            db.run("update schedule set matchnumber=0 where sid=?", {5000 - moved++});
            live_match_numbers_do(db, "");
        });
    });
}
