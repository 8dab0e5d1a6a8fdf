/*
 * Puts the board together: the upper lists, the days and courts, the matches of the chosen court,
 * and the buttons that move matches between them. Choices travel as signals: a chosen day clears
 * the court's matches and label, a chosen court loads them. Reloading the days sets off the same
 * clearing. The list of court matches doesn't know its court; it asks `places_` through the
 * functions it is given. Changes of days and events made elsewhere arrive through the program's
 * `Changes`.
 */
#include "schedule/board/schedule.h"

#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/controls/second_click.h"
#include "platform/message_box.h"
#include "schedule/board/board_columns.h"
#include "schedule/board/board_lists.h"
#include "schedule/board/find_match.h"
#include "schedule/board/reports.h"
#include "schedule/day_lines.h"
#include "schedule/days/autoschedule_frm.h"
#include "shell/windows.h"

#include <QBoxLayout>

namespace {

// Empty when no line is chosen, which `court_report` accepts.
QString current_text(const LineList &list)
{
    return list.current() < 0 ? QString() : list.text(list.current());
}

} // namespace

// Members are initialised in the order of their declaration, so the class must declare the two
// menus before `places_`, and `places_` before `court_label_`, which gets a reference to it.
Schedule::Schedule(QWidget *parent)
    : FeatureWindow(parent),
      words_(program().config.words()),
      day_menu_(new CommandMenu("Combo1", "select...", this)),
      court_menu_(new CommandMenu("Combo4", "select...", this)),
      top_(new TopLists(this)),
      places_(new DayCourtLists(day_menu_, court_menu_, this)),
      court_label_(new CourtLabel(*places_, this)),
      court_matches_(new MatchList(
          court_list_shape(),
          {[this](const StateFilters &filters) -> ListMatches {
               // Court and filters are copied when the list asks for its query, so the query keeps
               // to that court even if another is chosen before it runs. Without a court it gives
               // an empty list.
               return [court = places_->court(), filters] {
                   return court ? court_matches(program().db, *court, filters) : ListedMatches();
               };
           },
           [this](const std::vector<qint64> &sids) {
               // Asked anew at each call, so refreshed lines belong to the court chosen now;
               // matches that no longer stand there are missing from the result.
               const auto court = places_->court();
               return court ? lines_at(program().db, *court, sids) : std::vector<Line>();
           },
           [this](qint64 sid) {
               return listed_match_details(program().db, words_, places_->court().value_or(DayCourt()), sid);
           }},
          this)),
      court_list_menu_(new ListMenu(
          "Combo11", ListMenu::Use::Hidden,
          [this] {
              return ReportedList{court_matches_->list(), court_report(current_text(places_->days()),
                                                                       current_text(places_->courts()))};
          },
          this)),
      to_day_(make_narrow_choice("Combo6", 10, this)),
      to_court_(make_narrow_choice("Combo7", 10, this)),
      time_(new TimeBoxes({"Combo8", "Combo9", "Combo10"}, TimeBoxes::Without::Offered, this))
{
    setObjectName("schedule");
    fill_day_menu();
    fill_court_menu();
    lay_out();

    // Comes for a click on a day and also from `load_days`, when no day is chosen any more. In
    // both cases the matches on show belong to a court that isn't chosen now.
    on(places_, &DayCourtLists::day_chosen, this, [this] {
        court_matches_->clear();
        court_label_->clear();
    });
    on(places_, &DayCourtLists::court_chosen, this, [this] { load_court(); });
    // `activated` is sent only when the user picks an entry, not when the menu is filled by code.
    // That is why `load_days` has to empty the courts of the destination itself.
    on(to_day_, &QComboBox::activated, this,
       [this] { fill(to_court_, court_lines(program().db, words_, day_of_line(to_day_->currentText()))); });
    on(court_matches_->list(), &LineList::right_clicked, this, [this] { court_list_menu_->show(); });

    // The days are reloaded as a whole, which also drops the chosen day and court; changes of
    // events only touch the menu of events above the upper lists.
    const Changes &changes = program().changes;
    on(&changes, &Changes::days_changed, this, [this] { load_days(); });
    on(&changes, &Changes::events_changed, this, [this] { top_->load_events(); });
    on(&changes, &Changes::drawn_events_changed, this, [this] { top_->load_events(); });
}

void Schedule::prepare()
{
    top_->prepare();
    load_days();
}

// Results, replacements and draws are made elsewhere meanwhile. At first the lists wait to be asked for, but
// "do all draws" may have filled one.
void Schedule::about_to_show()
{
    // A window that is already visible keeps its lists as they are; only a return from hiding
    // loads them again.
    if (isVisible())
        return;
    // `exchange` gives the former value and sets the flag in one step: false at the first showing,
    // true from then on. So the first time only lists that are already loaded are refreshed, and
    // later all three.
    const bool was_shown = std::exchange(was_shown_, true);
    for (MatchList *list : {&top_->unscheduled(), &top_->clipboard(), court_matches_})
        if (was_shown || list->is_loaded())
            list->load_again();
}

void Schedule::load_days()
{
    // This also sends `day_chosen`, by which the court's matches and label are cleared.
    places_->load_days();
    // The destination offers the same days, but is a choice of its own: moving matches to another
    // day leaves the day on show alone.
    fill(to_day_, day_lines(program().db));
    to_court_->clear();
}

void Schedule::load_court()
{
    // A court must be chosen, as the result is used without a test. The signal comes from a click
    // on a court, and the load button asks `demand_court` first.
    court_label_->show_court(*places_->court());
    court_matches_->load();
}

void Schedule::loadschedule()
{
    // Fills the list without asking the shell to show the window, so it can be loaded while the
    // board is hidden; `about_to_show` then finds it loaded and refreshes it.
    top_->unscheduled().load();
}

void Schedule::load_events_matches(qint64 eid)
{
    // The event is chosen only once the shell reports the board as shown; if it doesn't, the
    // choice stays as it was.
    if (shell().ishow(Feature::Schedule))
        top_->choose_event(eid);
}

void Schedule::findmatch(qint64 sid)
{
    // Asked before the window is shown, so a match that is gone brings only the message and not
    // the board.
    if (!find_match(program().db, sid))
        return show_message(words_.match + " not found, stale data");
    if (!shell().ishow(Feature::Schedule))
        return;
    // The place is read again and not kept from the first look, because showing the board can
    // leave another window and so change the schedule.
    const FoundMatch match =
        find_match(program().db, sid).value(); // a draw that was left may have been saved
    // A match with a day is looked for on its court. One without a day is shown only if its cid is
    // that of the unscheduled matches or the clipboard; with another cid nothing is selected.
    if (!match.place.day.isEmpty()) {
        // The filter for the match's state goes on before the court is chosen, since choosing it
        // loads the list. With the filter off the match could be left out, and there would be no
        // line to select.
        court_matches_->states()->turn_on(match.match_state);
        places_->choose(match.place);
        court_matches_->list()->select_quietly(court_matches_->list()->line_of(sid));
    } else if (match.place.cid == unscheduled_place.cid || match.place.cid == clipboard_place.cid) {
        top_->show_match(match, sid);
    }
}

// --- the page, from top to bottom ------------------------------------------------------------------------

void Schedule::lay_out()
{
    // Three bands and a strip: upper lists with their arrows, days and courts with the buttons
    // beside them, the court's matches with theirs, and the controls for destination and time.
    auto *upper = new QHBoxLayout;
    upper->addWidget(top_, 1);
    upper->addLayout(make_top_arrows());

    auto *beside_places = new QVBoxLayout;
    beside_places->addLayout(make_top_buttons());
    beside_places->addStretch();
    beside_places->addLayout(make_court_row());
    beside_places->addStretch();
    beside_places->addLayout(make_court_buttons());
    auto *middle = new QHBoxLayout;
    middle->addWidget(places_);
    middle->addLayout(beside_places, 1);

    auto *lower = new QHBoxLayout;
    lower->addWidget(court_matches_, 1);
    lower->addLayout(make_court_arrows());

    auto *page = new QVBoxLayout(this);
    page->setContentsMargins(4, 4, 4, 4);
    page->setSpacing(4);
    // Only the two bands with lists of matches stretch: they share the spare height 6 to 5, while
    // the days and courts between them and the strip below keep their own height.
    page->addLayout(upper, 6);
    page->addLayout(middle);
    page->addLayout(lower, 5);
    page->addLayout(make_bottom_strip());
}

QLayout *Schedule::make_top_arrows()
{
    // Useful only while the clipboard is on show, so it appears and goes with the switch of the
    // upper lists. Its space is kept, and the arrow below doesn't move.
    QPushButton *back =
        make_narrow_button("Command4", "B", "move back to schedule", this, [this] { take_from_clipboard(); });
    colour_control(back, Qt::yellow);
    keep_space_when_hidden(back);
    // The button itself is the receiver, so the connection ends with it and the captured pointer
    // can't be used after that.
    on(top_, &TopLists::switched, back, [back](bool to_clipboard) { back->setVisible(to_clipboard); });

    auto *column = new QVBoxLayout;
    column->addStretch();
    column->addWidget(back);
    column->addStretch();
    column->addWidget(make_narrow_button("Command1", "D", "down", this, [this] { place_chosen(); }));
    return column;
}

QLayout *Schedule::make_top_buttons()
{
    // The list is asked for by a function and not handed over, because the upper list on show
    // changes. One set of buttons thus serves both the unscheduled matches and the clipboard.
    const MatchButtons make(this, [this]() -> MatchList & { return top_->shown(); });
    QPushButton *copy = make.for_matches("Command28", "cb", "move to clipboard",
                                         [this](const auto &sids) { put_on_clipboard(sids); });
    QPushButton *paste = make_narrow_button("Command30", "p", "paste from clipboard", this,
                                            [this] { take_whole_clipboard(); });
    // Both move matches between the unscheduled list or the database and the clipboard, and are
    // disabled while the clipboard itself is on show.
    for (QPushButton *button : {copy, paste})
        on(top_, &TopLists::switched, button,
           [button](bool to_clipboard) { button->setEnabled(!to_clipboard); });
    return row_of(
        {make.player_details("Command42"), make.other_matches("Command41"), make.mark_live("Command40"),
         make.mark_unfinished("Command37"), make.availability("Command39"), make.result("Command38"),
         make.show_in_draw("Command36"), make.search("Command35"), make.select_all("Command34"),
         make.unselect_all("Command31"), make.select_seeds("Command33"), make.unselect_seeds("Command32"),
         copy, paste,
         make_narrow_button("Command29", "dl", "distribute the load", this, [this] { distribute(); })});
}

QLayout *Schedule::make_court_row()
{
    QPushButton *counts = make_narrow_button("Command9", words_.m + "c", words_.match + " counts", this,
                                             [] { shell().run_command(CommandId::MatchCounts); });
    // `demand_court` tells the director what is missing and gives nothing then, so `load_court`
    // runs only with a court.
    QPushButton *load = make_narrow_button("Command7", "l" + words_.c, "load " + words_.court, this, [this] {
        if (places_->demand_court())
            load_court();
    });
    // The hold box belongs to the upper lists but stands in this row. The court label alone takes
    // the spare width, which lets long names show.
    auto *row = row_of({top_->hold(), counts, load, court_label_});
    row->setStretchFactor(court_label_, 1);
    return row;
}

QLayout *Schedule::make_court_buttons()
{
    // Here the list stays the same, yet the buttons take it through the same kind of function as
    // those of the upper lists.
    const MatchButtons make(this, [this]() -> MatchList & { return *court_matches_; });
    // Clearing times is setting them to an empty time, so both go through `set_times`. "cb" names
    // the clipboard as its target whichever upper list is on show; the arrow "U" beside the list
    // goes to the one on show.
    return row_of(
        {make.note("Command46"), make.player_details("list4click1"), make.other_matches("Command10"),
         make.mark_live("Command11"), make.mark_unfinished("Command14"), make.availability("Command12"),
         make.result("Command13"), make.show_in_draw("Command16"), make.search("Command17"),
         make.select_all("Command18"), make.unselect_all("Command22"),
         make.for_matches("Command19", "as", "auto schedule",
                          [this](const auto &sids) {
                              // The lines are refreshed only if `auto_schedule` reports that
                              // something was done.
                              if (auto_schedule(this, sids))
                                  court_matches_->matches_changed(sids);
                          }),
         make.for_matches("Command21", "ct", "clear times",
                          [this](const auto &sids) { set_times(sids, {}); }),
         make.for_matches("Command27", "cb", "move to clipboard",
                          [this](const auto &sids) { take_off_court(top_->clipboard(), sids); }),
         make_narrow_button("Command23", "p", "paste from clipboard", this, [this] { place_clipboard(); }),
         make_narrow_button("Command24", "ot", "order by time", this, [this] { order_by_time(); })});
}

QLayout *Schedule::make_court_arrows()
{
    const MatchButtons make(this, [this]() -> MatchList & { return *court_matches_; });
    auto *column = new QVBoxLayout;
    column->addStretch();
    // The target is asked for at the moment of the press, so the matches go to the unscheduled
    // list or to the clipboard, whichever is on show then.
    column->addWidget(make.for_matches("Command2", "U", "up",
                                       [this](const auto &sids) { take_off_court(top_->shown(), sids); }));
    // These act on a single match, as a step is one place up or down in the court's order: -1
    // towards the first match, 1 towards the last.
    for (QPushButton *step :
         {make.for_match("Command25", "u", "up 1", [this](qint64 sid) { nudge(sid, -1); }),
          make.for_match("Command26", "d", "down 1", [this](qint64 sid) { nudge(sid, 1); })}) {
        take_each_press(step);
        column->addWidget(step);
    }
    column->addStretch();
    return column;
}

QLayout *Schedule::make_bottom_strip()
{
    const MatchButtons make(this, [this]() -> MatchList & { return *court_matches_; });
    // Day and court of the destination are chosen here, apart from the lists above, so matches can
    // be sent to a court without leaving the one on show.
    auto *destination = row_of(
        {make_label("Label48", "day", this), to_day_, make_label("Label20", words_.court, this), to_court_,
         make.for_matches("Command8", "mov", "move " + words_.matches + " to day." + words_.court,
                          [this](const auto &sids) { move_to_destination(sids); })});
    auto *time = row_of(
        {time_,
         make.for_matches("Command5", "c", "clear",
                          [this](const auto &sids) {
                              // The boxes are emptied before `set_chosen_time` runs. This is the
                              // only difference from "s", which calls the same function with the
                              // boxes as they stand.
                              time_->show_time({});
                              set_chosen_time(sids);
                          }),
         make.for_matches("Command20", "s", "set " + words_.match + " time",
                          [this](const auto &sids) { set_chosen_time(sids); }),
         make_narrow_button("Command6", "g", "grab " + words_.match + " time", this, [this] { grab_time(); }),
         court_list_menu_});
    // With `Maximum` the boxes never get wider than their natural size, and the spare width goes
    // to the rest of the row.
    time_->setSizePolicy(QSizePolicy::Maximum, QSizePolicy::Fixed);

    auto *both = new QVBoxLayout;
    both->setSpacing(1);
    both->addLayout(destination);
    both->addLayout(time);
    auto *strip = new QHBoxLayout;
    // The filters and the hold box are parts of the court's list that are placed down here instead
    // of beside it. Aligned to the top, they stay level with the first of the two rows.
    strip->addWidget(court_matches_->states(), 0, Qt::AlignTop);
    strip->addWidget(court_matches_->hold(), 0, Qt::AlignTop);
    strip->addLayout(both, 1);
    return strip;
}
