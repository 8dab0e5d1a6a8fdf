// The players of the build in a list, or those whom one of them has met.
#pragma once

#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"

#include <QLabel>

class BuildPlayers : public QWidget {
    Q_OBJECT

public:
    struct Names {
        const char *list, *caption, *count, *menu;
    };
    BuildPlayers(const Names &names, QWidget *parent);

    void load(const QString &sex = {}); // no sex: everybody
    void show_players(const QString &caption, const QStringList &names);
    QString chosen() const; // empty: nobody

    // These first, then those that fill the list.
    void add_player_command(const QString &text, const std::function<void(const QString &player)> &command);
    void add_list_commands();

private:
    QLabel *caption_, *count_;
    LineList *players_;
    CommandMenu *menu_;
};
