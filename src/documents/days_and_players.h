// The left column of a page: the days of its document, and the players, each with a document of his own.
#pragma once

#include "platform/controls/line_list.h"
#include "platform/database.h"

#include <QStringList>
#include <functional>

struct DaysAndPlayersShape {
    const char *days, *all_days, *no_days, *players, *search; // the names of the controls
    QString title, file; // in the text viewer these words and "days" or "players" name the lists
    std::vector<Line> (*offered_days)(Database &db);
};

class DaysAndPlayers : public QWidget {
    Q_OBJECT

public:
    DaysAndPlayers(const DaysAndPlayersShape &shape, QWidget *parent);

    void lay_out_beside(QLayout *rows, QWidget *page); // which has nothing else

    void refresh_days(); // those known stay as they are, new ones are chosen
    // Tells the days of a document whenever it is made: all that are offered then, but for those left out
    // now; none, if none is chosen now. An empty one stands for the matches without a day.
    std::function<QStringList()> days() const;
    void load_players();

signals:
    void player_chosen(const QString &name);

private:
    std::vector<Line> (*offered_days_)(Database &db);
    LineList *days_, *players_;
};
