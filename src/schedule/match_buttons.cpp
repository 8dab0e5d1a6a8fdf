#include "schedule/match_buttons.h"

#include "core/program.h"
#include "draw/results/addresult.h"
#include "draw/results/matchnote.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "schedule/times_and_marks.h"
#include "shell/search.h"
#include "shell/windows.h"

MatchButtons::MatchButtons(QWidget *parent, std::function<MatchList &()> list)
    : parent_(parent), list_(std::move(list)), words_(program().config.words())
{
}

QPushButton *MatchButtons::for_list(const char *name, const QString &caption, const QString &tip,
                                    std::function<void(MatchList &)> run) const
{
    return make_narrow_button(name, caption, tip, parent_, [list = list_, run] { run(list()); });
}

QPushButton *MatchButtons::for_match(const char *name, const QString &caption, const QString &tip,
                                     std::function<void(qint64)> run) const
{
    return for_list(name, caption, tip, [run, word = words_.match](MatchList &list) {
        if (list.list()->first_selected() < 0)
            return show_message("select " + word);
        run(list.list()->current_id());
    });
}

QPushButton *MatchButtons::for_matches(const char *name, const QString &caption, const QString &tip,
                                       std::function<void(const std::vector<qint64> &)> run) const
{
    return for_list(name, caption, tip, [run, word = words_.matches](MatchList &list) {
        if (list.list()->first_selected() < 0)
            return show_message("select " + word);
        run(list.chosen());
    });
}

QPushButton *MatchButtons::for_command(const char *name, const QString &caption, const QString &tip,
                                       CommandId command) const
{
    QPushButton *button =
        for_match(name, caption, tip, [command](qint64 sid) { shell().run_command(command, sid); });
    button->setEnabled(shell().has_command(command));
    return button;
}

QPushButton *MatchButtons::player_details(const char *name) const
{
    return for_match(name, "pd", "player details", [](qint64 sid) { PlayersFsSmall::init2(sid); });
}

QPushButton *MatchButtons::availability(const char *name) const
{
    return for_match(name, "a", "availability restrictions",
                     [](qint64 sid) { PlayersFsSmall::init2(sid, 1); });
}

QPushButton *MatchButtons::other_matches(const char *name) const
{
    return for_command(name, "om", "players other " + words_.matches, CommandId::OtherMatches);
}

QPushButton *MatchButtons::result(const char *name) const
{
    return for_match(name, "r", "add result", [list = list_](qint64 sid) {
        MatchList &shown = list();
        add_result(sid,
                   [&shown](qint64 saved, bool hold_refresh) { shown.result_saved(saved, hold_refresh); });
    });
}

QPushButton *MatchButtons::note(const char *name) const
{
    return for_match(name, "mn", words_.match + " note", [](qint64 sid) { show_dialog<MatchNote>(sid); });
}

QPushButton *MatchButtons::show_in_draw(const char *name) const
{
    return for_command(name, "sid", "show in draw", CommandId::DrawMatch);
}

QPushButton *MatchButtons::search(const char *name) const
{
    return for_list(name, "s", "search", [](MatchList &list) { ::search(list.window(), *list.list()); });
}

QPushButton *MatchButtons::mark_unfinished(const char *name) const
{
    return for_matches(name, "^", "mark live " + words_.matches + " unfinished",
                       [list = list_](const std::vector<qint64> &sids) {
                           list().matches_changed(mark_live_unf(program().db, sids));
                       });
}

QPushButton *MatchButtons::mark_live(const char *name) const
{
    return for_matches(name, "-^", "mark unfinished " + words_.matches + " live",
                       [list = list_](const std::vector<qint64> &sids) {
                           list().matches_changed(mark_unf_live(program().db, sids));
                       });
}

QPushButton *MatchButtons::select_all(const char *name) const
{
    return for_list(name, "*", "select all", [](MatchList &list) { list.list()->select_all(true); });
}

QPushButton *MatchButtons::unselect_all(const char *name) const
{
    return for_list(name, "-*", "unselect all", [](MatchList &list) { list.list()->select_all(false); });
}

QPushButton *MatchButtons::select_seeds(const char *name) const
{
    return for_list(name, "*.", "select all seeds", [](MatchList &list) { list.select_seeds(true); });
}

QPushButton *MatchButtons::unselect_seeds(const char *name) const
{
    return for_list(name, "-*.", "unselect all seeds", [](MatchList &list) { list.select_seeds(false); });
}
