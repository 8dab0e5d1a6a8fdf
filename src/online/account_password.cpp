#include "online/account_password.h"

#include "platform/keychain.h"

namespace {

Keychain &keychain()
{
    return Replaceable<Keychain>::get();
}

// The same handle can be an account of two servers, one after the other.
QString name_in_keychain(Database &init_db, const QString &custid)
{
    return custid + "@" + init_db.text("select servlet from acct_accountdata where custid=?", {custid});
}

void store_in_row(Database &init_db, const QString &custid, const QString &password)
{
    init_db.run("update acct_accountdata set password=? where custid=?", {password, custid});
}

} // namespace

void store_account_password(Database &init_db, const QString &custid, const QString &password)
{
    const bool in_keychain = keychain().store(name_in_keychain(init_db, custid), password);
    store_in_row(init_db, custid, in_keychain ? "" : password);
}

QString account_password(Database &init_db, const QString &custid)
{
    const QString in_row = init_db.text("select password from acct_accountdata where custid=?", {custid});
    return in_row.isEmpty() ? keychain().read(name_in_keychain(init_db, custid)).value_or("") : in_row;
}

void remove_account_password(Database &init_db, const QString &custid)
{
    keychain().remove(name_in_keychain(init_db, custid));
    store_in_row(init_db, custid, "");
}
