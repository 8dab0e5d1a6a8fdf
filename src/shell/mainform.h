// The tournament overview: players, events and entries, and the menus that open most other windows.
#pragma once

#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "shell/shell.h"

#include <QLabel>

class MainForm : public FeatureWindow {
    Q_OBJECT

public:
    explicit MainForm(QWidget *parent);

    void prepare() override;
    void about_to_show() override { show_status_info(); }
    void show_status_info() override;

    // Both keep the selected record selected as long as it exists.
    void loadplayers();
    void loadevents();
    void click_event(qint64 eid); // shows its entries anew if it is the selected event
    // Shows the selected event's draw. The command "draw.load" leaves a draw alone that is shown already.
    void load_draw();

private:
    void load_events_of_player();
    void load_entries();

    void fill_menus();
    void add_event_item(const QString &text, CommandId command, std::function<void(qint64 eid)> run);

    CommandMenu *tournament_menu_, *players_menu_, *events_menu_;
    LineList *players_, *events_, *entries_, *events_of_player_;
    QLabel *player_count_, *entry_count_, *status_;
};

void register_overview(Shell &shell); // registers the window
