/*
 * Keeps the register: a list of players beside a form for the chosen one. A click loads a record
 * only if may_show_chosen agrees, since the form may hold unsaved work. Adding, deleting and
 * reloading change the list, so each also brings the count and the form up to date. Dialog reaches
 * the unsaved work through has_unsaved_work and save_work.
 */
#include "players/players_players.h"

#include "core/program.h"
#include "core/setting_box.h"
#include "platform/collation.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "players/bulk_delete.h"
#include "players/player_query.h"
#include "players/players_fs_addnew.h"
#include "shell/reports.h"
#include "shell/search.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

#include <QBoxLayout>

PlayersPlayers::PlayersPlayers(QWidget *caller)
    : Dialog("players_players", "players", caller),
      players_(new LineList("List1", this)),
      count_(make_label("Label20", "", this)),
      form_(new PlayerForm(PlayerForm::Use::Register, this)),
      save_(make_main_button("save", "save", this, [this] { save(); })),
      delete_(make_button("delete", "delete", this, [this] { delete_record(); })),
      beep_ok_(make_setting_box("Check3", "beep ok", "players_beep_ok", this)),
      no_prompt_(make_check_box("Check17", "no prompt", this))
{
    on(players_, &LineList::line_clicked, this, [this] {
        // Gets the pid still in the form, as the list may already stand on the newly clicked line.
        // If the answer is no, the form keeps its record.
        if (may_show_chosen(*players_, form_->pid()))
            load_record();
    });
    on(form_, &PlayerForm::text_wanted, this, [this] { show_text(); });
    show_lines_on_right_click(players_, [] { return ListTexts{"players", "players.txt", {}}; });

    auto *list = new QVBoxLayout;
    list->addWidget(players_);
    list->addWidget(count_);
    auto *choices = new QHBoxLayout;
    choices->addWidget(beep_ok_);
    choices->addWidget(no_prompt_);
    choices->addStretch();
    list->addLayout(choices);
    auto *upper = new QHBoxLayout;
    upper->addLayout(list, 2);
    upper->addWidget(form_, 3);
    lay_out(upper, {make_button("add_new", "add new", this, [this] { add_new(); }),
                    make_button("clear", "clear", this, [this] { form_->clear(); }), save_, delete_,
                    make_button("search", "search", this, [this] { search(this, *players_); }),
                    make_button("close", "close", this, [this] { close(); })});
    resize(760, 440);
}

bool PlayersPlayers::init(qint64 pid)
{
    load_players();
    // A pid that isn't in the list gives a negative line, and the window opens without a record.
    if (const int line = players_->line_of(pid); line >= 0)
        players_->choose(line);
    return true;
}

void PlayersPlayers::load_players()
{
    const BusyPointer busy;
    players_->set_lines(filtered_players(program().db, {}));
    show_count();
    // The lines are new, so the form must not keep a record that belonged to the old ones.
    show_no_record();
}

void PlayersPlayers::select_player_list1(const QString &name)
{
    // Compares without regard to case. If no name matches, the choice stays as it is.
    for (int line = 0; line < players_->count(); ++line)
        if (lcase(players_->text(line)) == lcase(name))
            players_->choose(line);
}

void PlayersPlayers::load_record()
{
    const std::optional<Player> player = read_player(program().db, players_->current_id());
    // The player may have been deleted since the list was loaded; then the form is emptied and
    // both buttons are disabled.
    if (!player)
        return show_no_record();
    form_->show_player(*player);
    save_->setEnabled(true);
    // Comes after show_player because it depends on the record in the form: a player whose name is
    // fixed can't be deleted from here.
    delete_->setEnabled(!form_->name_is_fixed());
}

void PlayersPlayers::show_no_record()
{
    form_->show_nothing();
    save_->setEnabled(false);
    delete_->setEnabled(false);
}

void PlayersPlayers::show_count()
{
    count_->setText(QString::number(players_->count()));
}

void PlayersPlayers::add_new()
{
    // Unsaved work has to be settled first, because saving in the window for new players calls
    // load_players here, which empties this form.
    if (!may_leave_work())
        return;
    load_record(); // without what the director doesn't want to keep
    show_dialog<PlayersFsAddnew>();
}

// A search in vain leaves no line chosen.
bool PlayersPlayers::save_work()
{
    // The director may have clicked another line already, so the line of the record in the form is
    // made current again before the form saves with this list.
    players_->select_quietly(players_->line_of(form_->pid()));
    return form_->save(*players_);
}

void PlayersPlayers::save()
{
    if (!form_->save(*players_))
        return;
    if (beep_ok_->isChecked())
        beep();
    else
        show_done();
}

void PlayersPlayers::delete_record()
{
    const int line = players_->current();
    if (line < 0)
        return;
    // With "no prompt" ticked, players_lost isn't worked out at all.
    if (!no_prompt_->isChecked() &&
        !confirm("Confirm player delete" + players_lost(program().db, {players_->id(line)})))
        return;
    // The id must be read before remove_line, after which the same line number belongs to the next
    // player or to none.
    delete_player(program().db, players_->id(line));
    players_->remove_line(line);
    show_count();
    // Drops the deleted record from the form before another line is chosen, so that its pid and
    // edits no longer count as work to save.
    show_no_record();
    players_->choose(0);
    emit program().changes.players_changed();
}

void PlayersPlayers::show_text()
{
    const int line = players_->current();
    if (line < 0)
        return show_message("select players");
    view_report(this, player_listing(program().db, players_->id(line), Listing::Plain), players_->text(line));
}
