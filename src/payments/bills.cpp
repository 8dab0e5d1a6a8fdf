#include "payments/bills.h"

#include "core/numbers.h"
#include "payments/balances.h"
#include "payments/charges.h"

namespace {

struct Bill {
    int events = 0;
    double total = 0;
};

void renew_fees(Database &db)
{
    db.run("update evententries set eventfee=events.fee, drawdone=events.drawdone from events"
           " where events.eid=evententries.eid");
}

QHash<qint64, Bill> bills_by_player(Database &db, qint64 criterion)
{
    QHash<qint64, Bill> bills;
    const QHash<qint64, Charges> players = charges_by_player(db);
    for (auto player = players.begin(); player != players.end(); ++player)
        for (const Charge &charge : player.value())
            if (charge.counts(criterion)) {
                Bill &bill = bills[player.key()];
                ++bill.events;
                bill.total = round3(bill.total + charge.fee);
            }
    return bills;
}

} // namespace

bool compile_bills(Database &db, qint64 criterion)
{
    return db.transaction([&] {
        renew_fees(db);
        const QHash<qint64, Bill> bills = bills_by_player(db, criterion);
        for (Balance &player : db.rows("select * from players", {}, read_balance)) {
            const Bill bill = bills.value(player.pid);
            player.bill = bill.total;
            player.settle();
            db.run("update players set numevents=?, player_bill=?, amount_player_must_pay=?, paid_state=?"
                   " where pid=?",
                   {bill.events, player.bill, player.must_pay, player.state, player.pid});
        }
        return !bills.isEmpty();
    });
}
