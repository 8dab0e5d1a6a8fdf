#include "website/website_results.h"

#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "website/days.h"
#include "website/reports.h"

WebsiteResults::WebsiteResults(const WebsiteBoxes &boxes, QWidget *parent)
    : QWidget(parent),
      days_(new OfferedLines(offered_days("Combo12", "Label27", "Label28", results_days), this))
{
    const auto report = [this](ResultsStyle style, const ReportTexts &texts) {
        return [this, style, texts] { view(style, texts); };
    };
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(days_, 1);
    rows->addLayout(row_of({boxes[6], boxes[9], boxes[12], boxes[13]}));
    rows->addLayout(rows_with_view(
        {{boxes[22], "view_by_event", report(ResultsStyle::ByEvent, {"results", "results.txt"})},
         {boxes[23], "view_by_schedule",
          report(ResultsStyle::BySchedule, {"results by schedule", "results_by_schedule.txt"})},
         {boxes[24], "view_by_day", report(ResultsStyle::ByDay, {"results_by_day", "results_by_day.txt"})},
         {boxes[26], "view_by_round", report(ResultsStyle::ByRound, {"results", "results.txt"})}},
        this));
}

void WebsiteResults::view(ResultsStyle style, const ReportTexts &texts)
{
    SiteContent content = site_content();
    content.results_days = days_->chosen();
    if (content.results_days.isEmpty())
        return show_message("select day ");
    view_site_report(this, texts, [&] { return results_report(content, style); });
}
