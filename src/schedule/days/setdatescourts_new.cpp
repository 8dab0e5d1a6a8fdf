/*
 * Edits a plan of days and their courts in memory and writes it to the database on save. The
 * constructor reads the stored plan; setting days, generating courts and deleting change plan_,
 * and the lists are then refilled or trimmed to match. A line of the day list has the same
 * position as its day in plan_.days, so line numbers serve as indexes into the plan, while courts
 * are found by id. The dates last applied are remembered, and saving is refused while the boxes
 * show others.
 */
#include "schedule/days/setdatescourts_new.h"

#include "core/box_checks.h"
#include "core/courts.h"
#include "core/numbers.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"

#include <QFormLayout>

static QStringList centuries()
{
    QStringList all;
    // Both ends are included, from "20" to "90". The constructor's handler turns the chosen text
    // back into a number.
    for (int century = 20; century <= 90; ++century)
        all.append(QString::number(century));
    return all;
}

SetDatesCourtsNew::SetDatesCourtsNew(QWidget *caller)
    : Dialog("setdatescourts_new", "dates/" + program().config.words().court, caller),
      words_(program().config.words()),
      plan_(read_day_plan(program().db)),
      start_(new DateBoxes({"Combo1", "Combo2", "Combo3"}, this)),
      end_(new DateBoxes({"Combo4", "Combo5", "Combo6"}, this)),
      century_(make_choice("Combo7", centuries(), this)),
      court_count_(new TextBox("Text1", 32767, this, Holds::Value)),
      days_(new LineList("List1", this, LineList::Selection::Multiple)),
      courts_(new LineList("List2", this)),
      day_count_(make_label("Label16", {}, this)),
      shown_day_(make_label("Label15", {}, this)),
      delete_court_(make_small_button("Command2", "del", "delete", this, [this] { delete_court(false); })),
      delete_court_on_all_days_(
          make_small_button("Command4", "del*", "delete from all days", this, [this] { delete_court(true); }))
{
    arrange();
    court_count_->set_value("10");
    courts_->set_tab_stops({40});
    on(century_, &QComboBox::currentIndexChanged, this, [this] {
        for (DateBoxes *date : {start_, end_})
            date->set_century(century_->currentText().toInt());
    });
    on(court_count_, &TextBox::returnPressed, this, [this] { generate(); });
    on(days_, &LineList::line_clicked, this, [this] { show_courts(); });
    // A line with an id of 0 or less can't be deleted, so a click on it turns both buttons off.
    on(courts_, &LineList::line_clicked, this, [this] {
        for (QPushButton *button : {delete_court_, delete_court_on_all_days_})
            button->setEnabled(courts_->current_id() > 0);
    });
    show_lines_on_right_click(days_, [] { return ListTexts{"days", "days.txt", {}}; });
    show_lines_on_right_click(courts_, [] { return ListTexts{"courts", "courts.txt", {}}; });

    show_days();
    // A stored plan sets the boxes to its first and last day. With an empty plan they keep the
    // dates they began with.
    if (!plan_.days.empty()) {
        start_->show_day(plan_.days.front().key());
        end_->show_day(plan_.days.back().key());
    }
    // This has to follow the filling of the boxes. Remembered earlier, the dates would differ from
    // those shown, and save() would demand "set days" in a window where nothing was changed.
    remember_dates();
}

void SetDatesCourtsNew::arrange()
{
    auto *courts = new QHBoxLayout;
    courts->addWidget(make_label("Label6", "max " + words_.courts + " for selected day(s)", this));
    courts->addWidget(court_count_);
    courts->addWidget(make_button("Command5", "generate", this, [this] { generate(); }));
    courts->addStretch();

    auto *content = new QVBoxLayout;
    content->addLayout(make_dates());
    content->addLayout(courts);
    content->addLayout(make_lists(), 1);
    lay_out(content, {make_main_button("Command11", "save", this, [this] { save(); }),
                      make_button("Command3", "close", this, [this] { close(); })});
}

QLayout *SetDatesCourtsNew::make_dates()
{
    auto *days = new QFormLayout;
    days->addRow("start day", start_);
    days->addRow("end day", end_);
    auto *century = new QHBoxLayout;
    century->addWidget(make_label("", "century", this));
    century->addWidget(century_);
    auto *beside = new QVBoxLayout;
    beside->addLayout(century);
    beside->addWidget(make_button("Command1", "set days", this, [this] { set_days(); }));

    auto *row = new QHBoxLayout;
    row->addLayout(days);
    row->addSpacing(12);
    row->addLayout(beside);
    row->addStretch();
    return row;
}

QLayout *SetDatesCourtsNew::make_lists()
{
    auto *days_heading = new QHBoxLayout;
    days_heading->addWidget(make_label("", "days", this));
    days_heading->addWidget(day_count_);
    days_heading->addStretch();
    days_heading->addWidget(new SelectAll(days_, this));
    auto *courts_heading = new QHBoxLayout;
    courts_heading->addWidget(
        make_label("Label7", words_.court + " numbers/" + words_.court + " names", this));
    courts_heading->addStretch();
    courts_heading->addWidget(shown_day_);
    auto *delete_courts = new QHBoxLayout;
    delete_courts->addWidget(delete_court_);
    delete_courts->addWidget(delete_court_on_all_days_);
    delete_courts->addStretch();

    auto *lists = new QGridLayout; // filled column by column, as Tab passes it
    lists->addLayout(days_heading, 0, 0);
    lists->addWidget(days_, 1, 0);
    lists->addWidget(make_button("Command7", "delete days", this, [this] { delete_days(); }), 2, 0,
                     Qt::AlignLeft);
    lists->addLayout(courts_heading, 0, 1);
    lists->addWidget(courts_, 1, 1);
    lists->addLayout(delete_courts, 2, 1);
    lists->setColumnStretch(0, 2);
    lists->setColumnStretch(1, 3);
    return lists;
}

// Refills the day list from the plan and empties the court side, which would otherwise go on
// showing courts of a day from the old list. Callers that want a day chosen afterwards choose it
// themselves.
void SetDatesCourtsNew::show_days()
{
    std::vector<Line> lines;
    for (const PlannedDay &day : plan_.days)
        lines.push_back({day.key(), day.idx});
    days_->set_lines(std::move(lines));
    day_count_->setNum(days_->count());
    courts_->clear();
    shown_day_->clear();
}

// Needs a current day: at() throws for a line number outside the plan.
void SetDatesCourtsNew::show_courts()
{
    const PlannedDay &day = plan_.days.at(days_->current());
    std::vector<Line> lines;
    for (const PlannedCourt &court : day.courts)
        lines.push_back(
            {words_.court + " " + pseudo_court_tag(court.cid) + "\t" + court.courtname, court.cid});
    // Courts with equal ids keep their order in the plan. choose_first_court() relies on the
    // lowest ids standing on top.
    std::ranges::stable_sort(lines, {}, &Line::id);
    courts_->set_lines(std::move(lines));
    shown_day_->setText(day.key());
    // The state of the buttons belonged to the court chosen before. A click on a line of the new
    // list sets it again.
    delete_court_->setEnabled(false);
    delete_court_on_all_days_->setEnabled(false);
    choose_first_court();
}

// The first numbered one, when the day's three other places stand before it.
void SetDatesCourtsNew::choose_first_court()
{
    // Lines count from 0, so 3 is the fourth. Of 13 lines it takes the one after the first three;
    // a list of three or fewer starts at its top.
    courts_->choose(courts_->count() > 3 ? 3 : 0);
}

void SetDatesCourtsNew::set_days()
{
    // Equal dates pass, for a tournament of a single day.
    if (end_->date() < start_->date())
        return show_message("end day is before start day");
    const BusyPointer busy;
    // The present plan goes in as well as being replaced, so it must not be emptied before the
    // call.
    plan_ = plan_days(start_->date(), end_->date(), plan_);
    show_days();
    remember_dates();
}

// Called when the plan has just been matched to the boxes, or is meant to stand in spite of them.
// save() compares the boxes with these two dates.
void SetDatesCourtsNew::remember_dates()
{
    first_day_ = start_->date();
    last_day_ = end_->date();
}

void SetDatesCourtsNew::generate()
{
    if (!validate_integer(*court_count_) || !require_value(*court_count_))
        return;
    const qint64 count = whole_number(court_count_->value());
    // 10,000 itself is accepted; 0 and 10,001 are not, and the plan stays unchanged.
    if (count == 0 || count > 10'000) {
        court_count_->type_anew();
        return show_message(count == 0 ? "zero invalid in this context" : "max 10,000 courts");
    }
    if (plan_.days.empty())
        return show_message("no days setup");
    if (days_->first_selected() < 0)
        return show_message("select at least one day");

    const BusyPointer busy;
    // The ids have to be taken before show_days() refills the list, so that the same days can be
    // found and selected again. The check above guarantees at least one, which front() needs.
    const std::vector<qint64> chosen = days_->selected_ids();
    plan_.generate_courts(days_->selected(), static_cast<int>(count), words_);
    show_days();
    days_->choose(days_->line_of(chosen.front()));
    days_->select_ids(chosen); // for another press with a corrected number
}

void SetDatesCourtsNew::delete_days()
{
    if (days_->current() < 0)
        return show_message("select days");
    // With the dates remembered, save() accepts the shortened list and doesn't send the user to
    // "set days", which would plan the range anew.
    if (days_->first_selected() >= 0)
        remember_dates(); // the list is what the director wants, whatever the dates say
    // The plan is given line numbers, so this must happen while the list still shows the old days.
    plan_.delete_days(days_->selected());
    show_days();
    days_->choose(0);
    days_->select_all(false); // another press deletes nothing
}

// The day is passed by its line number but the court by its id, because the court list is sorted
// and its lines need not follow the plan's order.
void SetDatesCourtsNew::delete_court(bool on_all_days)
{
    if (days_->current() < 0)
        return show_message("select day");
    if (courts_->current() < 0)
        return show_message("select " + words_.court);
    const qint64 cid = courts_->current_id();
    if (on_all_days)
        plan_.delete_court_on_all_days(cid);
    else
        plan_.delete_court(days_->current(), cid);
    // Taking out the one line keeps the day and its other courts in view, where show_days() would
    // clear them.
    courts_->remove_line(courts_->current());
    choose_first_court();
}

void SetDatesCourtsNew::save()
{
    // Only the plan is saved, so dates that were changed but not applied would be lost without a
    // word.
    if (start_->date() != first_day_ || end_->date() != last_day_)
        return show_message("start or end day changed,press \"set days\" first");
    // An empty question means there is nothing to confirm. A refusal returns before anything is
    // written and leaves the window open with its plan.
    const QString question = question_before_saving(program().db, plan_, words_);
    if (!question.isEmpty() && !confirm(question))
        return;
    // Made after the question, so that the busy pointer covers the writing and not the wait for an
    // answer.
    const BusyPointer busy;
    save_day_plan(program(), plan_);
    close();
    program().note_highest_day_and_court();
}
