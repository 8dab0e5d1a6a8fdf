// Whether players may enter and withdraw online: the last state known here, and the service's own.
#pragma once

#include "online/default_account.h"

struct OnlineState {
    QString entries, withdrawals; // "open" or "closed", in any case; empty: not known
};
OnlineState read_online_state(Program &program);

// "open" or "close", and what: "openentries", "closewithdrawals", "openentries_withdrawals".
ServiceAnswer set_online_state(Program &program, const QString &tp, const Status &status = {});
ServiceAnswer refresh_online_state(Program &program, const Status &status = {});
