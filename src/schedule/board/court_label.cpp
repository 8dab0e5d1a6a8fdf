/*
 * Shows the name and start time of the chosen court and lets the director change them.
 * `show_court` reads both from the database; the two buttons first ask the day and court lists
 * what is chosen, then pass the old text on and put the returned value in the label. The label
 * doesn't watch the lists itself, so its owner has to call `show_court` or `clear` when the choice
 * changes.
 */
#include "schedule/board/court_label.h"

#include "core/courts.h"
#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"
#include "schedule/day_lines.h"
#include "schedule/days/set_court_name.h"
#include "schedule/days/setcourt_nm_st.h"
#include "schedule/match_buttons.h"

#include <QHBoxLayout>

// Keeps a reference to the lists, not a copy, so they must outlive this label.
CourtLabel::CourtLabel(const DayCourtLists &chosen, QWidget *parent)
    : QWidget(parent),
      chosen_(chosen),
      name_(make_label("Label13", {}, this)),
      start_caption_(make_label("Label19", "start", this)),
      start_(make_label("Label2", {}, this))
{
    const QString court = program().config.words().court;
    change_name_ =
        make_narrow_button("Command43", "...", "set " + court + " name", this, [this] { change_name(); });
    change_start_ = make_narrow_button("Command44", "...", "set " + court + " start time", this,
                                       [this] { change_start(); });
    QLabel *name_caption = make_label("Label18", "name", this);
    name_caption->setToolTip(court + " name");
    start_caption_->setToolTip(court + " start time");
    name_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Preferred); // the tip has it whole
    // Wide enough for a sample of the longest usual text, so that the buttons beside it don't move
    // from court to court.
    start_->setMinimumWidth(start_->fontMetrics().horizontalAdvance("nb 00:00"));
    for (QLabel *value : {name_, start_})
        value->setFrameStyle(QFrame::Box | QFrame::Plain);

    auto *row = new QHBoxLayout(this);
    row->setContentsMargins({});
    row->addWidget(name_caption);
    row->addWidget(name_, 1);
    row->addWidget(change_name_);
    row->addWidget(start_caption_);
    row->addWidget(start_);
    row->addWidget(change_start_);
    // These are the parts that `show_court` hides for the day's clipboard. They keep their space,
    // so the name doesn't change its width then.
    for (QWidget *part :
         std::initializer_list<QWidget *>{change_name_, start_caption_, start_, change_start_})
        keep_space_when_hidden(part);
}

void CourtLabel::show_court(const DayCourt &court)
{
    // The day's clipboard has neither a name of its own nor a start time.
    const bool can_change = court.cid != cid_day_clipboard;
    for (QWidget *part :
         std::initializer_list<QWidget *>{change_name_, start_caption_, start_, change_start_})
        part->setVisible(can_change);
    // Read from the database at each call, so a change made elsewhere shows when the court is
    // shown again.
    const CourtOfDay details = court_of_day(program().db, court);
    show_name(details.courtname);
    start_->setText(details.starttime);
}

void CourtLabel::clear()
{
    show_name({});
    start_->clear();
}

void CourtLabel::show_name(const QString &name)
{
    name_->setText(name);
    name_->setToolTip(plain_tip(name));
}

std::optional<DayCourt> CourtLabel::court_to_change() const
{
    // The day is asked for first, because `court()` is empty without a day too and the second
    // message would then mislead. After either message the result is empty, and the callers stop
    // there.
    if (chosen_.day().isEmpty())
        show_message("select day/" + program().config.words().court);
    else if (!chosen_.court())
        show_message("select court");
    return chosen_.court();
}

void CourtLabel::change_name()
{
    // Two results can be empty: no court is chosen, or no new name came back. In both cases the
    // label keeps its text.
    if (const auto court = court_to_change())
        if (const auto name = set_court_name(window(), *court, name_->text()))
            show_name(*name);
}

void CourtLabel::change_start()
{
    if (const auto court = court_to_change())
        if (const auto start = set_court_starttime(window(), *court, start_->text()))
            start_->setText(*start);
}
