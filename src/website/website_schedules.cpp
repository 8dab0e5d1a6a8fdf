#include "website/website_schedules.h"

#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "website/days.h"
#include "website/report_panel.h"
#include "website/reports.h"

WebsiteSchedules::WebsiteSchedules(const WebsiteBoxes &boxes, QWidget *parent)
    : QWidget(parent),
      days_(new OfferedLines(offered_days("List1_1", "Label22", "Label21", schedule_days), this))
{
    const QString court = program().config.words().court;
    const auto report = [this](ScheduleOrder order, const QString &word, const QString &file) {
        const ReportTexts texts{"schedule (by " + word + ")", "schedule_by_" + file + ".txt"};
        return [this, order, texts] { view(order, texts); };
    };
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(days_, 1);
    rows->addLayout(row_of({boxes[3], boxes[4]}));
    rows->addWidget(boxes[27]);
    rows->addLayout(
        rows_with_view({{boxes[31], "Command14", report(ScheduleOrder::ByCourt, court, "court")},
                        {boxes[32], "Command13", report(ScheduleOrder::ByTime, "time", "time")},
                        {boxes[33], "Command8", report(ScheduleOrder::ByEvent, "event", "event")}},
                       this));
}

void WebsiteSchedules::view(ScheduleOrder order, const ReportTexts &texts)
{
    const QStringList days = days_->chosen();
    if (days.isEmpty())
        return show_message("select day");
    view_site_report(this, texts, [&] { return schedule_report(site_content(), order, days.front()); });
}
