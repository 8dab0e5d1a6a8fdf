// The details of a player or team, which other windows open for a name, a match or a player id.
#pragma once

#include "platform/controls/line_list.h"
#include "players/player_form.h"
#include "shell/dialog.h"

class PlayersFsSmall : public Dialog {
    Q_OBJECT

public:
    // Each shows the window and returns when the director has closed it.

    // One or two names; a pair stands for its two players. The table prefix "peek_" or "browse_" shows the
    // copy in the browse database, which can't be changed.
    static void init1(const QString &first, const QString &second = {}, const QString &table_prefix = {});
    // The players of a match; 1 opens on the tab of their availability restrictions.
    static void init2(qint64 sid, int tab = 0);
    static void init3(qint64 pid);

    explicit PlayersFsSmall(QWidget *caller);

    bool init(const std::vector<Line> &players, const QString &table_prefix, int tab);

private:
    void load_record();
    void save();
    void show_text();

    Database *db_;
    QString table_ = "players";
    std::optional<Player> shown_; // as it was stored when its line was chosen
    LineList *names_;
    PlayerForm *form_;
    QPushButton *save_;
};
