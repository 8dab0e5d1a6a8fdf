// What the board's buttons and menus do.
#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"
#include "schedule/board/board_lists.h"
#include "schedule/board/board_moves.h"
#include "schedule/board/court_order.h"
#include "schedule/board/reports.h"
#include "schedule/board/schedule.h"
#include "schedule/day_lines.h"
#include "schedule/days/day_plan.h"
#include "schedule/days/distributeload.h"
#include "schedule/days/match_counts.h"
#include "schedule/times_and_marks.h"
#include "shell/menu_items.h"
#include "shell/reports.h"
#include "shell/text_viewer.h"

// --- moves -----------------------------------------------------------------------------------------------

void Schedule::place_chosen()
{
    const auto court = places_->demand_court();
    // Comes from whichever upper list is shown, so the same command places unscheduled matches and
    // some of the clipboard's.
    const std::vector<qint64> sids = top_->shown().chosen();
    if (!court || sids.empty())
        return;
    const BusyPointer busy;
    move_to_court(program(), sids, *court);
    top_->shown().matches_changed(sids);
    court_matches_->matches_changed(sids);
}

void Schedule::place_clipboard()
{
    const auto court = places_->demand_court("Select day");
    // Read from the database, not from the list, which is loaded by event and states and may not
    // hold them all.
    const std::vector<qint64> sids = whole_clipboard(program().db);
    if (!court || sids.empty())
        return;
    const BusyPointer busy;
    move_to_court(program(), sids, *court);
    court_matches_->matches_changed(sids);
    top_->clipboard().clear();
}

// The address of the target list decides which move is made: the clipboard's own list means
// court_to_clipboard, and another list counts as unscheduled. So pass one of the two upper lists,
// not the court's.
void Schedule::take_off_court(MatchList &to, const std::vector<qint64> &sids)
{
    const BusyPointer busy;
    remove_from_day(program(), sids, &to == &top_->clipboard() ? court_to_clipboard : court_to_unscheduled);
    to.matches_changed(sids);
    court_matches_->matches_changed(sids);
}

void Schedule::put_on_clipboard(const std::vector<qint64> &sids)
{
    remove_from_day(program(), sids, unscheduled_to_clipboard);
    top_->unscheduled().matches_changed(sids);
    top_->clipboard().matches_changed(sids);
    court_matches_->matches_changed(sids);
}

void Schedule::take_from_clipboard()
{
    // Asks the clipboard's own list, not shown(), so the result does not depend on which upper
    // list is in front.
    const std::vector<qint64> sids = top_->clipboard().chosen();
    if (sids.empty())
        return;
    const BusyPointer busy;
    remove_from_day(program(), sids, clipboard_to_unscheduled);
    top_->clipboard().matches_changed(sids);
    top_->unscheduled().matches_changed(sids);
    court_matches_->matches_changed(sids);
}

void Schedule::take_whole_clipboard()
{
    const BusyPointer busy;
    // Must be read before the move: afterwards these matches are no longer on the clipboard, and
    // the other lists could not be told which ones came back.
    const std::vector<qint64> sids = whole_clipboard(program().db);
    remove_from_day(program(), sids, whole_clipboard_to_unscheduled);
    top_->unscheduled().matches_changed(sids);
    top_->clipboard().clear();
    court_matches_->matches_changed(sids);
}

void Schedule::move_to_destination(const std::vector<qint64> &sids)
{
    if (to_day_->currentIndex() < 0)
        return show_message("select day");
    if (to_court_->currentIndex() < 0)
        return show_message("select " + words_.court);
    // The day's entry carries marks after the date, so "fri05oct07+?" is cut to "fri05oct07"; the
    // court's id is the data of its entry and needs no parsing.
    const DayCourt to = {day_of_line(to_day_->currentText()), to_court_->currentData().toLongLong()};
    // Choosing the court that is on show ends here without a move. With no court on show, the
    // comparison is false and the move goes ahead.
    if (to == places_->court())
        return;
    const BusyPointer busy;
    move_to_court(program(), sids, to);
    court_matches_->matches_changed(sids);
}

void Schedule::distribute()
{
    if (places_->day().isEmpty())
        return show_message("select day");
    const std::vector<qint64> sids = top_->shown().chosen();
    if (sids.empty())
        return show_message("select " + words_.matches);
    const Dealing dealing = {.sids = sids, .day = places_->day(), .day_idx = places_->days().current_id()};
    if (distribute_load(this, dealing).empty())
        return;
    top_->shown().matches_changed(sids);
    if (places_->court())
        court_matches_->matches_changed(sids);
}

// --- the matches of a court ------------------------------------------------------------------------------

void Schedule::nudge(qint64 sid, int step)
{
    const LineList &matches = *court_matches_->list();
    const int neighbour = matches.current() + step;
    if (neighbour < 0 || neighbour >= matches.count())
        return;
    // Has to end up from top to bottom as after the exchange. With 11 above 12, moving 12 up gives
    // {12, 11} at once; moving 11 down gives {11, 12}, which is reversed below to {12, 11}.
    std::vector<qint64> in_order = {sid, matches.id(neighbour)};
    if (!exchange_matches(program(), *places_->court(), sid, in_order[1]))
        return show_message(words_.match + " not found,stale data");
    if (step > 0)
        std::ranges::reverse(in_order);
    court_matches_->matches_changed(in_order);
    // The line is looked up again, since the match has moved; keeping it selected lets the next
    // nudge start from it.
    court_matches_->list()->select_quietly(matches.line_of(sid));
}

void Schedule::order_by_time()
{
    const auto court = places_->demand_court();
    if (court && !order_court_by_time(program(), *court).empty())
        court_matches_->load();
}

void Schedule::set_times(const std::vector<qint64> &sids, const MatchTime &time)
{
    const BusyPointer busy;
    set_match_times(program(), sids, time);
    court_matches_->matches_changed(sids);
}

void Schedule::set_chosen_time(const std::vector<qint64> &sids)
{
    // Its text is both the test and the message: empty when the boxes hold a whole time, else what
    // to tell the director, and then no match is changed.
    const QString missing = time_->missing_part();
    if (missing.isEmpty())
        set_times(sids, time_->time());
    else
        show_message(missing);
}

void Schedule::grab_time()
{
    if (court_matches_->list()->first_selected() < 0)
        return show_message("select match");
    // Copies the match's stored time into the boxes and writes nothing to the database. No value
    // is reported as stale data, and the boxes stay as they are.
    if (const auto time = match_time(program().db, court_matches_->list()->current_id()))
        time_->show_time(*time);
    else
        show_message(words_.match + " not found,stale data");
}

// --- the menus of days and courts ------------------------------------------------------------------------

void Schedule::fill_day_menu()
{
    day_menu_->add_command("free all days", [this] { free_every_day(); });
    day_menu_->add_command("free current day", [this] {
        if (places_->day().isEmpty())
            return show_message("select day");
        // Asked before the freeing, as the losses are counted from the database, where they would
        // be gone afterwards.
        if (!may_lose(lost_places(program().db, Lose::Places, "scheduledate=?", {places_->day()})))
            return;
        free_day(program(), places_->day());
        court_matches_->clear();
    });
    day_menu_->add_command(day_court_map_title(words_), [this] { show_map(); });
    const std::pair<const char *, const char *> gathered[] = {{"all unf to cb", match_unfinished},
                                                              {"all empty to cb", match_open},
                                                              {"all live to cb", match_live},
                                                              {"all dead to cb", match_played}};
    // Each command copies its state pointer, because the array of pairs ends with this method
    // while the commands run later.
    for (const auto &[text, match_state] : gathered)
        day_menu_->add_command(text, [this, match_state] { gather(match_state); });
}

// One wrong line would undo the whole order of play.
bool Schedule::may_take_off_days(const QString &match_state)
{
    const QString question = question_before_freeing(program().db, words_, match_state);
    return question.isEmpty() || confirm(question);
}

bool Schedule::may_lose(const LostPlaces &lost)
{
    return lost.losses.things() < 2 || confirm(lost.question(words_));
}

void Schedule::free_every_day()
{
    if (!may_take_off_days())
        return;
    free_all_days(program());
    court_matches_->clear();
}

void Schedule::gather(const QString &match_state)
{
    if (!may_take_off_days(match_state))
        return;
    gather_to_cb(program(), match_state);
    // With the hold on, the clipboard's list is not reloaded here; the court's list is cleared
    // either way.
    if (!top_->clipboard().hold()->is_on())
        top_->clipboard().load();
    court_matches_->clear();
}

void Schedule::show_map()
{
    const QString title = day_court_map_title(words_);
    const QStringList lines = day_court_map(program().db, words_);
    keep_report(lines, "day-court map.txt");
    view_lines(this, lines, title, title);
}

void Schedule::fill_court_menu()
{
    court_menu_->add_command("clear times " + words_.court, [this] {
        // Taken once, so the question about losses and the clearing concern the same matches. The
        // question comes only after a court is found.
        const std::vector<qint64> listed = court_matches_->listed();
        if (places_->demand_court() && may_lose(lost_places(program().db, Lose::Times, listed)))
            set_times(listed, {});
    });
    court_menu_->add_command("free " + words_.court, [this] {
        const auto court = places_->demand_court();
        // The order of the two tests matters: the second reads the court, and runs only if the
        // first found one.
        if (!court || !may_lose(lost_places(program().db, Lose::Places, "scheduledate=? and cid=?",
                                            {court->day, court->cid})))
            return;
        free_court(program(), *court);
        court_matches_->clear();
    });
    add_item(court_menu_, "set dates/" + words_.courts, CommandId::Days);
    court_menu_->add_command("key", [this] { view_lines(this, generic_key(words_), "key", "key.txt"); });
}
