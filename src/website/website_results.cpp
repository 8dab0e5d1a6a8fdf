/*
 * Shows the days offered for the results, the boxes for what a result tells, and a row for each
 * way of ordering them. A row pairs the box of that order with a button that previews it, and the
 * buttons all lead to view with their own style and texts. The preview covers all the chosen days.
 */
#include "website/website_results.h"

#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "website/days.h"
#include "website/reports.h"

using enum WebsiteBox;

WebsiteResults::WebsiteResults(const WebsiteBoxes &boxes, QWidget *parent)
    : QWidget(parent),
      days_(new OfferedLines(offered_days("Combo12", "Label27", "Label28", results_days), this))
{
    // Makes the handler for one button. It copies style and texts, because it runs at a click,
    // long after the constructor's arguments are gone.
    const auto report = [this](ResultsStyle style, const ReportTexts &texts) {
        return [this, style, texts] { view(style, texts); };
    };
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(days_, 1);
    rows->addLayout(
        row_of({boxes[ShortScore], boxes[LongScore], boxes[ResultsSeeding], boxes[ResultsCountries]}));
    rows->addLayout(rows_with_view(
        {{boxes[ResultsByEvent], "view_by_event", report(ResultsStyle::ByEvent, {"results", "results.txt"})},
         {boxes[ResultsBySchedule], "view_by_schedule",
          report(ResultsStyle::BySchedule, {"results by schedule", "results_by_schedule.txt"})},
         {boxes[ResultsByDay], "view_by_day",
          report(ResultsStyle::ByDay, {"results_by_day", "results_by_day.txt"})},
         {boxes[ResultsByRound], "view_by_round", report(ResultsStyle::ByRound, {"results", "results.txt"})}},
        this));
}

void WebsiteResults::view(ResultsStyle style, const ReportTexts &texts)
{
    SiteContent content = site_content();
    content.results_days = days_->chosen();
    // Asked before the report is made, so an empty choice opens no viewer.
    if (content.results_days.isEmpty())
        return show_message("select day ");
    view_site_report(this, texts, [&] { return results_report(content, style); });
}
