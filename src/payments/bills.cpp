/*
 * Compiles the bills and tells which of them are out of date. compile_bills copies the present
 * terms of the events into the entries, sums up what counts for each player and stores bill and
 * state together. BillCheck does the same sum without writing: it lays the present terms over a
 * copy of the charges and compares the result with the stored bill.
 */
#include "payments/bills.h"

#include <algorithm>

static void renew_fees(Database &db)
{
    db.run("update evententries set eventfee=events.fee, drawdone=events.drawdone from events"
           " where events.eid=evententries.eid");
}

bool compile_bills(Database &db, qint64 criterion)
{
    return db.transaction([&] {
        // Has to come first: charges_by_player reads fee and drawn mark from the entries, not from
        // the events.
        renew_fees(db);
        const auto counts = [criterion](const Charge &charge) { return charge.counts(criterion); };
        const QHash<qint64, Charges> players = charges_by_player(db);
        for (Balance &player : db.rows("select * from players", {}, read_balance)) {
            // Nobody is passed over: without charges the bill becomes 0, which also removes that
            // of a player who withdrew.
            const Charges charges = players.value(player.pid);
            player.bill = bill_of(charges, criterion);
            player.settle();
            db.run("update players set numevents=?, player_bill=?, amount_player_must_pay=?, paid_state=?"
                   " where pid=?",
                   {std::ranges::count_if(charges, counts), player.bill, player.must_pay, player.state,
                    player.pid});
        }
        return std::ranges::any_of(
            players, [&](const Charges &charges) { return std::ranges::any_of(charges, counts); });
    });
}

BillCheck::BillCheck(Database &db, qint64 criterion) : criterion_(criterion)
{
    db.each("select eid, fee, drawdone from events", {}, [this](const Row &event) {
        events_.insert(event.number("eid"), {event.real("fee"), event.flag("drawdone")});
    });
}

bool BillCheck::is_old(const Balance &player, Charges charges) const
{
    for (Charge &charge : charges) {
        const auto event = events_.find(charge.eid);
        // An entry whose event is gone keeps its stored terms, as it does in renew_fees.
        if (event == events_.end())
            continue;
        charge.fee = event->fee;
        charge.drawn = event->drawn;
    }
    // A fee of 20 at the compilation that is 25 now gives 20 against 25: old.
    return player.bill != bill_of(charges, criterion_);
}

int count_old_bills(Database &db, qint64 criterion)
{
    const BillCheck check(db, criterion);
    const QHash<qint64, Charges> charges = charges_by_player(db);
    const std::vector<Balance> players = db.rows("select * from players", {}, read_balance);
    return static_cast<int>(std::ranges::count_if(
        players, [&](const Balance &player) { return check.is_old(player, charges.value(player.pid)); }));
}
