#include "events/players_filter_addtoevent.h"

#include "platform/controls/make.h"

#include <QVBoxLayout>

PlayersFilterAddtoevent::PlayersFilterAddtoevent(QWidget *caller, const QString &filter)
    : Dialog("players_filter_addtoevent", "players filter add to event", caller),
      choice_(new PlayerChoiceBoxes(this))
{
    choice_->set_choice(parse_player_choice(filter));
    auto *content = new QVBoxLayout;
    content->addWidget(choice_);
    lay_out(content, {make_button("Label6", "everything", this, [this] { choice_->tick_all(); }),
                      make_main_button("Command14", "ok", this, [this] { accept(); }),
                      make_button("Command1", "close", this, [this] { reject(); })});
}

QString PlayersFilterAddtoevent::get_filter() const
{
    return player_choice_text(choice_->choice());
}

std::optional<QString> ask_player_choice(QWidget *caller, const QString &filter)
{
    PlayersFilterAddtoevent dialog(caller, filter);
    if (dialog.exec() != QDialog::Accepted)
        return {};
    return dialog.get_filter();
}
