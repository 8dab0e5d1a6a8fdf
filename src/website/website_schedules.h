// The website's panel "schedules": the days whose order of play it shows, and in which ways.
#pragma once

#include "documents/schedule_line.h"
#include "website/offered_lines.h"
#include "website/report_panel.h"
#include "website/website_boxes.h"

class WebsiteSchedules : public QWidget {
    Q_OBJECT

public:
    WebsiteSchedules(const WebsiteBoxes &boxes, QWidget *parent);

    OfferedLines *days() const { return days_; }

private:
    void view(ScheduleOrder order, const ReportTexts &texts);

    OfferedLines *days_;
};
