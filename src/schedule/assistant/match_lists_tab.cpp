/*
 * Runs the tab that lists matches and changes the chosen ones. A button, the return key or the
 * selectors' reset signal leads to load, which notes in made_ how the list is made and has
 * MatchList ask choice for the query. Actions get the chosen sids from the MatchButtons, change
 * the database through functions of the schedule, and then tell the list which matches to show
 * anew. Moves to days and courts are left to the MoveStrip, whose chosen day also serves for
 * distributing.
 */
#include "schedule/assistant/match_lists_tab.h"

#include "core/box_checks.h"
#include "core/program.h"
#include "core/text.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "schedule/assistant/list_shapes.h"
#include "schedule/assistant/match_line.h"
#include "schedule/assistant/reports.h"
#include "schedule/days/distributeload.h"
#include "schedule/times_and_marks.h"
#include "shell/list_menu.h"
#include "shell/text_viewer.h"

// The list gets functions instead of data: one that gives the query, one that writes lines again,
// one for the details of a match, and one that says whether the query may be made again. A list by
// selectors always may, while one by name depends on what the box holds.
MatchListsTab::MatchListsTab(QWidget *parent)
    : Guarded(parent),
      words_(program().config.words()),
      selectors_(new MatchSelectors(this)),
      name_(new TextBox("Text1", 200, this)),
      matches_(new MatchList(
          match_list_shape(words_),
          {[this](const StateFilters &filters) { return choice(filters); },
           [](const std::vector<qint64> &sids) { return lines_anew(program().db, sids, match_line); },
           [this](qint64 sid) { return told_details(program().db, words_, sid); },
           [this] { return made_ == Made::BySelectors || can_search_again(); }},
          this)),
      time_(new TimeBoxes({"Combo25", "Combo26", "Combo27"}, TimeBoxes::Without::Offered, this)),
      moves_(
          new MoveStrip({"Combo4", "Combo6", "Command25", "Command26", "Command28"}, words_, matches_, this))
{
    explain_counts();
    arrange();
    on(selectors_, &MatchSelectors::reset, this, [this] { load(Made::BySelectors); });
    on(name_, &TextBox::returnPressed, this, [this] { search(Made::ByPartOfName); });
    show_lines_on_right_click(matches_->list(), [] { return match_list_report().viewed; });
}

// The texts go to the captions by position, so there must be at least as many of them as captions,
// and in the same order.
void MatchListsTab::explain_counts()
{
    const char *kinds[] = {"total empty ", "total live ", "total unfinished ", "total dead ", "total "};
    for (size_t kind = 0; QLabel * caption : matches_->states()->captions())
        caption->setToolTip(kinds[kind++] + words_.matches + " this query");
}

// Starts afresh: the old list goes, and events and days are read again. No query for matches is
// made here; that waits for load.
void MatchListsTab::prepare()
{
    made_ = Made::NotYet;
    matches_->clear();
    load_events();
    load_days();
}

// Results and moves are made elsewhere meanwhile. A list that was never made waits to be asked for.
void MatchListsTab::showEvent(QShowEvent *event)
{
    Guarded::showEvent(event);
    if (matches_->is_loaded())
        matches_->load_again();
}

// Selectors and move strip each have a box of days, and both have to follow when the days change.
void MatchListsTab::load_days()
{
    selectors_->load_days();
    moves_->load_days();
}

// --- the page, from top to bottom ------------------------------------------------------------------------

void MatchListsTab::arrange()
{
    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins(4, 4, 4, 4);
    rows->setSpacing(3);
    rows->addWidget(selectors_);
    rows->addLayout(make_search_row());
    rows->addWidget(matches_, 1);
    rows->addLayout(make_match_row());
    rows->addLayout(make_time_row());
}

QLayout *MatchListsTab::make_search_row()
{
    const auto report = [this] { return ReportedList{matches_->list(), match_list_report()}; };
    return row_of({make_main_button("Command4", "refresh", this, [this] { load(Made::BySelectors); }),
                   make_label("Label5", "search string", this), name_,
                   make_small_button("Command1", "like", {}, this, [this] { search(Made::ByPartOfName); }),
                   make_small_button("Command21", "equals", {}, this, [this] { search(Made::ByName); }),
                   new ListMenu("Combo7", ListMenu::Use::Standing, report, this)});
}

// The two marking buttons pass what mark_live_unf and mark_unf_live return to mark, so the list is
// told of those sids and not of the whole selection.
QLayout *MatchListsTab::make_match_row()
{
    const MatchButtons make(this, [this]() -> MatchList & { return *matches_; });
    QHBoxLayout *row = row_of(
        {matches_->states(), matches_->hold(), make.select_all("Command34"), make.unselect_all("Command9"),
         make.select_seeds("Command7"), make.unselect_seeds("Command32"),
         make.for_matches("Command37", "^", "mark live " + words_.matches + " unfinished",
                          [this](const auto &sids) { mark(mark_live_unf(program(), sids)); }),
         make.for_matches("Command40", "-^", " mark unfinished " + words_.matches + " live",
                          [this](const auto &sids) { mark(mark_unf_live(program(), sids)); }),
         make.result("Command38", "select match"), make.show_in_schedule("Command13"),
         make.show_in_draw("Command16"), make.search("Command17"), make.player_details("Command42"),
         make.other_matches("Command41")});
    return row;
}

QLayout *MatchListsTab::make_time_row()
{
    const MatchButtons make(this, [this]() -> MatchList & { return *matches_; });
    time_->setSizePolicy(QSizePolicy::Maximum, QSizePolicy::Fixed);
    return row_of({time_,
                   make.for_matches("Command20", "s", "set " + words_.match + " time",
                                    [this](const auto &sids) { set_chosen_time(sids); }),
                   make.for_match("Command6", "g", "grab " + words_.match + " time",
                                  [this](qint64 sid) { grab_time(sid); }),
                   make.for_matches("Command5", "c", "clear",
                                    [this](const auto &sids) {
                                        // Asked before anything is touched, so that a refusal
                                        // leaves both the boxes and the matches' times as they
                                        // were.
                                        if (!may_lose(Lose::Times, sids))
                                            return;
                                        time_->show_time({});
                                        set_time(sids, {});
                                    }),
                   moves_,
                   make.for_matches("Command29", "dl", "distribute the load",
                                    [this](const auto &sids) { distribute(sids); })});
}

// --- which matches are listed ----------------------------------------------------------------------------

void MatchListsTab::load(Made by)
{
    // Has to be set before the list loads, because choice and the function that allows a repeat
    // read it.
    made_ = by;
    matches_->load();
}

// Where the name is blank or holds characters that are not allowed, the list and made_ stay as
// they were.
void MatchListsTab::search(Made by)
{
    if (!is_blank(name_->value()) && validate_chars(CharClass::SearchDisallow, *name_))
        load(by);
}

// The box may hold another text by now.
bool MatchListsTab::can_search_again() const
{
    // choice reads the box whenever it is called, not just when the search was started. If the
    // director searched for a name and then emptied the box, a repeat would look for a blank one,
    // so the tests of search are made again here.
    return !is_blank(name_->value()) && check_chars(CharClass::SearchDisallow, name_->value()).ok_in_box();
}

// Gives back a query that holds copies of the selectors' choice or the name, and of the filters,
// so it does not depend on the boxes once it is made. made_ decides between the two kinds.
ListMatches MatchListsTab::choice(const StateFilters &filters)
{
    if (made_ == Made::BySelectors)
        return [choice = selectors_->choice(), filters] {
            return chosen_matches(program().db, choice, filters);
        };
    // A search by name takes no notice of event, day or court, so these boxes are set to all and
    // do not suggest a narrower list. This emits no reset, which would start a load by selectors
    // in the middle of this one.
    selectors_->choose_everywhere();
    const NameSearch search = made_ == Made::ByName ? NameSearch::Equals : NameSearch::Contains;
    return [name = name_->value(), search, filters] {
        return matches_with_name(program().db, name, search, filters);
    };
}

// --- what is done to the chosen ones ---------------------------------------------------------------------

void MatchListsTab::set_chosen_time(const std::vector<qint64> &sids)
{
    const QString missing = time_->missing_part();
    if (missing.isEmpty())
        set_time(sids, time_->time());
    else
        show_message(missing);
}

// Also clears times, when given an empty one. The list is told of all the sids, including the
// ignored ones, before any message appears.
void MatchListsTab::set_time(const std::vector<qint64> &sids, const MatchTime &time)
{
    const BusyPointer busy;
    // set_match_times returns the matches it has set, and the rest were ignored: of 5 sids with 4
    // returned, 1. The sizes are unsigned, so it must never return more than it was given.
    const size_t ignored = sids.size() - set_match_times(program(), sids, time).size();
    matches_->matches_changed(sids);
    if (ignored == 0)
        return;
    // The busy pointer lasts to the end of the method, so the normal one is put over it while the
    // message waits for an answer.
    const NormalPointer normal;
    show_message(QString::number(ignored) + " " + words_.matches +
                 " with no day where ignored,time value is fixed at nothing at their location");
}

// Copies the time of a match into the boxes, from where set_chosen_time can give it to others. The
// match may have gone since the list was made.
void MatchListsTab::grab_time(qint64 sid)
{
    if (const auto time = match_time(program().db, sid))
        time_->show_time(*time);
    else
        show_message(words_.match + " not found, stale data");
}

void MatchListsTab::distribute(const std::vector<qint64> &sids)
{
    if (moves_->day().isEmpty())
        return show_message("select day to distribute matches across");
    const LostPlaces lost = lost_places(program().db, Lose::Places, sids);
    // Asks only if played matches would lose their places, whereas may_lose asks whenever there is
    // a question to put.
    if (lost.played > 0 && !confirm(lost.question(words_)))
        return;
    const Dealing dealing = {.sids = sids, .day = moves_->day(), .day_idx = moves_->day_idx()};
    // An empty result means that nothing was dealt out, so the lines can stay as they are.
    if (!distribute_load(this, dealing).empty())
        matches_->matches_changed(sids);
}

// While the list is on hold, its matches stay and just the changed lines are written again.
// Otherwise it is made anew by the selectors, so matches can leave it or join it according to
// their new state.
void MatchListsTab::mark(const std::vector<qint64> &changed)
{
    if (matches_->hold()->is_on())
        matches_->refresh_lines(changed);
    else
        load(Made::BySelectors);
}
