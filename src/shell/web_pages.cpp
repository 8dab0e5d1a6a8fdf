/*
 * Opens web pages in the browser by command; an address stored in the configuration goes before
 * the built-in one.
 */
#include "shell/web_pages.h"

#include "core/text.h"
#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"
#include "platform/opener.h"

#include <algorithm>

QString web_page_address(CommandId command)
{
    // The command must be one of web_pages, as the entry found is used at once.
    const WebPage *page = std::ranges::find(web_pages, command, &WebPage::command);
    const QString stored = trim_blanks(program().config.text(page->key));
    return stored.isEmpty() ? page->address : stored;
}

void open_web_page(const QString &address)
{
    const BusyPointer busy;
    if (!open_in_browser(address))
        show_message("cannot open " + address);
}

void register_web_pages(Shell &shell)
{
    // The address is looked up at each call, so a changed setting counts without registering
    // again.
    for (const WebPage &page : web_pages)
        shell.add_command(page.command, [&page](qint64) { open_web_page(web_page_address(page.command)); });
}
