/*
 * Times a knockout draw of 128 on the screen, first loaded and painted, then scrolled, and after
 * that the making of 40 draws in one go. The scrolling uses the view that the last loading run
 * left in the window.
 */
#include "figures.h"

#include "draw/saved_draws.h"
#include "draw/sheet/all_draws.h"
#include "draw/sheet/knockout_view.h"
#include "filling.h"

#include <QApplication>
#include <QScrollArea>
#include <QScrollBar>

void measure_sheets()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 10, 5000);
    Database &db = filled.program.db;
    const Event event = add_played_draw(db, "mens singles", 128);

    QScrollArea window;
    window.resize(656, 400);
    window.show();
    QApplication::processEvents();
    std::unique_ptr<KnockoutSheet> sheet;
    figure("load a saved draw of 128 and paint it", 100, [&] {
        // The old view goes before the sheet it was built on is replaced. On the first run there
        // is no widget, and deleting null does nothing.
        delete window.takeWidget();
        sheet = load_knockout(db, event.eid);
        window.setWidget(new KnockoutView(*sheet, event, {"Open", event.eventname}, nullptr));
        // Unlike update(), repaint() paints before it returns, so the painting falls within the
        // measured time.
        window.widget()->repaint();
    });
    QScrollBar *bar = window.verticalScrollBar();
    figure("scroll it by a page", 16, [&] {
        bar->setValue(bar->value() + bar->pageStep());
        window.widget()->repaint();
    });

    std::vector<qint64> eids;
    for (int number = 0; number < 40; ++number) {
        eids.push_back(insert_event(db, {.eventname = QString("open %1").arg(number)}, 0).eid);
        for (int entry = 1; entry <= 100; ++entry)
            db.insert("evententries", {{"eid", eids.back()}, {"player", player_name(entry)}});
    }
    figure("do all draws of 40 events with 100 entries each", 2000, [&] {
        // Clears the draws of the run before, so that each run has 40 to make.
        delete_all_draws(db);
        AllDraws done;
        make_all_draws(db, eids, done);
        if (done.made != 40)
            throw std::runtime_error("not all draws were made");
    });
}
