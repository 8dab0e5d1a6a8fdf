/*
 * Keeps the amounts and the paid state of the players in step. Balance::settle derives what is to
 * pay and the state from bill and amount paid, and the functions that write payments go through it
 * inside a transaction, so that no row is left with a new amount and an old state. lost_payments
 * changes nothing: it is to be asked before set_paid, which overwrites the amounts it looks for.
 */
#include "payments/balances.h"

#include "core/numbers.h"

Balance read_balance(const Row &player)
{
    // Filled by position: the three amounts have the same type, so a changed order of fields in
    // Balance would compile and mix them up.
    return {player.number("pid"),
            player.text("player"),
            player.real("player_bill"),
            player.real("amount_player_has_paid"),
            player.real("amount_player_must_pay"),
            player.text("paid_state")};
}

std::optional<Balance> balance_of(Database &db, qint64 pid)
{
    return db.row("select * from players where pid=?", {pid}, read_balance);
}

void BalanceTotals::add(const Balance &balance)
{
    ++players;
    in_full += balance.state == paid_in_full;
    outstanding += balance.state == balance_outstanding;
    over += balance.state == over_paid;
    bill = round3(bill + balance.bill);
    paid = round3(paid + balance.paid);
    must_pay = round3(must_pay + balance.must_pay);
}

void Balance::settle()
{
    // Rounded before the comparison, as a tiny rest of the subtraction would keep a paid bill from
    // being "pif". Bill 50 and paid 30 leave 20, "ob"; paid 60 leaves -10, "op".
    must_pay = round3(bill - paid);
    state = must_pay == 0 ? paid_in_full : must_pay > 0 ? balance_outstanding : over_paid;
}

void set_paid_states(Database &db)
{
    db.transaction([&] {
        for (const Balance &stored : db.rows("select * from players", {}, read_balance)) {
            Balance settled = stored;
            settled.settle();
            if (settled.must_pay != stored.must_pay || settled.state != stored.state)
                db.run("update players set paid_state=?, amount_player_must_pay=? where pid=?",
                       {settled.state, settled.must_pay, settled.pid});
        }
    });
}

void set_paid(Database &db, const std::vector<qint64> &pids, Paid paid)
{
    // Who owes nothing has no bill to pay: his money is in the till until it is given back.
    const QString change = paid == Paid::InFull
                               ? "amount_player_has_paid=player_bill where player_bill<>0 and pid=?"
                               : "amount_player_has_paid=0 where pid=?";
    db.transaction([&] {
        for (const qint64 pid : pids)
            db.run("update players set " + change, {pid});
        set_paid_states(db);
    });
}

std::vector<Balance> lost_payments(Database &db, const std::vector<qint64> &pids, Paid paid)
{
    std::vector<Balance> lost;
    for (const qint64 pid : pids) {
        const std::optional<Balance> player = balance_of(db, pid);
        if (!player || player->paid == 0)
            continue;
        // Matches what set_paid would do: with InFull, 30 paid on a bill of 50 gives way to the
        // 50, while a payment on bill 0 stays.
        if (paid == Paid::Nothing || (player->bill != 0 && player->paid != player->bill))
            lost.push_back(*player);
    }
    return lost;
}

bool add_payment(Database &db, qint64 pid, double amount)
{
    return db.transaction([&] {
        std::optional<Balance> balance = balance_of(db, pid);
        // Taking back 20 of 20 leaves 0 and is allowed, 25 is refused; so is a pid that isn't
        // there.
        if (!balance || round3(balance->paid + amount) < 0)
            return false;
        balance->paid = round3(balance->paid + amount);
        balance->settle();
        db.run(
            "update players set amount_player_has_paid=?, amount_player_must_pay=?, paid_state=? where pid=?",
            {balance->paid, balance->must_pay, balance->state, pid});
        return true;
    });
}
