/*
 * Shows the order of play of one day and takes results for its lines. A refresh reads the day and
 * the options from the controls; show_schedule makes the document and remembers both. Once a
 * result is saved, either the whole day is made again or just one line is replaced, and this goes
 * by what was remembered, since the controls may have moved on. The id of a line is the sid of its
 * match, which ties clicks and buttons to the database.
 */
#include "documents/schedule_page.h"

#include "core/program.h"
#include "core/setting_box.h"
#include "documents/document_buttons.h"
#include "draw/results/addresult.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "schedule/day_choice.h"
#include "schedule/day_lines.h"
#include "shell/list_menu.h"
#include "shell/text_viewer.h"

static const std::vector<StateFilterSetting> states = {{0, "empty_bottom", "idocs.empty_bottom"},
                                                       {1, "live_bottom", "idocs.live_bottom"},
                                                       {2, "unf_bottom", "idocs.unf_bottom"},
                                                       {3, "dead_bottom", "idocs.dead_bottom"}};

// Members are set up in the order of their declaration. The words have to come before the boxes,
// because the orders and the match id box take their texts from them.
SchedulePage::SchedulePage(QWidget *parent)
    : QWidget(parent),
      words_(program().config.words()),
      days_(make_narrow_choice("Combo1", 14, this)),
      orders_(make_choice("Combo12", schedule_orders(words_), this)),
      countries_(make_setting_box("Check3", "from", "idocs.check3", this)),
      seeding_(make_setting_box("Check4", "wqs", "idocs.check4", this)),
      short_score_(make_setting_box("Check2", "ss", "idocs.check2", this)),
      long_score_(make_setting_box("Check1", "ls", "idocs.check1", this)),
      match_ids_(make_setting_box("Check14", words_.match + " id", "idocs.check14", this)),
      admin_(make_setting_box("Check10", "admin", "idocs.check10", this)),
      states_(new StateSwitches(states, "Label16", nullptr, this)),
      document_(new DocumentView("List6", "Text1", this))
{
    arrange();
    // A line with id 0 belongs to no match and is passed over. For the others has_match is called
    // just for its message, which tells the user at the click that the match is gone.
    on(document_->list(), &LineList::line_clicked, this, [this](int line) {
        if (const qint64 sid = document_->list()->id(line); sid != 0)
            has_match(sid);
    });
    show_lines_on_right_click(document_->list(), [] {
        return ListTexts{"schedule", "schedule.txt", "schedule"};
    });
}

// --- the page, from top to bottom ------------------------------------------------------------------------

void SchedulePage::arrange()
{
    // A function rather than a finished value: no day is shown yet while the page is laid out, and
    // the file name must carry the day that is shown when the menu asks.
    const auto report = [this] {
        return ReportedList{document_->list(), {.saved_name = "schedule for " + shown_day_}};
    };
    QPushButton *live = make_button("Label1", "live schedule", this, [this] { load_live_schedule(); });
    live->setToolTip("load live schedule");

    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins(4, 4, 4, 4);
    rows->setSpacing(3);
    rows->addLayout(
        row_of({days_, orders_, make_main_button("Command1", "refresh", this, [this] { refresh(); }), live,
                new ListMenu("Combo2", ListMenu::Use::Standing, report, this)}));
    rows->addLayout(make_options_row());
    rows->addWidget(document_, 1);
    rows->addLayout(make_match_row());
}

QLayout *SchedulePage::make_options_row()
{
    countries_->setToolTip("from");
    seeding_->setToolTip("wildcard,qualifer,seeding");
    short_score_->setToolTip("short score");
    long_score_->setToolTip("long score");
    match_ids_->setToolTip("include " + words_.match + " id");
    admin_->setToolTip("admin");
    return row_of({countries_, seeding_, short_score_, long_score_, match_ids_, admin_});
}

QLayout *SchedulePage::make_match_row()
{
    // The buttons work on this page's document. The one for results passes the sid of the match on
    // to add_result_of, which checks that it still exists.
    const DocumentButtons make(this, document_);
    return row_of({states_, make.show_in_draw("Command15"), make.show_in_schedule("Command18"),
                   make.player_details("Command4"),
                   make.for_match("Command24", "r", "add result", [this](qint64 sid) { add_result_of(sid); }),
                   make.search("Command5"), make.toggle_text("Command23")});
}

// --- the document ----------------------------------------------------------------------------------------

void SchedulePage::prepare()
{
    // Back to the first order with an empty document. The day is forgotten with it, so that a
    // saved file isn't named after a day that is no longer shown.
    orders_->setCurrentIndex(0);
    shown_day_.clear();
    document_->show_document({});
}

void SchedulePage::load_days()
{
    refill_days(days_, day_lines(program().db));
}

ScheduleOptions SchedulePage::chosen_options() const
{
    // The index becomes the order, so the box must list the orders as the enum does. With the
    // admin box off the number of admin lines is 0, whatever the configuration says.
    return {.order = static_cast<ScheduleOrder>(orders_->currentIndex()),
            .shown = {countries_->isChecked(), seeding_->isChecked(), short_score_->isChecked(),
                      long_score_->isChecked()},
            .match_ids = match_ids_->isChecked(),
            .admin_lines =
                admin_->isChecked() ? static_cast<int>(program().config.number("app.admin_lines")) : 0,
            .filters = states_->filters()};
}

void SchedulePage::refresh()
{
    // With no day chosen the old document stays, along with the day and options remembered for it.
    if (days_->currentIndex() < 0)
        return show_message("select day");
    // The box holds whole lines about the days, from which the day itself has to be taken.
    show_schedule(day_of_line(days_->currentText()), chosen_options());
}

void SchedulePage::show_schedule(const QString &day, const ScheduleOptions &options)
{
    // The day and the options are captured as copies, so the function doesn't depend on the
    // caller's variables.
    document_->show_made([this, day, options] {
        DaySchedule schedule = day_schedule(program().db, words_, day, options);
        // The counts come from the same result as the lines, so the switches and the list agree.
        states_->show_counts(schedule.counts, 0);
        // A member of a local variable isn't moved by a plain return; without std::move the lines
        // would be copied.
        return std::move(schedule.lines);
    });
    // After a saved result, day is a reference to shown_day_ itself. Changing shown_day_ further
    // up would therefore change the day that is about to be shown.
    shown_day_ = day;
    shown_options_ = options;
}

void SchedulePage::load_live_schedule()
{
    // Changes the controls and not just the options, because refresh reads them from there. They
    // stay this way for later refreshes too.
    short_score_->setChecked(false);
    long_score_->setChecked(false);
    // Of the four flags the second and the third are on. They must be set before the refresh,
    // which takes the filters from the switches.
    states_->set_filters({.shown = {false, true, true, false}});
    refresh();
}

// --- results ---------------------------------------------------------------------------------------------

bool SchedulePage::has_match(qint64 sid) const
{
    // The document may be older than the database, so a sid from a line is looked up before it is
    // used.
    if (program().db.exists("select 1 from schedule where sid=?", {sid}))
        return true;
    show_message(words_.match + " not found,stale data");
    return false;
}

void SchedulePage::add_result_of(qint64 sid)
{
    if (!has_match(sid))
        return;
    document_->list()->setFocus(); // from the button the arrow keys wouldn't lead to the next match
    // The callback uses the sid that the dialog reports and not the one it was opened with.
    add_result(sid, [this](qint64 saved, bool hold_refresh) { result_saved(saved, hold_refresh); });
}

// The dialog may have gone on to another match than the chosen one.
void SchedulePage::result_saved(qint64 sid, bool hold_refresh)
{
    LineList &list = *document_->list();
    if (!hold_refresh) {
        ScheduleOptions options = chosen_options();
        // The other options follow the controls as they are now, but the order stays, so that the
        // list isn't rearranged while results are being entered.
        options.order = shown_options_.order;
        show_schedule(shown_day_, options);
        // Looked up after the day has been made again, since the match may have moved to another
        // line.
        return list.select_quietly(list.line_of(sid));
    }
    const int line = list.line_of(sid);
    // Made with the remembered options, so that the line looks like its neighbours. This way
    // leaves the counts on the switches and the places of the matches as they are until the next
    // refresh.
    const auto text = day_schedule_line(program().db, words_, sid, shown_options_);
    // Either may be missing: the dialog may have gone on to a match that isn't in this document,
    // or there may be no text for it. The document then stays unchanged.
    if (line >= 0 && text)
        document_->replace_line(line, {*text, sid});
}
