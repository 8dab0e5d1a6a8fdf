/*
 * Shows player traits as six check boxes and a choice of order. The controls themselves hold the
 * state: set_traits fills them, and traits builds a new value from them at each call.
 */
#include "players/player_trait_boxes.h"

#include "platform/controls/make.h"

#include <QGridLayout>

PlayerTraitBoxes::PlayerTraitBoxes(QWidget *parent)
    : QWidget(parent),
      male_(make_check_box("Check1", "male", this)),
      female_(make_check_box("Check2", "female", this)),
      reserves_(make_check_box("Check5", "reserves", this)),
      non_reserves_(make_check_box("Check6", "non-reserve", this)),
      players_(make_check_box("Check7", "players", this)),
      teams_(make_check_box("Check8", "teams", this)),
      order_(make_choice("Combo3", {"order by player", "order by second name", "order order of insertion"},
                         this))
{
    // The pair keeps its place in the grid when show_reserves hides it, so the other boxes don't
    // move.
    keep_space_when_hidden(reserves_);
    keep_space_when_hidden(non_reserves_);

    auto *grid = new QGridLayout(this);
    grid->setContentsMargins({});
    grid->addWidget(male_, 0, 0);
    grid->addWidget(female_, 1, 0);
    grid->addWidget(players_, 0, 1);
    grid->addWidget(teams_, 1, 1);
    grid->addWidget(reserves_, 0, 2);
    grid->addWidget(non_reserves_, 1, 2);
    grid->addWidget(make_label("order_label", "order by", this), 2, 0);
    grid->addWidget(order_, 2, 1, 1, 2);
}

PlayerTraits PlayerTraitBoxes::traits() const
{
    // The index is stored as the order, so the entries of the choice must keep their sequence: 0
    // by name, 1 by second name, 2 as inserted.
    return {male_->isChecked(),    female_->isChecked(), reserves_->isChecked(), non_reserves_->isChecked(),
            players_->isChecked(), teams_->isChecked(),  order_->currentIndex()};
}

void PlayerTraitBoxes::set_traits(const PlayerTraits &traits)
{
    male_->setChecked(traits.male);
    female_->setChecked(traits.female);
    reserves_->setChecked(traits.reserves);
    non_reserves_->setChecked(traits.non_reserves);
    players_->setChecked(traits.players);
    teams_->setChecked(traits.teams);
    // An order outside the list, such as 3, becomes 0. Passed on as it is, it would leave nothing
    // chosen.
    const bool known = traits.order >= 0 && traits.order < order_->count();
    order_->setCurrentIndex(known ? static_cast<int>(traits.order) : 0);
}

void PlayerTraitBoxes::tick_all()
{
    for (QCheckBox *box : {male_, female_, reserves_, non_reserves_, players_, teams_})
        box->setChecked(true);
}

void PlayerTraitBoxes::show_reserves(bool shown)
{
    // Hidden boxes keep their ticks, and traits still reads them.
    reserves_->setVisible(shown);
    non_reserves_->setVisible(shown);
}
