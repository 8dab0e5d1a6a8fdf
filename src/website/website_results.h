// The website's panel "results": the days whose results it shows, and in which ways.
#pragma once

#include "documents/results.h"
#include "website/offered_lines.h"
#include "website/report_panel.h"
#include "website/website_boxes.h"

class WebsiteResults : public QWidget {
    Q_OBJECT

public:
    WebsiteResults(const WebsiteBoxes &boxes, QWidget *parent);

    OfferedLines *days() const { return days_; }

private:
    void view(ResultsStyle style, const ReportTexts &texts);

    OfferedLines *days_;
};
