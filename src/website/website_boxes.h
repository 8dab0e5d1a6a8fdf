// The boxes by which the director chooses the website's pages and what they tell, and the styles that set
// many of them at once.
#pragma once

#include "core/words.h"
#include "website/options.h"

#include <QCheckBox>
#include <functional>
#include <map>

struct WebsiteStyle {
    const char *name;
    std::vector<WebsiteBox> boxes; // those that are on; all others that a style sets are off
};
const std::vector<WebsiteStyle> &website_styles();

class WebsiteBoxes {
public:
    WebsiteBoxes(const Words &words, QWidget *parent);

    QCheckBox *operator[](WebsiteBox box) const { return boxes_.at(box); }
    void apply(const WebsiteStyle &style) const;
    void turn_all(bool on) const; // that a style sets

private:
    void set(const std::function<bool(WebsiteBox box)> &is_on) const;

    std::map<WebsiteBox, QCheckBox *> boxes_;
};
