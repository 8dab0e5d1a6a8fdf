/*
 * Searches the chosen days for matches that start too soon after each other and lists what it
 * finds. compile() checks the input, asks, and puts the result in found_; show_found() then offers
 * the days that have conflicts, for players and for courts apart; load() lists one such day from
 * found_ without a new search. loaded_ and loaded_day_ remember what was put in the list, so that
 * a reload after a draw can build it again. forget() drops the result and empties the list.
 */
#include "schedule/assistant/conflicts_tab.h"

#include "core/box_checks.h"
#include "core/numbers.h"
#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/controls/key_command.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "schedule/assistant/list_shapes.h"
#include "schedule/day_lines.h"
#include "schedule/match_buttons.h"
#include "shell/list_menu.h"
#include "shell/text_viewer.h"

ConflictsTab::ConflictsTab(QWidget *parent)
    : Guarded(parent),
      words_(program().config.words()),
      days_(new LineList("List7", this, LineList::Selection::Multiple)),
      minutes_(new TextBox("Text2", 20, this, Holds::Value)),
      players_{make_narrow_choice("Combo8", 14, this), make_label("Label51", {}, this)},
      courts_{make_narrow_choice("Combo9", 14, this), make_label("Label45", {}, this)},
      title_(make_label("Label43", {}, this)),
      list_(new WideList(conflict_list_shape(words_), this))
{
    // compile() notes the minutes under this same key.
    minutes_->set_value(program().config.text("schedule.avgmatchtime"));
    arrange();
    show_found();
    ignore_enter(list_->list());
    show_lines_on_right_click(list_->list(),
                              [this] { return conflict_report(loaded_, title_->text()).viewed; });
}

// --- the page --------------------------------------------------------------------------------------------

void ConflictsTab::arrange()
{
    auto *kinds = new QVBoxLayout;
    kinds->addLayout(make_kind(players_, "Command31", words_.match + " time conflicts", ConflictKind::Match));
    kinds->addLayout(make_kind(courts_, "Command30", words_.court + " time conflicts", ConflictKind::Court));
    kinds->addLayout(row_of({make_button("Command39", "purge", this, [this] { purge(); })}));
    kinds->addStretch();
    auto *upper = new QHBoxLayout;
    upper->addLayout(make_compile_column());
    upper->addLayout(kinds, 1);

    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins(4, 4, 4, 4);
    rows->setSpacing(3);
    rows->addLayout(upper);
    rows->addWidget(title_);
    rows->addWidget(list_, 1);
    rows->addLayout(make_list_row());
}

QLayout *ConflictsTab::make_compile_column()
{
    days_->setFixedSize(days_->fontMetrics().averageCharWidth() * 24, days_->fontMetrics().lineSpacing() * 7);
    minutes_->setFixedWidth(minutes_->fontMetrics().averageCharWidth() * 8);
    auto *column = new QVBoxLayout;
    column->setSpacing(3);
    column->addLayout(row_of({make_label("Label13", "days", this), new SelectAll(days_, this)}));
    column->addWidget(days_);
    column->addLayout(row_of({make_label("Label9", "tcs mins", this), minutes_,
                              make_main_button("Command2", "compile", this, [this] { compile(); })}));
    return column;
}

QLayout *ConflictsTab::make_kind(const Kind &kind, const char *load_name, const QString &caption,
                                 ConflictKind which)
{
    kind.mark->setFixedWidth(12);
    // Without this the label paints no background of its own, and the yellow set by show_found()
    // wouldn't be seen.
    kind.mark->setAutoFillBackground(true);
    auto *rows = new QVBoxLayout;
    rows->setSpacing(1);
    rows->addWidget(make_label("", caption, this));
    // kind is caught by reference, so callers must pass a member such as players_, which lives as
    // long as the button.
    rows->addLayout(row_of({kind.mark, kind.days, make_button(load_name, "load", this, [this, &kind, which] {
                                load(kind, which);
                            })}));
    return rows;
}

QLayout *ConflictsTab::make_list_row()
{
    const LookUpButtons make(this, [this]() -> LineList & { return *list_->list(); });
    // The kind and the title are read when the report is asked for, so it fits the conflicts
    // loaded by then.
    const auto report = [this] {
        return ReportedList{list_->list(), conflict_report(loaded_, title_->text())};
    };
    return row_of({make.show_in_schedule("Command10"), make.show_in_draw("Command11"),
                   make.search("Command12"), make.player_details("list4click1"),
                   new ListMenu("Combo19", ListMenu::Use::Standing, report, this)});
}

// --- finding ---------------------------------------------------------------------------------------------

void ConflictsTab::load_days()
{
    days_->set_lines(days_with_open_times(program().db));
}

// Times may have been set since the days were listed.
void ConflictsTab::showEvent(QShowEvent *event)
{
    Guarded::showEvent(event);
    days_->reload(days_with_open_times(program().db));
}

// Accepts 1 to 1440, both included. The checks for a missing value and for an integer come before
// the number is read; then 0 gets its own message and 1441 the one about the maximum.
bool ConflictsTab::has_valid_minutes()
{
    constexpr int minutes_of_a_day = 1440;
    if (!require_value(*minutes_) || !validate_integer(*minutes_))
        return false;
    const qint64 minutes = whole_number(minutes_->value());
    if (minutes >= 1 && minutes <= minutes_of_a_day)
        return true;
    minutes_->type_anew();
    show_message(minutes == 0 ? "zero invalid in this context" : "max 1440,24 hours");
    return false;
}

void ConflictsTab::compile()
{
    if (days_->first_selected() < 0)
        return show_message("select day(s)");
    if (!has_valid_minutes())
        return;
    const int minutes = minutes_->value().toInt();
    // Noted before the question, so the new minutes are kept even if the search is then declined.
    program().config.note("schedule.avgmatchtime", QString::number(minutes));
    const QString question = "This operation can take some time ,depending on number of " + words_.matches +
                             ".You can cancel at any time,continue?";
    if (ask(question, "Confirm", Question::YesNoCancel) != QMessageBox::Yes)
        return;

    {
        // The pointer is busy only within this block, so the closing message comes after it has
        // ended.
        const BusyPointer busy;
        QStringList days;
        for (const int line : days_->selected())
            days << day_of_line(days_->text(line));
        forget();
        found_ = find_time_conflicts(program().db, days, minutes);
        days_->select_all(false);
        show_found();
    }
    show_done("done");
}

void ConflictsTab::purge()
{
    forget();
    show_done("purged");
}

// loaded_ and loaded_day_ keep their values, so it is the empty list, not they, that tells that
// nothing is loaded.
void ConflictsTab::forget()
{
    found_ = {};
    list_->list()->clear();
    show_found();
}

// The next draw may get their ids.
void ConflictsTab::drop_gone_matches()
{
    // Both calls are made before either result is tested; joined by || the second would be skipped
    // whenever the first dropped something. The leading :: picks the free function over this
    // method of the same name.
    const bool players_change = ::drop_gone_matches(found_.of_players, program().db);
    const bool courts_change = ::drop_gone_matches(found_.of_courts, program().db);
    if (!players_change && !courts_change)
        return;
    show_found();
    // Lines in the list mean that load() has run, so loaded_ names a real kind here.
    if (list_->list()->count() > 0) // a compile clears it
        list_->list()->reload(conflict_lines(program().db, found(loaded_), loaded_day_));
}

// --- the conflicts found ---------------------------------------------------------------------------------

const std::vector<TimeConflict> &ConflictsTab::found(ConflictKind which) const
{
    // Anything but Match gives the courts, None included, so a caller must know first that a kind
    // was loaded.
    return which == ConflictKind::Match ? found_.of_players : found_.of_courts;
}

void ConflictsTab::show_found()
{
    // The pairs copy each Kind, but a Kind holds only pointers, so the tab's own widgets change.
    for (const auto &[kind, which] :
         {std::pair(players_, ConflictKind::Match), std::pair(courts_, ConflictKind::Court)}) {
        fill(kind.days, conflict_days(found(which)));
        // Starting from a fresh palette makes a mark lose its yellow once its kind has no days
        // left.
        QPalette colours;
        if (kind.days->count() > 0)
            colours.setColor(QPalette::Window, Qt::yellow);
        kind.mark->setPalette(colours);
    }
}

void ConflictsTab::load(const Kind &kind, ConflictKind which)
{
    // Also the case when the kind has no conflicts, as its box is then empty.
    if (kind.days->currentIndex() < 0)
        return show_message("select day");
    const BusyPointer busy;
    loaded_ = which;
    loaded_day_ = day_of_line(kind.days->currentText());
    title_->setText(QString(which == ConflictKind::Match ? "match" : "court") + " time conflicts," +
                    loaded_day_);
    list_->list()->set_lines(conflict_lines(program().db, found(which), loaded_day_));
}
