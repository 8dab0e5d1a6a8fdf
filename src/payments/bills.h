// The bills: every player is charged the fees of his entries.
#pragma once

#include "payments/balances.h"
#include "payments/charges.h"

// False: no entry meets the criterion, so that all bills are 0 now.
bool compile_bills(Database &db, qint64 criterion);

// Entries, fees and draws change after the last compilation. This tells whose bill would be another one if it
// was compiled now.
class BillCheck {
public:
    BillCheck(Database &db, qint64 criterion);

    bool is_old(const Balance &player, Charges charges) const;

private:
    struct Terms {
        double fee;
        bool drawn;
    };
    QHash<qint64, Terms> events_;
    const qint64 criterion_;
};
int count_old_bills(Database &db, qint64 criterion);
