/*
 * Turns the entries into lists of charges by player and decides which of them make up a bill.
 * charges_by_player links three readings: players by name key, entries by their number, and the
 * entrants, through which an entry finds its players. bill_of then adds the fees that
 * Charge::counts lets through.
 */
#include "payments/charges.h"

#include "core/entered.h"
#include "core/names.h"
#include "core/numbers.h"

QString payments_opt_str(qint64 criterion)
{
    const bool is_known = criterion >= 0 && criterion < std::ssize(payment_criteria);
    return is_known ? payment_criteria[criterion].text : QString();
}

bool Charge::counts(qint64 criterion) const
{
    // A reserve in a drawn event counts under criterion 2 alone; a criterion outside 0 to 2 counts
    // nothing, so the bill comes out as 0.
    switch (criterion) {
    case 0:
        return !reserve && drawn;
    case 1:
        return !reserve;
    default:
        return criterion == 2;
    }
}

double bill_of(const Charges &charges, qint64 criterion)
{
    double bill = 0;
    for (const Charge &charge : charges)
        if (charge.counts(criterion))
            bill = round3(bill + charge.fee);
    return bill;
}

QHash<qint64, Charges> charges_by_player(Database &db)
{
    // Several players can share a name key; an entry found by name is then charged to each of
    // them.
    QHash<QString, std::vector<qint64>> pids;
    db.each("select pid, player from players", {},
            [&](const Row &row) { pids[name_key(row.text("player"))].push_back(row.number("pid")); });

    struct Entry {
        Charge charge;
        qint64 sole_entrant;
    };
    QHash<qint64, Entry> entries;
    db.each("select ent_idx, eid, en, eventfee, reserve, drawdone, " + sole_entrant("evententries") +
                " as sole_entrant from evententries",
            {}, [&](const Row &row) {
                entries.insert(row.number("ent_idx"),
                               {{row.number("eid"), row.text("en"), row.real("eventfee"), row.flag("reserve"),
                                 row.flag("drawdone")},
                                row.number("sole_entrant")});
            });

    QHash<qint64, Charges> players;
    for (const Entrant &entrant : entrants(db)) {
        if (entrant.in_request)
            continue;
        const Entry &entry = entries[entrant.id];
        // A sole_entrant other than 0 is taken as the pid and settles who is meant; else the name
        // decides, and a name without a player goes to not_registered.
        const std::vector<qint64> charged =
            entry.sole_entrant ? std::vector{entry.sole_entrant} : pids.value(entrant.key, {not_registered});
        for (const qint64 pid : charged)
            players[pid].push_back(entry.charge);
    }
    return players;
}
