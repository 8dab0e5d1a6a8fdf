// What each player owes: bill, amount paid, and what is still to pay, with the paid state that follows from
// them.
#pragma once

#include "platform/database.h"

constexpr auto paid_in_full = "pif", balance_outstanding = "ob", over_paid = "op";

struct Balance {
    qint64 pid;
    QString player;
    double bill, paid, must_pay;
    QString state; // empty: not derived yet

    // Whoever withdrew has one until his money is given back.
    bool has_account() const { return bill != 0 || paid != 0; }
    void settle(); // what is to pay and the state, from bill and amount paid
};
Balance read_balance(const Row &player);
std::optional<Balance> balance_of(Database &db, qint64 pid);

struct BalanceTotals {
    int players = 0, in_full = 0, outstanding = 0, over = 0;
    double bill = 0, paid = 0, must_pay = 0;

    void add(const Balance &balance);
};

void set_paid_states(Database &db);

// Paid is exactly the bill, or nothing.
enum class Paid { InFull, Nothing };
void set_paid(Database &db, const std::vector<qint64> &pids, Paid paid);
// Whose amounts this takes away.
std::vector<Balance> lost_payments(Database &db, const std::vector<qint64> &pids, Paid paid);

// Added to what the player has paid; a negative amount is taken back. False: he hasn't paid that much, and
// nothing is changed.
bool add_payment(Database &db, qint64 pid, double amount);
