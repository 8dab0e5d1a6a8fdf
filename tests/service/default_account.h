// An account at the stand-in for the online entry service, as the program's default one.
#pragma once

#include "online/accounts.h"
#include "service/service.h"

inline void use_as_default(Program &program, const stand_in::Service &service, const QString &custid,
                           const QString &path = {})
{
    const auto idx = add_account(program, {service.address(path), custid, "secret"});
    toggle_default_account(program, *find_account(program.init_db, *idx));
}
