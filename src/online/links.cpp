/*
 * Builds the addresses of the tournament's public pages from the configuration and shows them on
 * two tabs, as printable text and as a list to click. One `LineList` is the source of both: the
 * text tab copies its lines, the other tab shows the list itself. The id of a line tells addresses
 * from headings and blank lines, and opening and copying both depend on it.
 */
#include "online/links.h"

#include "core/program.h"
#include "online/service.h"
#include "platform/controls/key_command.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/printable_text.h"
#include "shell/web_pages.h"

#include <QApplication>
#include <QTabWidget>
#include <QVBoxLayout>

namespace {

// Ids of the list's lines. Headings and blank lines share 0, so an id says what kind a line is and
// not which page it belongs to.
constexpr qint64 no_link = 0, a_link = 1;

struct Page {
    const char *heading, *idx; // empty: the tournament's own website
};
constexpr Page pages[] = {
    {"entries", "entries"},
    {"enterpage", "enter1_enterpage"},
    {"withdrawpage", "withdraw1_login_page"},
    {"players", "players"},
    {"entry instructions", "get_entryinstructions"},
    {"tournament details", "get_tdetails"},
    {"message to players", "get_messagetoplayers"},
    {"tournament website", ""},
    {"links", "links"},
};

// Gives three lines for each page: heading, address and a blank. The nine pages make 27 lines, of
// which nine can be opened.
std::vector<Line> link_lines(const Config &config)
{
    std::vector<Line> lines;
    for (const Page &page : pages) {
        // Looks at the first character of `idx`: an empty string takes the website's address from
        // the configuration instead of building one for the service.
        const QString address = *page.idx ? service_address(config.text("app.servlet"), page.idx,
                                                            {{"custid", config.text("app.custid")}})
                                          : config.text("app.ftp_website_url");
        lines.push_back({page.heading, no_link});
        lines.push_back({address, a_link});
        lines.push_back({"", no_link});
    }
    return lines;
}

} // namespace

Links::Links(QWidget *caller) : Dialog("links", "links", caller), list_(new LineList("List1", this))
{
    // Must come before the tabs are made, because the text page copies the lines out of the list
    // once and does not follow later changes.
    list_->set_lines(link_lines(program().config));
    auto *tabs = new QTabWidget(this);
    tabs->setObjectName("SSTab1");
    tabs->addTab(make_text_page(), "text links");
    tabs->addTab(make_list_page(), "click links");
    auto *content = new QVBoxLayout;
    content->addWidget(tabs);
    lay_out(content, {make_button("Command4", "close", this, [this] { close(); })});
    resize(600, 460);
}

QWidget *Links::make_text_page()
{
    auto *text = new PrintableText({"Text1", "Command7", "Command8", "Command9"}, 6, this);
    text->show_lines(list_->texts() << ""); // each line ends in a break, the last one too

    // Made without a parent; the tab widget takes ownership when the page is added to it.
    auto *page = new QWidget;
    (new QVBoxLayout(page))->addWidget(text);
    return page;
}

QWidget *Links::make_list_page()
{
    // The arrow keys only pass over the links; Enter opens one.
    on(list_, &LineList::line_clicked, this, [this] {
        // A line also reports a click when the arrow keys move to it. Without this test, walking
        // down the list would open a web page at every address passed.
        if (!list_->is_moved_by_key())
            open_link();
    });
    on_key(list_, {Qt::Key_Return, Qt::Key_Enter}, [this] { open_link(); });

    auto *page = new QWidget;
    auto *content = new QVBoxLayout(page);
    content->addWidget(list_, 1);
    content->addWidget(make_button("Command1", "copy", this, [this] { copy_link(); }), 0, Qt::AlignLeft);
    return page;
}

bool Links::is_link_chosen() const
{
    // Other code relies on this before using the current line's text, which could otherwise be a
    // heading or a blank.
    return list_->current_id() == a_link;
}

void Links::open_link()
{
    // A click on a heading is simply ignored, since it is easily made in passing; `copy_link` is
    // asked for by a button and therefore answers with a message.
    if (is_link_chosen())
        open_web_page(list_->text(list_->current()));
}

void Links::copy_link()
{
    if (!is_link_chosen())
        return show_message("select link");
    QApplication::clipboard()->setText(list_->text(list_->current()));
}
