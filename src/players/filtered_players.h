// A list of players and teams to select from, with its filter menu, its count, and the labels that select all
// lines or none.
#pragma once

#include "core/filter_menu.h"
#include "platform/controls/line_list.h"

#include <QLabel>

class FilteredPlayers : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *menu, *list, *count;
        QString setting; // that keeps the filter
    };
    FilteredPlayers(const Names &names, QWidget *parent);

    LineList *list() const { return list_; }
    void load_players(); // who passes the filter
    void show_players(std::vector<Line> players);

signals:
    void filter_changed();

private:
    FilterMenu *menu_;
    LineList *list_;
    QLabel *count_;
};
