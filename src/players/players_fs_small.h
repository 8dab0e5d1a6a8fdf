// The details of a player or team, which other windows open for a name, a match or a player id.
#pragma once

#include "platform/controls/line_list.h"
#include "players/player_form.h"
#include "shell/dialog.h"

class PlayersFsSmall : public Dialog {
    Q_OBJECT

public:
    // Each shows the window and returns when the director has closed it.

    // One or two names; a pair stands for its two players. A copy in the browse database can't be changed.
    static void init1(const QString &first, const QString &second = {});
    static void init1(const QString &first, const QString &second, const Records &records);
    // The players of a match; 1 opens on the tab of their availability restrictions.
    static void init2(qint64 sid, int tab = 0);
    static void init3(qint64 pid);

    explicit PlayersFsSmall(QWidget *caller);

    bool init(const std::vector<Line> &players, const Records &records, int tab);

private:
    void load_record();
    void save();
    void show_text();

    std::optional<Records> records_;
    std::optional<Player> shown_; // as it was stored when its line was chosen
    LineList *names_;
    PlayerForm *form_;
    QPushButton *save_;
};
