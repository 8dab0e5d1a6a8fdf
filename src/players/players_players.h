// The register of players and teams.
#pragma once

#include "platform/controls/line_list.h"
#include "players/player_form.h"
#include "shell/dialog.h"

#include <QCheckBox>

// Pairs a list of players with a form for one record. The form keeps the pid of the record being
// edited, which can differ from the list's current line just after a click, so saving must go by
// the form.
class PlayersPlayers : public Dialog {
    Q_OBJECT

public:
    explicit PlayersPlayers(QWidget *caller);

    bool init(qint64 pid); // opens on that record
    void load_players();
    void select_player_list1(const QString &name);

protected:
    bool has_unsaved_work() const override { return form_->is_changed(); }
    bool save_work() override;

private:
    void load_record();
    void show_no_record();
    void show_count();
    void add_new();
    void save();
    void delete_record();
    void show_text();

    LineList *players_;
    QLabel *count_;
    PlayerForm *form_;
    QPushButton *save_, *delete_;
    QCheckBox *beep_ok_, *no_prompt_;
};
