/*
 * Times bills, the list of payments, one player's statement and the report. The 20,000 entries are
 * turned into pairs first, and the bills are compiled before anything reads them; the statement
 * needs a balance for player 1.
 */
#include "figures.h"

#include "filling.h"
#include "payments/accounts.h"
#include "payments/bills.h"
#include "payments/payments_list.h"
#include "platform/controls/line_list.h"
#include "platform/text_files.h"

void measure_payments()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Database &db = filled.program.db;
    db.run("update events set fee=eid/8.0");
    // Pairs each player with the next in the register, and 5000 with 1. The single name is kept in
    // p1name before the statement below overwrites player with both names.
    db.run("update evententries set sd='doubles', p1name=player, partner="
           "(select player from players where pid=evententries.pid%5000+1)");
    db.run("update evententries set player=p1name||'/'||partner");

    constexpr int criterion = 1;
    figure("compile the bills of 5,000 players with 20,000 pairs", 400, [&] {
        // A new fee in each run, so that the bills change each time.
        db.run("update events set fee=fee+1");
        compile_bills(db, criterion);
    });

    LineList list("payments", nullptr, LineList::Selection::Multiple);
    list.resize(600, 300);
    list.show();
    figure("load and show the list of payments", 150, [&] {
        list.set_lines(list_payments(db, {true, true, true}).lines);
        list.repaint();
    });
    figure("a player's statement", 170, [&] { account_statement(db, *balance_of(db, 1), criterion); });
    figure("write the payments report", 500, [&] {
        if (!listbox_to_file(payments_report(db, criterion), folder.filePath("report.txt")))
            throw std::runtime_error("no report");
    });
}
