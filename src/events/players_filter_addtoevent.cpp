#include "events/players_filter_addtoevent.h"

#include "platform/controls/make.h"

#include <QVBoxLayout>

PlayersFilterAddtoevent::PlayersFilterAddtoevent(QWidget *caller, const QString &filter)
    : Dialog("players_filter_addtoevent", "players filter add to event", caller),
      boxes_(new PlayerTraitBoxes(this))
{
    boxes_->set_traits(parse_player_traits(filter));
    auto *content = new QVBoxLayout;
    content->addWidget(boxes_);
    lay_out(content, {make_button("Label6", "everything", this, [this] { boxes_->tick_all(); }),
                      make_main_button("Command14", "ok", this, [this] { accept(); }),
                      make_button("Command1", "close", this, [this] { reject(); })});
}

QString PlayersFilterAddtoevent::get_filter() const
{
    return player_traits_text(boxes_->traits());
}

std::optional<QString> ask_player_traits(QWidget *caller, const QString &filter)
{
    PlayersFilterAddtoevent dialog(caller, filter);
    if (dialog.exec() != QDialog::Accepted)
        return {};
    return dialog.get_filter();
}
