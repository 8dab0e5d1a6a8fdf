/*
 * Lists players under a caption with their number, and runs commands on the chosen one. The owner
 * of the list adds its own commands to the menu, and these get the player's name. The names come
 * from the index of the build through load(), or from outside through show_players().
 */
#include "archive/build_players.h"

#include "archive/player_index.h"
#include "archive/stored_results.h"
#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>

BuildPlayers::BuildPlayers(const Names &names, QWidget *parent)
    : QWidget(parent),
      caption_(make_label(names.caption, {}, this)),
      count_(make_label(names.count, {}, this)),
      players_(new LineList(names.list, this)),
      menu_(new CommandMenu(names.menu, "select...", this))
{
    caption_->setWordWrap(true);
    players_->setMinimumHeight(80);
    show_lines_on_right_click(players_, [] { return ListTexts{"players", "players.txt", "players"}; });
    auto *heading = new QHBoxLayout;
    heading->addWidget(caption_, 1);
    heading->addWidget(count_);
    auto *content = new QVBoxLayout(this);
    content->setContentsMargins({});
    content->addLayout(heading);
    content->addWidget(players_, 1);
    content->addWidget(menu_);
}

// An empty sex asks the index for everybody and gives the caption "all players"; "male" gives "all
// male players".
void BuildPlayers::load(const QString &sex)
{
    const QString caption = sex.isEmpty() ? "all players" : "all " + sex + " players";
    show_players(caption, indexed_players(build_files(program().peek_db), sex));
}

void BuildPlayers::show_players(const QString &caption, const QStringList &names)
{
    players_->set_texts(names);
    caption_->setText(caption);
    count_->setNum(players_->count());
}

// Without a current line the answer is empty, which add_player_command() takes as nobody.
QString BuildPlayers::chosen() const
{
    return players_->current() < 0 ? QString() : players_->text(players_->current());
}

void BuildPlayers::add_player_command(const QString &text,
                                      const std::function<void(const QString &player)> &command)
{
    // The command is copied into the menu entry, as it runs long after this call has returned. The
    // player is looked up at that moment, not when the entry is added.
    menu_->add_command(text, [this, command] {
        if (chosen().isEmpty())
            return show_message("select player");
        // The busy pointer stays until the command returns, so it also covers whatever the command
        // opens and waits for.
        const BusyPointer busy;
        command(chosen());
    });
}

void BuildPlayers::add_list_commands()
{
    menu_->add_command("load all players", [this] { load(); });
    menu_->add_command("load male players", [this] { load("male"); });
    menu_->add_command("load female players", [this] { load("female"); });
    menu_->add_command("search", [this] { search(this, *players_); });
}
