/*
 * Shows the details of a few players, with a list of names above a form. The static functions turn
 * names, a match or an id into lines and open the window; init fills it and chooses the first
 * line, and load_record fetches that player. All reading goes through records_, which need not be
 * the tournament's own database.
 */
#include "players/players_fs_small.h"

#include "core/names.h"
#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/reports.h"
#include "shell/windows.h"

#include <QBoxLayout>

// The lines get no id, so load_record looks these players up by name. Names that is_real_name
// rejects are left out.
static std::vector<Line> lines_of(const QStringList &names)
{
    std::vector<Line> lines;
    for (const QString &name : names)
        if (is_real_name(name))
            lines.push_back({name});
    return lines;
}

void PlayersFsSmall::init1(const QString &first, const QString &second)
{
    init1(first, second, program().db);
}

void PlayersFsSmall::init1(const QString &first, const QString &second, const Records &records)
{
    QStringList names;
    // Each argument is split, so two pairs give four names in the order first pair, second pair;
    // the unused halves of single names are left to lines_of to drop.
    for (const Pair &pair : {split_pair(first), split_pair(second)})
        names << pair.first << pair.second;
    show_dialog<PlayersFsSmall>(lines_of(names), records, 0);
}

void PlayersFsSmall::init2(qint64 sid, int tab)
{
    const MatchPlayers match = match_players(program().db, sid);
    if (!match.found)
        return show_message(program().config.words().match + " not found,stale data");
    show_dialog<PlayersFsSmall>(lines_of(match.names), Records(program().db), tab);
}

void PlayersFsSmall::init3(qint64 pid)
{
    const std::optional<Player> player = read_player(program().db, pid);
    if (!player)
        return show_message("player not found");
    // This line carries its id, so the player is read by id and not by name.
    show_dialog<PlayersFsSmall>(std::vector<Line>{{player->player, pid}}, Records(program().db), 0);
}

PlayersFsSmall::PlayersFsSmall(QWidget *caller)
    : Dialog("players_fs_small", "player details", caller),
      names_(new LineList("List1", this)),
      form_(new PlayerForm(PlayerForm::Use::Details, this)),
      save_(make_main_button("Command1", "save", this, [this] { save(); }))
{
    on(names_, &LineList::line_clicked, this, [this] { load_record(); });
    on(form_, &PlayerForm::text_wanted, this, [this] { show_text(); });

    auto *content = new QVBoxLayout;
    names_->setFixedHeight(5 * names_->fontMetrics().height());
    content->addWidget(names_);
    content->addWidget(form_);
    lay_out(content, {save_, make_button("Command11", "close", this, [this] { close(); })});
    resize(440, 490);
}

bool PlayersFsSmall::init(const std::vector<Line> &players, const Records &records, int tab)
{
    // Must come before a line is chosen, because load_record dereferences records_.
    records_.emplace(records);
    // Records from anywhere but the tournament are only for viewing: the form is locked and "save"
    // hidden.
    if (!records.is_tournament()) {
        form_->set_view_only();
        save_->hide();
    }
    // The caller's 1 is page 2 of the form; any other value leaves the form on its page.
    if (tab == 1)
        form_->setCurrentIndex(2);
    names_->set_lines(players);
    // The empty state is set first, so it also holds when no name was left for the list.
    form_->show_nothing();
    save_->setEnabled(false);
    if (names_->count() > 0)
        names_->choose(0);
    return true;
}

void PlayersFsSmall::load_record()
{
    const int line = names_->current();
    const qint64 pid = names_->id(line); // known when the window was opened for an id
    // Assigned even when nobody is found, so show_text can't list the player of the line before.
    shown_ = pid ? read_player(*records_, pid) : find_player(*records_, names_->text(line));
    save_->setEnabled(shown_.has_value());
    if (shown_)
        return form_->show_player(*shown_);
    form_->show_nothing();
    show_message("player not found");
}

void PlayersFsSmall::save()
{
    if (form_->save(*names_))
        show_done();
}

void PlayersFsSmall::show_text()
{
    // Takes the id and title from the stored record, not from the fields of the form, which may
    // have been edited.
    if (shown_)
        view_report(this, player_listing(*records_, shown_->pid, Listing::Numbered), shown_->player);
}
