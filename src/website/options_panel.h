// The website's panel "options": the pages that it has, one by one or by a style.
#pragma once

#include "website/website_boxes.h"

class OptionsPanel : public QWidget {
    Q_OBJECT

public:
    OptionsPanel(const WebsiteBoxes &boxes, QWidget *parent);

private:
    QLayout *make_pages(const WebsiteBoxes &boxes);
    QLayout *make_styles(const WebsiteBoxes &boxes);
};
