// The dialog that sets which players and teams a list shows, and the list itself.
#pragma once

#include "core/filtered_list.h"
#include "players/player_query.h"
#include "players/player_trait_boxes.h"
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
    PlayerTraitBoxes *boxes_;
};

// None: closed without "ok".
std::optional<QString> ask_player_filter(QWidget *caller, const QString &filter);

// A list of players and teams to select from, with the menu that opens the dialog.
FilteredList *make_player_list(const FilteredList::Names &names, QWidget *parent);
