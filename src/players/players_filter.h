// The dialog that sets which players and teams a list shows.
#pragma once

#include "players/player_choice_boxes.h"
#include "players/player_filter.h"
#include "shell/dialog.h"

#include <QTabWidget>
#include <optional>

class PlayersFilter : public Dialog {
    Q_OBJECT

public:
    PlayersFilter(QWidget *caller, const QString &filter);
    QString get_filter() const;

private:
    struct SourceBox {
        PlayerFilter::Source source;
        QCheckBox *box;
        QComboBox *ids; // none: the source has no id
    };

    QWidget *make_source_tab(const SourceBox &source, const QString &heading);
    void arrange();
    void show_filter(const PlayerFilter &filter);
    void set_tab(int tab);
    void set_everything();
    const SourceBox *chosen_source() const;
    void ok();

    QTabWidget *tabs_;
    std::vector<SourceBox> sources_; // one to a tab
    PlayerChoiceBoxes *choice_;
};

// None: closed without "ok".
std::optional<QString> ask_player_filter(QWidget *caller, const QString &filter);
