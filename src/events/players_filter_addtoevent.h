// The dialog that narrows the player lists of the add-to-event window.
#pragma once

#include "players/player_trait_boxes.h"
#include "shell/dialog.h"

#include <optional>

class PlayersFilterAddtoevent : public Dialog {
    Q_OBJECT

public:
    PlayersFilterAddtoevent(QWidget *caller, const QString &filter);
    QString get_filter() const;

private:
    PlayerTraitBoxes *boxes_;
};

// None: closed without "ok".
std::optional<QString> ask_player_traits(QWidget *caller, const QString &filter);
