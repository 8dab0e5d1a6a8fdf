// Requests in the name of the default account, whose command shows how far they are.
#pragma once

#include "online/service.h"

using Status = std::function<void(const QString &text)>; // empty when the transfer has ended

// Refuses when the account lacks something.
ServiceAnswer ask_for_default_account(Program &program, const QString &command,
                                      const Parameters &parameters = {}, const Status &status = {});

Progress bytes_downloaded(const Status &status);
