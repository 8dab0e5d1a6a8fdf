// The passwords of the online accounts: in the system's keychain, or in the account's row where no keychain
// takes them. `custid` is the account's handle.
#pragma once

#include "platform/database.h"

void store_account_password(Database &init_db, const QString &custid, const QString &password);
QString account_password(Database &init_db, const QString &custid); // empty: there is none
void remove_account_password(Database &init_db, const QString &custid);
