// The boxes by which the director chooses the website's pages and what they tell, and the styles that set
// many of them at once.
#pragma once

#include "core/words.h"

#include <QCheckBox>
#include <functional>
#include <map>

struct WebsiteStyle {
    const char *name;
    std::vector<int> boxes; // those that are on; all others that a style sets are off
};
const std::vector<WebsiteStyle> &website_styles();

class WebsiteBoxes {
public:
    WebsiteBoxes(const Words &words, QWidget *parent);

    QCheckBox *operator[](int number) const { return boxes_.at(number); }
    void apply(const WebsiteStyle &style) const;
    void turn_all(bool on) const; // that a style sets

private:
    void set(const std::function<bool(int number)> &is_on) const;

    std::map<int, QCheckBox *> boxes_;
};
