// The website's panel "draws": the events whose draws it shows, and what stands in them.
#pragma once

#include "website/offered_lines.h"
#include "website/site.h"
#include "website/website_boxes.h"

class WebsiteDraws : public QWidget {
    Q_OBJECT

public:
    WebsiteDraws(const WebsiteBoxes &boxes, QWidget *parent);

    OfferedLines *events() const { return events_; }

private:
    void view_picture();
    void view_text();

    OfferedLines *events_;
};
