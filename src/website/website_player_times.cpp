/*
 * Shows the days offered for the player times, a choice of time filter and the box for match
 * context, and previews the report. The preview covers all the chosen days together.
 */
#include "website/website_player_times.h"

#include "core/setting_box.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "website/days.h"
#include "website/report_panel.h"
#include "website/reports.h"

using enum WebsiteBox;

WebsitePlayerTimes::WebsitePlayerTimes(const WebsiteBoxes &boxes, QWidget *parent)
    : QWidget(parent),
      days_(new OfferedLines(offered_days("List1_2", "Label18", "Label16", player_times_days), this))
{
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(days_, 1);
    rows->addLayout(row_of({make_setting_choice("Combo7", time_filters(), "website_explicit", this)}));
    rows->addWidget(boxes[MatchContext]);
    rows->addLayout(row_of({make_button("Command15", "view", this, [this] { view(); })}));
}

void WebsitePlayerTimes::view()
{
    SiteContent content = site_content();
    // The list's choice takes the place of the days that site_content gives.
    content.player_times_days = days_->chosen();
    if (content.player_times_days.isEmpty())
        return show_message("select day ");
    // The report reads the local content by reference, so it has to be made before view returns.
    view_site_report(this, {"player times", "player_times.txt"},
                     [&] { return player_times_report(content); });
}
