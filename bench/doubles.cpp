/*
 * Times resolving 500 requests for doubles and then opening the window that lists them. The first
 * part works on the database directly. The second runs a whole shell on the same tournament file,
 * which the inner block has closed by then; only the path and the event's id are carried over.
 */
#include "figures.h"

#include "doubles/resolve_doubles.h"
#include "filling.h"
#include "shell/shell.h"

#include <QApplication>

namespace {

// Stores requests of two players each and returns the id of their new event. Request 1 joins
// players 2 and 3, request 500 players 1000 and 1001, so nobody asks twice and the register must
// hold at least 2 * requests + 1 players.
qint64 add_requests(Database &db, int requests)
{
    const Event event = insert_event(db, {.eventname = "mens doubles", .singdobs = "doubles"}, 0);
    db.transaction([&] {
        for (int request = 1; request <= requests; ++request) {
            const QString player = player_name(2 * request), partner = player_name(2 * request + 1);
            db.insert("rawdoublesentries", {{"rdidx", db.next_id("rawdoublesentries", "rdidx")},
                                            {"eid", event.eid},
                                            {"player", player},
                                            {"playerfname", player.section(' ', 0, 0)},
                                            {"playersname", player.section(' ', 1)},
                                            {"p1sex", "male"},
                                            {"partnername", partner},
                                            {"partnerfname", partner.section(' ', 0, 0)},
                                            {"partnersname", partner.section(' ', 1)},
                                            {"p2sex", "male"}});
        }
    });
    return event.eid;
}

} // namespace

void measure_doubles()
{
    const QTemporaryDir folder;
    QString path;
    qint64 eid = 0;
    {
        FilledTournament filled(folder, 5000, 200, 20000);
        Database &db = filled.program.db;
        path = filled.path;
        eid = add_requests(db, 500);
        std::vector<qint64> requests;
        for (const RawEntry &entry : read_raw_entries(db, eid))
            requests.push_back(entry.rdidx);
        // Each run first deletes the event's entries and sets both marks of the requests back to
        // free, so that again 500 are there to be resolved.
        figure("resolve 500 doubles requests", 200, [&] {
            db.run("delete from evententries where eid=?", {eid});
            db.run("update rawdoublesentries set p1='free', p2='free'");
            if (resolve_raw_entries(db, eid, requests).done != 500)
                throw std::runtime_error("not all were resolved");
        });
    }

    Shell running(folder.path());
    running.start();
    running.restart_into(path);
    // Handles events until the shell has the filled tournament open; the window below needs its
    // event.
    while (program().current_db_path != path)
        QApplication::processEvents();
    figure("open the window with 500 doubles requests", 100, [&] {
        ResolveDoubles window(running.main_window());
        window.init(eid);
        window.show();
        QApplication::processEvents();
    });
}
