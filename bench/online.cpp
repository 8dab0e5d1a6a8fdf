/*
 * Times loading a file of 20,000 entries, reading it for browsing, and using the browser window on
 * it. The text is made from the filled tournament before the load changes anything. The window
 * figures use the browse tables that the second figure leaves behind, half of them turned into
 * requests for doubles.
 */
#include "figures.h"

#include "filling.h"
#include "interchange/entries_file.h"
#include "interchange/load_entries.h"
#include "online/browser/browsed_entries.h"
#include "online/browser/peek_browse.h"

#include <QApplication>

void measure_online()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Program &program = filled.program;
    const QString text = entries_file(program.db, "Open", DoublesForm::Requests).lines.join("\r\n");

    figure("load a file of 20,000 entries", 900, [&] {
        if (!load_entries(program, text))
            throw std::runtime_error("refused");
    });
    figure("read a file of 20,000 entries for browsing", 900, [&] {
        if (!read_entries_to_browse({program.peek_db, "browse_"}, text))
            throw std::runtime_error("refused");
    });

    // Half of the entries as requests for doubles.
    const Records opened = opened_entries(program.peek_db);
    // Copies the entries with an odd number as requests; the deletion below then removes just
    // these, so it must not come first.
    opened.db.run("insert into browse_rawdoublesentries (rdidx, eid, pid, player, partnername, en)"
                  " select ent_idx, eid, pid, player, 'Östen Surname'||ent_idx, en from browse_evententries"
                  " where ent_idx%2");
    opened.db.run("delete from browse_evententries where ent_idx%2");
    figure("open the browser on them", 60, [] {
        PeekBrowse window(nullptr);
        window.init(PeekBrowse::Source::File, "entries.vm5");
        window.show();
        QApplication::processEvents();
    });
    PeekBrowse window(nullptr);
    window.init(PeekBrowse::Source::File, "entries.vm5");
    window.show();
    auto *players = window.findChild<LineList *>("List1");
    figure("click on a player in it", 30, [&] {
        // Moves on by one line in each run, so that each click chooses another player.
        players->choose(players->current() + 1);
        QApplication::processEvents();
    });
}
