// The controls of a player choice, which the dialogs of all player filters share.
#pragma once

#include "players/player_choice.h"

#include <QCheckBox>
#include <QComboBox>

class PlayerChoiceBoxes : public QWidget {
public:
    explicit PlayerChoiceBoxes(QWidget *parent);

    PlayerChoice choice() const;
    void set_choice(const PlayerChoice &choice);
    void tick_all(); // the order stays
    void show_reserves(bool shown);

private:
    QCheckBox *male_, *female_, *reserves_, *non_reserves_, *players_, *teams_;
    QComboBox *order_;
};
