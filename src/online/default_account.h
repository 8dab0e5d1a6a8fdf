// Requests for the default account, from commands that show how far they are. An account that lacks something
// is refused.
#pragma once

#include "online/service.h"

using Status = std::function<void(const QString &text)>; // empty when the transfer has ended

ServiceAnswer ask_for_default_account(Program &program, const QString &command,
                                      const Parameters &parameters = {}, const Status &status = {});

// For replies of any length, which are read from the file.
ServiceAnswer fetch_for_default_account(Program &program, const QString &command, const QString &path,
                                        const Status &status = {});

// What the service keeps for the account, as far as it is known here: its row of `acct_online_tournament`.
void store_online_tournament(Program &program, const Fields &fields);
