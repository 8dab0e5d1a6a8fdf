// What a player can be charged for: his entries, each with the fee and the drawn mark that the last
// compilation of the bills gave it, and the criterion that decides which of them count.
#pragma once

#include "platform/database.h"

#include <QHash>
#include <array>

struct PaymentCriterion {
    const char *choice, *text; // where it is chosen, and everywhere else
};
constexpr std::array<PaymentCriterion, 3> payment_criteria = {{
    {"in draw (draw done)", "in draw (draw done)"},
    {"is a player (ie non-reserve,draw not done/done)", "is a player (non-reserve,draw not done/draw done)"},
    {"is entered into the event", "is entered into the event"},
}};
QString payments_opt_str(qint64 criterion); // its text; empty if there is no such criterion

struct Charge {
    qint64 eid;
    QString event;
    double fee;
    bool reserve, drawn;

    bool counts(qint64 criterion) const; // towards the bill
};
using Charges = std::vector<Charge>; // by event

double bill_of(const Charges &charges, qint64 criterion);

constexpr qint64 not_registered = -1; // in place of a `pid`

// By `pid`. Either player of a pair has its entry whole.
QHash<qint64, Charges> charges_by_player(Database &db);
