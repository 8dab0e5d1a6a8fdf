// The left column of a page: the days of its document, and the players, each with a document of his own.
#pragma once

#include "platform/controls/line_list.h"

#include <QStringList>

struct DaysAndPlayersShape {
    const char *days, *all_days, *no_days, *players, *search; // the names of the controls
    QString title, file; // in the text viewer these words and "days" or "players" name the lists
};

class DaysAndPlayers : public QWidget {
    Q_OBJECT

public:
    DaysAndPlayers(const DaysAndPlayersShape &shape, QWidget *parent);

    void lay_out_beside(QLayout *rows, QWidget *page); // which has nothing else

    void refresh_days(std::vector<Line> days); // those known stay as they are, new ones are chosen
    QStringList days() const;                  // the chosen ones; empty: the matches without a day
    void load_players();

signals:
    void player_chosen(const QString &name);

private:
    LineList *days_, *players_;
};
