#include "payments/charges.h"

#include "core/entered.h"

QString payments_opt_str(qint64 criterion)
{
    const bool is_known = criterion >= 0 && criterion < std::ssize(payment_criteria);
    return is_known ? payment_criteria[criterion].text : QString();
}

bool Charge::counts(qint64 criterion) const
{
    switch (criterion) {
    case 0:
        return !reserve && drawn;
    case 1:
        return !reserve;
    default:
        return criterion == 2;
    }
}

QHash<QString, Charges> charges_by_player(Database &db)
{
    QHash<qint64, Charge> entries;
    db.each(
        "select ent_idx, eid, en, eventfee, reserve, drawdone from evententries", {}, [&](const Row &row) {
            entries.insert(row.number("ent_idx"), {row.number("eid"), row.text("en"), row.real("eventfee"),
                                                   row.flag("reserve"), row.flag("drawdone")});
        });
    QHash<QString, Charges> players;
    for (const Entrant &entrant : entrants(db))
        if (!entrant.in_request)
            players[entrant.key].push_back(entries[entrant.id]);
    return players;
}
