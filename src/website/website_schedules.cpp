/*
 * Shows the days offered for the schedules, the boxes for what a schedule tells, and a row for
 * ordering by court, time or event, each with its preview button. Unlike the previews of results
 * and player times, this one shows a single day, the first chosen, even if more are.
 */
#include "website/website_schedules.h"

#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "website/days.h"
#include "website/report_panel.h"
#include "website/reports.h"

using enum WebsiteBox;

WebsiteSchedules::WebsiteSchedules(const WebsiteBoxes &boxes, QWidget *parent)
    : QWidget(parent),
      days_(new OfferedLines(offered_days("List1_1", "Label22", "Label21", schedule_days), this))
{
    // The director's word for a court goes into the title alone: with "table" the title is
    // "schedule (by table)", but the file stays "schedule_by_court.txt".
    const QString court = program().config.words().court;
    const auto report = [this](ScheduleOrder order, const QString &word, const QString &file) {
        // Put together once for each button and copied into its handler.
        const ReportTexts texts{"schedule (by " + word + ")", "schedule_by_" + file + ".txt"};
        return [this, order, texts] { view(order, texts); };
    };
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(days_, 1);
    rows->addLayout(row_of({boxes[ScheduleCountries], boxes[ScheduleSeeding]}));
    rows->addWidget(boxes[UnfinishedScore]);
    rows->addLayout(rows_with_view(
        {{boxes[ScheduleByCourt], "Command14", report(ScheduleOrder::ByCourt, court, "court")},
         {boxes[ScheduleByTime], "Command13", report(ScheduleOrder::ByTime, "time", "time")},
         {boxes[ScheduleByEvent], "Command8", report(ScheduleOrder::ByEvent, "event", "event")}},
        this));
}

void WebsiteSchedules::view(ScheduleOrder order, const ReportTexts &texts)
{
    const QStringList days = days_->chosen();
    if (days.isEmpty())
        return show_message("select day");
    view_site_report(this, texts, [&] { return schedule_report(site_content(), order, days.front()); });
}
