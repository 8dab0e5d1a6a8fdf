/*
 * Builds the configuration window, with a tab for each page, and decides which pages are saved and
 * in what order. Pages load and store their own data; one that wants to be saved emits
 * save_wanted, which add_page() connects to save_pages(). The window's own saving takes the same
 * way without a first page. The check for unsaved work and the saving both go through pages_,
 * which is in tab order.
 */
#include "online/details/sc_tdetails.h"

#include "core/program.h"
#include "online/details/emails_page.h"
#include "online/details/header_page.h"
#include "online/details/limits_page.h"
#include "online/details/text_page.h"
#include "online/details/venue_page.h"
#include "platform/controls/geometry.h"
#include "platform/controls/handler.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/place_window.h"

#include <QBoxLayout>
#include <QLineEdit>
#include <algorithm>

ScTdetails::ScTdetails(QWidget *caller)
    : Dialog("sc_tdetails", "tournament configuration", caller), tabs_(new QTabWidget(this))
{
    // Read once for the limits and the emails pages, which each take their half. The other pages
    // read what they need themselves.
    const OnlineSettings local = read_local_settings(program().db);
    const OnlineSettings online = read_online_settings(program());

    auto *header = new HeaderPage;
    auto *details = new TextPage(tournament_details, "tournament details", {"Text5", "text2"}, "Combo2");
    details->add_insertion("add data template",
                           [] { return data_template(program().db, Letters::AsTheyAre); });
    details->add_insertion("add data template (caps)",
                           [] { return data_template(program().db, Letters::Capitals); });
    // Runs when the command is chosen, so it inserts what the header's boxes show at that moment.
    // The header page has to exist before this line.
    details->add_insertion("add name/dates", [header] { return header->name_and_dates(); });

    tabs_->setObjectName("SSTab1");
    tabs_->setUsesScrollButtons(false); // the window is wide enough for all of them
    add_page(header, "tournament");
    add_page(details, "details");
    add_page(new TextPage(entry_instructions, "entry instructions", {"Text3"}, "Combo3"), "entry ins.");
    add_page(new TextPage(payment_instructions, "payment instructions", {"Text4"}, "Combo4"), "payment ins.");
    add_page(new TextPage(message_to_players, "message to players", {"Text6"}, "Combo5"),
             "message to players");
    add_page(new LimitsPage(local.limits, online.limits), "max events");
    add_page(new EmailsPage(local.emails, online.emails), "emails");
    add_page(new TextPage(conditions_of_entry, "conditions of entry", {"Text1"}, "Combo6"), "conditions");
    add_page(new VenuePage, "vm4");

    // What is typed takes the place of the limit or address there, as it does after Tab.
    on(tabs_, &QTabWidget::currentChanged, this, [this] {
        // The cast gives null for other widgets and for no focus at all, so a longer text in a
        // multi-line area is not selected, where the next key would replace it.
        if (auto *box = qobject_cast<QLineEdit *>(focusWidget()))
            box->selectAll();
    });

    header->focus_name();

    auto *content = new QVBoxLayout;
    content->addWidget(tabs_);
    lay_out(content, {make_button("Command4", "close", this, [this] { close(); })});
    // Takes the larger of both sizes in each direction, so the content always fits.
    resize(minimumSizeHint().expandedTo({pixels(10230), pixels(6945)}));
}

bool ScTdetails::init()
{
    place_window(this, 0, 400);
    return true;
}

void ScTdetails::add_page(DetailsPage *page, const QString &caption)
{
    // The tab widget becomes the owner of the page; this list only points to it.
    pages_.push_back(page);
    tabs_->addTab(page, caption);
    // The page that asked is saved even without typed work, and the message appears only if no
    // other page was refused either.
    on(page, &DetailsPage::save_wanted, this, [this, page] {
        if (save_pages(page))
            show_done();
    });
}

bool ScTdetails::has_unsaved_work() const
{
    return std::ranges::any_of(pages_, &DetailsPage::has_typed_work);
}

bool ScTdetails::save_pages(DetailsPage *first)
{
    // Saving brings pages to the front, and without this each switch would run the handler that
    // selects the text of the focused box. Signals return when the function ends.
    const QSignalBlocker quiet(tabs_);
    // Remembered before the first switch, which changes both.
    QWidget *front = tabs_->currentWidget(), *focus = focusWidget();
    const auto save = [this](DetailsPage *page) {
        tabs_->setCurrentWidget(page); // the director sees what is refused
        return page->save();
    };
    // A text that was only emptied has no typed work by its page's count, so as the first page it
    // is stored empty, while the loop below passes over it. A refusal ends the saving, and pages
    // already saved stay saved.
    if (first && !save(first))
        return false;
    for (DetailsPage *page : pages_)
        if (page->has_typed_work() && !save(page))
            return false;
    // Reached only when nothing was refused; otherwise the refused page stays in front.
    tabs_->setCurrentWidget(front);
    if (focus)
        focus->setFocus();
    return true;
}
