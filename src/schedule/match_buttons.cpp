/*
 * Makes small buttons that act on a list of matches. The handlers are layered: for_list() fetches
 * the list at the click, for_match() and for_matches() add the check for a selection and pass on
 * ids, and for_command() sends the id to the shell. MatchButtons adds what needs a whole
 * MatchList, such as entering results, and tells that list what has changed.
 */
#include "schedule/match_buttons.h"

#include "core/program.h"
#include "draw/results/addresult.h"
#include "draw/results/matchnote.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "schedule/times_and_marks.h"
#include "shell/search.h"
#include "shell/windows.h"

LookUpButtons::LookUpButtons(QWidget *parent, std::function<LineList &()> list, Lines lines)
    : words_(program().config.words()), parent_(parent), list_(std::move(list)), lines_(lines)
{
}

QPushButton *LookUpButtons::for_list(const char *name, const QString &caption, const QString &tip,
                                     std::function<void(LineList &)> run) const
{
    // The handler holds copies of list_ and lines_ rather than this, so a button goes on working
    // after the object that made it is gone.
    return make_narrow_button(name, caption, tip, parent_, [shown = list_, lines = lines_, run] {
        LineList &list = shown();
        // An empty list of matches still runs the action, which lets the layers above say "select"
        // and the sport's word. An empty document stays silent.
        if (lines == Lines::OfMatches || list.count() > 0)
            run(list);
    });
}

QPushButton *LookUpButtons::for_match(const char *name, const QString &caption, const QString &tip,
                                      std::function<void(qint64)> run, const QString &demand) const
{
    const QString text = demand.isEmpty() ? "select " + words_.match : demand;
    return for_list(name, caption, tip, [run, text, lines = lines_](LineList &list) {
        // The selection decides whether the demand is shown, but the id passed on is that of the
        // current line. With several lines selected, the action still gets one match.
        if (list.first_selected() < 0)
            return show_message(text);
        // An id of 0 is a heading in a document and is skipped. In a list of matches it is passed
        // on, so an action that can't take 0 has to check for it.
        if (lines == Lines::OfMatches || list.current_id() != 0)
            run(list.current_id());
    });
}

QPushButton *LookUpButtons::for_matches(const char *name, const QString &caption, const QString &tip,
                                        std::function<void(const std::vector<qint64> &)> run) const
{
    // Unlike for_match(), this passes on all selected ids and ignores the current line.
    return for_list(name, caption, tip, [run, word = words_.matches](LineList &list) {
        if (list.first_selected() < 0)
            return show_message("select " + word);
        run(list.selected_ids());
    });
}

QPushButton *LookUpButtons::for_command(const char *name, const QString &caption, const QString &tip,
                                        CommandId command) const
{
    QPushButton *button =
        for_match(name, caption, tip, [command](qint64 sid) { shell().run_command(command, sid); });
    // The shell is asked once, when the button is made. A command that becomes available later
    // doesn't enable it.
    button->setEnabled(shell().has_command(command));
    return button;
}

QPushButton *LookUpButtons::player_details(const char *name) const
{
    return for_match(name, "pd", "player details", [](qint64 sid) {
        // In a list of matches for_match() lets 0 through, so it is stopped here.
        if (sid != 0)
            PlayersFsSmall::init2(sid);
    });
}

QPushButton *LookUpButtons::availability(const char *name) const
{
    return for_match(name, "a", "availability restrictions",
                     [](qint64 sid) { PlayersFsSmall::init2(sid, 1); });
}

QPushButton *LookUpButtons::other_matches(const char *name) const
{
    return for_command(name, "om", "players other " + words_.matches, CommandId::OtherMatches);
}

QPushButton *LookUpButtons::note(const char *name) const
{
    return for_match(name, "mn", words_.match + " note", [](qint64 sid) { show_dialog<MatchNote>(sid); });
}

QPushButton *LookUpButtons::show_in_schedule(const char *name) const
{
    return for_command(name, "sis", "show in schedule", CommandId::ScheduleMatch);
}

QPushButton *LookUpButtons::show_in_draw(const char *name) const
{
    return for_command(name, "sid", "show in draw", CommandId::DrawMatch);
}

QPushButton *LookUpButtons::search(const char *name) const
{
    // The leading :: is needed, because inside the class the plain name means this method. Going
    // through for_list() lets the search run without a selection.
    return for_list(name, "s", "search", [](LineList &list) { ::search(list.window(), list); });
}

QPushButton *LookUpButtons::select_all(const char *name) const
{
    // A selection is what this creates, so it goes through for_list(), which doesn't ask for one.
    return for_list(name, "*", "select all", [](LineList &list) { list.select_all(true); });
}

QPushButton *LookUpButtons::unselect_all(const char *name) const
{
    return for_list(name, "-*", "unselect all", [](LineList &list) { list.select_all(false); });
}

MatchButtons::MatchButtons(QWidget *parent, std::function<MatchList &()> list)
    : LookUpButtons(parent, [list]() -> LineList & { return *list().list(); }), matches_(std::move(list))
{
}

QPushButton *MatchButtons::result(const char *name, const QString &demand) const
{
    const auto enter = [list = matches_](qint64 sid) {
        // The list is fetched once and kept by reference in the callback, so a saved result is
        // reported to the list it was entered from, even if the window shows another by then. That
        // list has to exist for as long as the callback may run.
        MatchList &shown = list();
        shown.list()->setFocus(); // from the button the arrow keys wouldn't lead to the next match
        add_result(sid,
                   [&shown](qint64 saved, bool hold_refresh) { shown.result_saved(saved, hold_refresh); });
    };
    return for_match(name, "r", "add result", enter, demand);
}

QPushButton *MatchButtons::mark_unfinished(const char *name) const
{
    return for_matches(name, "^", "mark live " + words_.matches + " unfinished",
                       [list = matches_](const std::vector<qint64> &sids) {
                           // The marking is done first, and what it returns tells the list which
                           // change to show. mark_live() works the same way in the other
                           // direction.
                           list().matches_changed(mark_live_unf(program(), sids));
                       });
}

QPushButton *MatchButtons::mark_live(const char *name) const
{
    return for_matches(name, "-^", "mark unfinished " + words_.matches + " live",
                       [list = matches_](const std::vector<qint64> &sids) {
                           list().matches_changed(mark_unf_live(program(), sids));
                       });
}

QPushButton *MatchButtons::select_seeds(const char *name) const
{
    // Seeds are chosen through MatchList, not through the line list, so this bypasses for_list()
    // and needs no selection.
    return make_narrow_button(name, "*.", "select all seeds", parent(),
                              [list = matches_] { list().select_seeds(true); });
}

QPushButton *MatchButtons::unselect_seeds(const char *name) const
{
    return make_narrow_button(name, "-*.", "unselect all seeds", parent(),
                              [list = matches_] { list().select_seeds(false); });
}
