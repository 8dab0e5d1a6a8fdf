// The window that deletes many players and teams at once.
#pragma once

#include "players/filtered_players.h"
#include "shell/dialog.h"

class PlayersDelete : public Dialog {
    Q_OBJECT

public:
    explicit PlayersDelete(QWidget *caller);

private:
    void delete_selected();
    void report(int deleted, const QStringList &refusals);

    FilteredPlayers *players_;
    QLabel *progress_;
};
