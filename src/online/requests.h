// What requests to the online service and its replies share.
#pragma once

#include "core/config.h"

#include <QString>
#include <optional>

struct ServiceReply {
    QString marker, error, data;
    bool operator==(const ServiceReply &) const = default;
};
// Cut at the first two "^"; none with fewer.
std::optional<ServiceReply> split_ret(const QString &reply);

// What the default online account lacks, as the director is told; empty when it is complete.
QString missing_account_setting(const Config &config, Database &init_db);
constexpr auto no_default_account = "no default account set,update in control panel";
constexpr auto no_server_set = "no server set for current account";
constexpr auto no_password_set = "no password set for current account";
