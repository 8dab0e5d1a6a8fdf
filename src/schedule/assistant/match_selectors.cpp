/*
 * Holds the boxes that the matches are chosen by and turns them into a MatchChoice. The courts
 * depend on the day: a change of day fills the box of courts again, so whoever sets both has to
 * set the day first. In the boxes of events, days and courts, index 0 stands for all. The reset
 * signal is emitted by the "*" button alone, and other changes wait until somebody asks for
 * choice.
 */
#include "schedule/assistant/match_selectors.h"

#include "core/program.h"
#include "core/setting_box.h"
#include "platform/controls/choices.h"
#include "schedule/day_choice.h"
#include "schedule/day_lines.h"

#include <QHBoxLayout>
#include <algorithm>

MatchSelectors::MatchSelectors(QWidget *parent)
    : QWidget(parent),
      words_(program().config.words()),
      events_(make_narrow_choice("Combo5", 16, this)),
      drawtype_(make_choice("Combo1", {"all", "ko", "rr"}, this)),
      days_(make_narrow_choice("Combo2", 12, this)),
      courts_(make_narrow_choice("Combo3", 9, this)),
      order_(make_choice("Combo15", match_orders(words_), this)),
      placed_(make_setting_box("Check5", "include", "lists_include", this)),
      unscheduled_(make_setting_box("Check1", "no day", "lists_noday", this)),
      clipboard_(make_check_box("Check2", "cb", this)),
      descending_(make_setting_box("Check3", "desc", "lists_desc", this))
{
    clipboard_->setToolTip("include clipboard");
    arrange();
    // This also fires when the program changes the day, as load_days and choose_everywhere do, and
    // not just the director.
    on(days_, &QComboBox::currentIndexChanged, this, [this] { load_courts(); });
}

void MatchSelectors::arrange()
{
    QLabel *drawtype_caption = make_label("Label23", "dt", this);
    drawtype_caption->setToolTip("drawtype");
    QPushButton *everything = make_small_button("Label57", "*", {}, this, [this] { choose_everything(); });
    QPalette yellow;
    yellow.setColor(QPalette::Button, Qt::yellow);
    yellow.setColor(QPalette::ButtonText, Qt::black);
    everything->setPalette(yellow);

    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->setSpacing(3);
    rows->addLayout(row_of({make_label("Label2", "events", this), events_, drawtype_caption, drawtype_,
                            make_label("Label4", "day", this), days_,
                            make_label("Label3", words_.court, this), courts_}));
    rows->addLayout(row_of({placed_, unscheduled_, clipboard_, everything,
                            make_label("Label6", "order by", this), order_, descending_}));
}

void MatchSelectors::load_events()
{
    // The box has no index before it is first filled, and 0 then picks "all events". If the chosen
    // event is no longer offered, findData gives -1 and the box shows none, until choice sets it
    // to all.
    const QVariant chosen = events_->currentIndex() < 0 ? 0 : events_->currentData();
    fill(events_, event_choices(program().db));
    events_->setCurrentIndex(events_->findData(chosen));
}

void MatchSelectors::load_days()
{
    // Kept before the days are touched, since a change of day fills the courts again and sets them
    // to all.
    const QVariant chosen_court = courts_->currentData();
    std::vector<Line> days = day_lines(program().db);
    days.insert(days.begin(), {"all days", 0});
    refill_days(days_, days);
    // Where the former day is gone the index may be -1, and the maximum turns that into 0, "all
    // days". The court below works likewise: if court 3 is not offered on the day, findData gives
    // -1 and "all courts" is chosen.
    days_->setCurrentIndex(std::max(days_->currentIndex(), 0));
    courts_->setCurrentIndex(std::max(courts_->findData(chosen_court), 0));
}

void MatchSelectors::load_courts()
{
    fill(courts_, court_choices(program().db, words_, day()));
    courts_->setCurrentIndex(0);
}

QString MatchSelectors::day() const
{
    // Index 0 is "all days", whose text is no day and must not be read as one; -1 means that
    // nothing is chosen.
    return days_->currentIndex() <= 0 ? "" : day_of_line(days_->currentText());
}

void MatchSelectors::choose_everywhere()
{
    // The courts come last, because setting the day may fill them again.
    for (QComboBox *box : {events_, days_, courts_})
        box->setCurrentIndex(0);
}

void MatchSelectors::choose_everything()
{
    for (QCheckBox *box : {placed_, clipboard_, unscheduled_})
        box->setChecked(true);
    choose_everywhere();
    // Emitted after the boxes are set, since the receiver reads them at once through choice.
    emit reset();
}

MatchChoice MatchSelectors::choice()
{
    // Puts the box right and not just the result, so that it shows what is really listed. For this
    // reason the method is not const.
    if (events_->currentIndex() < 0)
        events_->setCurrentIndex(0);
    return {.eid = events_->currentData().toLongLong(),
            .drawtype = drawtype_->currentIndex() == 0 ? "" : drawtype_->currentText(),
            .placed = placed_->isChecked(),
            .day = day(),
            .cid = courts_->currentData().toLongLong(),
            .unscheduled = unscheduled_->isChecked(),
            .clipboard = clipboard_->isChecked(),
            .ordering = {static_cast<MatchOrder>(order_->currentIndex()), descending_->isChecked()}};
}
