// The tabs of the add-to-event window that take names from the register: from a set of players, or a folder.
#pragma once

#include "core/filter_menu.h"
#include "events/entry_source_tab.h"
#include "players/player_query.h"

#include <QComboBox>

class PlayerSourceTab : public EntrySourceTab {
    Q_OBJECT

public:
    struct Source {
        const char *filter_menu, *filter_setting, *box, *load;
        std::vector<Line> choices;
        QString none_chosen; // the message
        std::function<std::vector<Line>(qint64 id, const PlayerTraits &traits)> read;
    };
    PlayerSourceTab(const Names &names, Source source, QWidget *parent);

private:
    void load_names();

    Source source_;
    FilterMenu *filter_;
    QComboBox *box_;
};

PlayerSourceTab *make_player_set_tab(QWidget *parent);
PlayerSourceTab *make_folder_tab(QWidget *parent);
