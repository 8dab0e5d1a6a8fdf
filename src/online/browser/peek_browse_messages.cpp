/*
 * Lists the players who left a message and shows the message of the one that is clicked. init
 * keeps the Records and fills the list; each click then reads the player from the same tables by
 * the id of his line. The export goes by the tables too and doesn't depend on which player is
 * chosen.
 */
#include "online/browser/peek_browse_messages.h"

#include "interchange/player_extracts.h"
#include "online/browser/browsed_entries.h"
#include "platform/controls/make.h"
#include "players/player_rules.h"
#include "shell/notices.h"

#include <QBoxLayout>

PeekBrowseMessages::PeekBrowseMessages(QWidget *caller)
    : Dialog("peek_browse_messages", "messages", caller),
      players_(new LineList("List1", this)),
      count_(make_label("Label3", {}, this)),
      message_(new TextArea("Text1", 60000, this))
{
    // The box shows what is stored; nothing typed here could be written back.
    message_->setReadOnly(true);
    on(players_, &LineList::line_clicked, this, [this] { show_message_of_player(); });

    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("Label1", "players with messages", this), 1);
    heading->addWidget(count_);
    auto *content = new QVBoxLayout;
    content->addLayout(heading);
    content->addWidget(players_, 1);
    content->addWidget(make_label("Label2", "message", this));
    content->addWidget(message_, 1);
    lay_out(content, {make_button("Command2", "export", this, [this] { save(); }),
                      make_button("Command1", "close", this, [this] { close(); })});
    resize(420, 440);
}

bool PeekBrowseMessages::init(const Records &entries)
{
    // Kept for the clicks and the export, which come after init has returned.
    entries_.emplace(entries);
    players_->set_lines(players_with_message(entries));
    count_->setNum(players_->count());
    return true;
}

void PeekBrowseMessages::show_message_of_player()
{
    const auto player = read_player(*entries_, players_->current_id());
    // A player who can't be read empties the box, so the message of the one before doesn't stay
    // under his name.
    message_->set_value(player ? player->message : "");
}

void PeekBrowseMessages::save()
{
    save_lines(this, {"export messages", {"txt"}, "messages.txt", {}},
               [this] { return player_extract(*entries_, messages_of_players); });
}
