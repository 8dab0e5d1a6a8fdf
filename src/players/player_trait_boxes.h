// The controls of a player choice, which the dialogs of all player filters share.
#pragma once

#include "players/player_query.h"

#include <QCheckBox>
#include <QComboBox>

class PlayerTraitBoxes : public QWidget {
public:
    explicit PlayerTraitBoxes(QWidget *parent);

    PlayerTraits traits() const;
    void set_traits(const PlayerTraits &traits);
    void tick_all(); // the order stays
    void show_reserves(bool shown);

private:
    QCheckBox *male_, *female_, *reserves_, *non_reserves_, *players_, *teams_;
    QComboBox *order_;
};
