/*
 * Asks for a start time and the minutes between matches, and shares the last choice between
 * windows through the config. The constructor loads that choice and keep_choice stores it. A
 * window calls has_valid_minutes before it relies on minutes(), since only the former checks the
 * text and tells the director.
 */
#include "schedule/days/pace_boxes.h"

#include "core/box_checks.h"
#include "core/numbers.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"

#include <QFormLayout>

// Each keeps the place of the chosen entry in its list.
constexpr std::array start_keys = {"dl.nbat", "dl.hrs", "dl.mins"};
constexpr auto minutes_key = "dl.minsadd";

PaceBoxes::PaceBoxes(const char *minutes_name, const QString &match_word, QWidget *parent)
    : QWidget(parent),
      start_(new TimeBoxes({"List3", "List1", "List2"}, TimeBoxes::Without::Excluded, this,
                           {"nb/at", "hour", "min"})),
      minutes_(new TextBox(minutes_name, 32767, this, Holds::Value))
{
    const Config &config = program().config;
    // Relies on the boxes having the same order as start_keys: nb/at, hour, minute.
    for (size_t part = 0; part < start_keys.size(); ++part)
        start_->boxes()[part]->setCurrentIndex(static_cast<int>(config.number(start_keys[part])));
    minutes_->set_value(config.text(minutes_key));

    auto *form = new QFormLayout(this);
    form->setContentsMargins(0, 0, 0, 0);
    form->addRow(make_label("Label1w", "start first " + match_word + " at", this), start_);
    form->addRow(make_label("Label12", "allow minutes per " + match_word, this), minutes_);
}

bool PaceBoxes::has_valid_minutes() const
{
    // Text that isn't a whole number, or an empty box, ends here, so the range below is tested on
    // a real number.
    if (!validate_integer(*minutes_) || !require_value(*minutes_))
        return false;
    const qint64 typed = whole_number(minutes_->value());
    // From one minute to a full day, 24 * 60 = 1440; 0 and 1441 are refused with different
    // messages.
    if (typed >= 1 && typed <= 1440)
        return true;
    minutes_->type_anew();
    show_message(typed == 0 ? "zero invalid in this context" : "Max 1440,24 hours");
    return false;
}

int PaceBoxes::minutes() const
{
    // Text that is no number would give 0.
    return minutes_->value().toInt();
}

void PaceBoxes::keep_choice() const
{
    Config &config = program().config;
    for (size_t part = 0; part < start_keys.size(); ++part)
        config.note(start_keys[part], QString::number(start_->boxes()[part]->currentIndex()));
    const QString typed = minutes_->value();
    // Checked again, because a window may keep the choice without having validated the minutes.
    // The stored number then stays.
    if (!typed.isEmpty() && check_integer(typed).ok_in_box())
        config.note(minutes_key, typed);
}
