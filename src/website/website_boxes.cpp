/*
 * Makes the check boxes from the table in box_texts, ties each to the key of its setting, and
 * switches many of them together. Both apply and turn_all end in set, which goes through
 * set_by_styles: first it stores the settings, then it moves the boxes and announces the changes.
 * Boxes outside that list, such as DrawTimes or ShortScore, keep their state whatever style is
 * chosen.
 */
#include "website/website_boxes.h"

#include "core/setting_box.h"

#include <QSignalBlocker>
#include <algorithm>

using enum WebsiteBox;

namespace {

struct BoxTexts {
    WebsiteBox box;
    QString caption, tip = {};
};

// Built anew for each call, because some captions contain the words given for a match and a court.
std::vector<BoxTexts> box_texts(const Words &words)
{
    const QString seeding_tip = "wildcard,qualifier,seeding";
    return {
        // pages, and links to those of the online entry service
        {Message, "message"},
        {Details, "details"},
        {Draws, "draws"},
        {Alias, "alias"},
        {Schedules, "schedules"},
        {PlayerTimes, "player times"},
        {Results, "results"},
        {Vm4File, "vm4 file"},
        {Enter, "enter"},
        {Withdraw, "withdraw"},
        {Entries, "entries..."},
        {Players, "players..."},
        // draws
        {DrawTimes, "times"},
        {DrawCountries, "from"},
        {NextRoundPointers, "include next round pointer"},
        {TextDraws, "include text draws"},
        // schedules
        {ScheduleCountries, "from"},
        {ScheduleSeeding, "wqs", seeding_tip},
        {UnfinishedScore, "include unfinished " + words.match + " score"},
        {ScheduleByCourt, "schedule by " + words.court},
        {ScheduleByTime, "schedule by time"},
        {ScheduleByEvent, "schedule by event"},
        // player times
        {MatchContext, "include " + words.match + " context"},
        // results
        {ShortScore, "ss", "short score"},
        {LongScore, "ls", "long score"},
        {ResultsSeeding, "wqs", seeding_tip},
        {ResultsCountries, "from"},
        {ResultsByEvent, "by event"},
        {ResultsBySchedule, "by schedule"},
        {ResultsByDay, "by day"},
        {ResultsByRound, "by round"},
    };
}

// NextRoundPointers stands here but in none of the styles, so applying a style turns it off, while
// turn_all(true) turns it on.
constexpr WebsiteBox set_by_styles[] = {Details, Draws,   Alias, NextRoundPointers, Schedules, PlayerTimes,
                                        Results, Vm4File, Enter, Withdraw,          Entries,   Players,
                                        Message};

} // namespace

// A box named in a style must stand in set_by_styles as well, or the style has no effect on it.
const std::vector<WebsiteStyle> &website_styles()
{
    static const std::vector<WebsiteStyle> styles{
        {"enter/withdraw basic", {Details, Enter, Withdraw, Entries, Players, Message}},
        {"tournament website",
         {Details, Draws, Alias, Schedules, PlayerTimes, Results, Entries, Players, Message}},
        {"accepting other entries", {Draws, Alias, Schedules, PlayerTimes, Results}},
        {"archive", {Draws, Alias, Vm4File}},
        {"vm4", {Details, Vm4File}},
    };
    return styles;
}

WebsiteBoxes::WebsiteBoxes(const Words &words, QWidget *parent)
{
    for (const auto &[box, caption, tip] : box_texts(words)) {
        // The name follows the enum's number, 3 giving "Check3", so a new order of WebsiteBox
        // renames the boxes.
        const QByteArray name = "Check" + QByteArray::number(static_cast<int>(box));
        QCheckBox *shown = make_setting_box(name, caption, key_of(box), parent);
        shown->setToolTip(tip);
        boxes_[box] = shown;
    }
}

void WebsiteBoxes::apply(const WebsiteStyle &style) const
{
    set([&](WebsiteBox box) { return std::ranges::count(style.boxes, box) > 0; });
}

void WebsiteBoxes::turn_all(bool on) const
{
    set([on](WebsiteBox) { return on; });
}

// Stored together: a style that can't be stored changes nothing, and is told once.
void WebsiteBoxes::set(const std::function<bool(WebsiteBox box)> &is_on) const
{
    // is_on is asked twice for a box, once for the setting and once for the box shown, so it must
    // give the same answer both times.
    Config &config = program().config;
    config.transaction([&] {
        for (const WebsiteBox box : set_by_styles)
            config.set(key_of(box), is_on(box) ? "1" : "0");
    });
    for (const WebsiteBox box : set_by_styles) {
        // Holds back the box's own signals, since its setting has just been stored. Others learn
        // of the change from setting_changed, which is sent after the transaction, when the new
        // values can be read.
        const QSignalBlocker stored_already(boxes_.at(box));
        boxes_.at(box)->setChecked(is_on(box));
        emit program().changes.setting_changed(key_of(box));
    }
}
