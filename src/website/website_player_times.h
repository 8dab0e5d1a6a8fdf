// The website's panel "player times": the days on which players look up their next matches.
#pragma once

#include "website/offered_lines.h"
#include "website/website_boxes.h"

class WebsitePlayerTimes : public QWidget {
    Q_OBJECT

public:
    WebsitePlayerTimes(const WebsiteBoxes &boxes, QWidget *parent);

    OfferedLines *days() const { return days_; }

private:
    void view();

    OfferedLines *days_;
};
