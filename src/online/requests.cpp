#include "online/requests.h"

#include "core/text.h"
#include "online/account_password.h"

std::optional<ServiceReply> split_ret(const QString &reply)
{
    const qsizetype first = reply.indexOf('^');
    const qsizetype second = first < 0 ? -1 : reply.indexOf('^', first + 1);
    if (second < 0)
        return {};
    return ServiceReply{reply.first(first), reply.sliced(first + 1, second - first - 1),
                        reply.sliced(second + 1)};
}

QString missing_account_setting(const Config &config, Database &init_db)
{
    const QString custid = config.text("app.custid");
    if (is_blank(custid))
        return no_default_account;
    if (is_blank(account_password(init_db, custid)))
        return no_password_set;
    if (is_blank(config.text("app.servlet")))
        return no_server_set;
    return {};
}
