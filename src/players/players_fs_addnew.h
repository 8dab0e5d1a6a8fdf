// Adds players and teams, as many in a row as the director likes.
#pragma once

#include "players/player_form.h"
#include "shell/dialog.h"

class PlayersFsAddnew : public Dialog {
    Q_OBJECT

public:
    explicit PlayersFsAddnew(QWidget *caller);

private:
    void clear();
    void save();

    PlayerForm *form_;
};
