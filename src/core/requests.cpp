/*
 * Splits a service's reply and finds the first account setting that is still missing.
 */
#include "core/requests.h"

#include "core/text.h"

std::optional<ServiceReply> split_ret(const QString &reply)
{
    // Two carets are required, and later ones stay in the last part: "a^b^c^d" gives "a", "b" and
    // "c^d".
    const qsizetype first = reply.indexOf('^');
    const qsizetype second = first < 0 ? -1 : reply.indexOf('^', first + 1);
    if (second < 0)
        return {};
    return ServiceReply{reply.first(first), reply.sliced(first + 1, second - first - 1),
                        reply.sliced(second + 1)};
}

QString missing_account_setting(const Config &config)
{
    if (is_blank(config.text("app.custid")))
        return "no default account set,update in control panel";
    if (is_blank(config.text("app.password")))
        return "no password set for current account";
    if (is_blank(config.text("app.servlet")))
        return "no server set for current account";
    // Empty means that nothing is missing.
    return {};
}
