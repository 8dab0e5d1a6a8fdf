// The list of all players who have a bill or have paid: bill, amount paid, amount to pay, paid state and
// name.
#pragma once

#include "payments/balances.h"
#include "platform/line.h"

#include <QStringList>

struct PaymentsChoice {
    bool in_full, outstanding, over; // the paid states that are listed
    qint64 sorted_by = 3;            // 0 bill, 1 amount paid, 2 amount to pay, 3 player
    bool descending = false;
};

struct PaymentsList {
    std::vector<Line> lines;
    BalanceTotals totals; // of all these players, listed or not
};

Line payment_line(const Balance &player);
PaymentsList list_payments(Database &db, const PaymentsChoice &choice);
