// The director's accounts of the online entry service. One of them may be the default account, whose address
// and handle all requests outside the control panel use.
#pragma once

#include "core/program.h"
#include "online/service.h"
#include "platform/line.h"

#include <optional>

struct OnlineAccount {
    qint64 idx = 0;
    QString servlet, custid, ftpurl, signupemail, last_refresh;
    bool is_default = false;
};

std::optional<OnlineAccount> find_account(Database &init_db, qint64 idx);
std::vector<Line> account_lines(Database &init_db);  // "default", TAB, handle
qint64 default_account(Database &init_db);           // 0: none
QString account_data(Database &init_db, qint64 idx); // everything known of it, a numbered line each
ServiceAccount service_account(Database &init_db, const OnlineAccount &account); // reads its password

// The new account's idx; none: there is one with this handle, whatever its server.
std::optional<qint64> add_account(Program &program, const ServiceAccount &account);
void delete_account(Program &program, const OnlineAccount &account);
void toggle_default_account(Program &program, const OnlineAccount &account);

// What the service reported: values that each end in "¿", in the order of the table's columns.
void store_account_data(Program &program, const OnlineAccount &account, const QString &values);
