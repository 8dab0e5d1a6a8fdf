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
#include "shell/place_window.h"

#include <QBoxLayout>
#include <QLineEdit>
#include <QTabWidget>

ScTdetails::ScTdetails(QWidget *caller) : Dialog("sc_tdetails", "tournament configuration", caller)
{
    const OnlineSettings local = read_local_settings(program().db);
    const OnlineSettings online = read_online_settings(program());

    auto *header = new HeaderPage;
    auto *details = new TextPage(tournament_details, "tournament details", {"Text5", "text2"}, "Combo2");
    details->add_insertion("add data template",
                           [] { return data_template(program().db, Letters::AsTheyAre); });
    details->add_insertion("add data template (caps)",
                           [] { return data_template(program().db, Letters::Capitals); });
    details->add_insertion("add name/dates", [header] { return header->name_and_dates(); });

    auto *tabs = new QTabWidget(this);
    tabs->setObjectName("SSTab1");
    tabs->setUsesScrollButtons(false); // the window is wide enough for all of them
    tabs->addTab(header, "tournament");
    tabs->addTab(details, "details");
    tabs->addTab(new TextPage(entry_instructions, "entry instructions", {"Text3"}, "Combo3"), "entry ins.");
    tabs->addTab(new TextPage(payment_instructions, "payment instructions", {"Text4"}, "Combo4"),
                 "payment ins.");
    tabs->addTab(new TextPage(message_to_players, "message to players", {"Text6"}, "Combo5"),
                 "message to players");
    tabs->addTab(new LimitsPage(local.limits, online.limits), "max events");
    tabs->addTab(new EmailsPage(local.emails, online.emails), "emails");
    tabs->addTab(new TextPage(conditions_of_entry, "conditions of entry", {"Text1"}, "Combo6"), "conditions");
    tabs->addTab(new VenuePage, "vm4");

    // What is typed takes the place of the limit or address there, as it does after Tab.
    on(tabs, &QTabWidget::currentChanged, this, [this] {
        if (auto *box = qobject_cast<QLineEdit *>(focusWidget()))
            box->selectAll();
    });

    header->setFocus();

    auto *content = new QVBoxLayout;
    content->addWidget(tabs);
    lay_out(content, {make_button("Command4", "close", this, [this] { close(); })});
    resize(minimumSizeHint().expandedTo({pixels(10230), pixels(6945)}));
}

bool ScTdetails::init()
{
    place_window(this, 0, 400);
    return true;
}
