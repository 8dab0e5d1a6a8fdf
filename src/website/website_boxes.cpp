#include "website/website_boxes.h"

#include "core/setting_box.h"

#include <QSignalBlocker>
#include <algorithm>

namespace {

struct BoxTexts {
    int number; // of the control and of its setting
    QString caption, tip = {};
};

std::vector<BoxTexts> box_texts(const Words &words)
{
    const QString seeding_tip = "wildcard,qualifier,seeding";
    return {
        // pages, and links to those of the online entry service
        {5, "message"},
        {7, "details"},
        {8, "draws"},
        {2, "alias"},
        {10, "schedules"},
        {14, "player times"},
        {15, "results"},
        {18, "vm4 file"},
        {16, "enter"},
        {19, "withdraw"},
        {17, "entries..."},
        {20, "players..."},
        // draws
        {1, "times"},
        {11, "from"},
        {21, "include next round pointer"},
        {28, "include text draws"},
        // schedules
        {3, "from"},
        {4, "wqs", seeding_tip},
        {27, "include unfinished " + words.match + " score"},
        {31, "schedule by " + words.court},
        {32, "schedule by time"},
        {33, "schedule by event"},
        // player times
        {25, "include " + words.match + " context"},
        // results
        {6, "ss", "short score"},
        {9, "ls", "long score"},
        {12, "wqs", seeding_tip},
        {13, "from"},
        {22, "by event"},
        {23, "by schedule"},
        {24, "by day"},
        {26, "by round"},
    };
}

constexpr int set_by_styles[] = {7, 8, 2, 21, 10, 14, 15, 18, 16, 19, 17, 20, 5};

QString key_of(int number)
{
    return "ca.check" + QString::number(number);
}

} // namespace

const std::vector<WebsiteStyle> &website_styles()
{
    static const std::vector<WebsiteStyle> styles{
        {"enter/withdraw basic", {7, 16, 19, 17, 20, 5}},
        {"tournament website", {7, 8, 2, 10, 14, 15, 17, 20, 5}},
        {"accepting other entries", {8, 2, 10, 14, 15}},
        {"archive", {8, 2, 18}},
        {"vm4", {7, 18}},
    };
    return styles;
}

WebsiteBoxes::WebsiteBoxes(const Words &words, QWidget *parent)
{
    for (const auto &[number, caption, tip] : box_texts(words)) {
        const QByteArray name = "Check" + QByteArray::number(number);
        QCheckBox *box = make_setting_box(name, caption, key_of(number), parent);
        box->setToolTip(tip);
        boxes_[number] = box;
    }
}

void WebsiteBoxes::apply(const WebsiteStyle &style) const
{
    set([&](int number) { return std::ranges::count(style.boxes, number) > 0; });
}

void WebsiteBoxes::turn_all(bool on) const
{
    set([on](int) { return on; });
}

// Stored together: a style that can't be stored changes nothing, and is told once.
void WebsiteBoxes::set(const std::function<bool(int number)> &is_on) const
{
    Config &config = program().config;
    config.transaction([&] {
        for (const int number : set_by_styles)
            config.set(key_of(number), is_on(number) ? "1" : "0");
    });
    for (const int number : set_by_styles) {
        const QSignalBlocker stored_already(boxes_.at(number));
        boxes_.at(number)->setChecked(is_on(number));
        emit program().changes.setting_changed(key_of(number));
    }
}
