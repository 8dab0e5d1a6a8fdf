/*
 * Builds the address of a public page from the configured servlet and account and hands it to the
 * browser; with either of them blank the director gets a message and no page opens.
 */
#include "online/service_page.h"

#include "core/text.h"
#include "online/requests.h"
#include "platform/message_box.h"
#include "shell/web_pages.h"

void open_service_page(const QString &idx, const Parameters &more)
{
    const QString custid = program().config.text("app.custid"),
                  servlet = program().config.text("app.servlet");
    if (is_blank(custid))
        return show_message(no_default_account);
    if (is_blank(servlet))
        return show_message(no_server_set);
    Parameters parameters = {{"sequence", program().make_request_sequence()}, {"custid", custid}};
    parameters.insert(parameters.end(), more.begin(), more.end());
    open_web_page(service_address(servlet, idx, parameters));
}
