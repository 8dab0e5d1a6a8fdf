// Peek/Browse: the players, events and entries of an entries file, without loading it
#pragma once

#include "online/browser/browsed_list.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/switch.h"
#include "players/player_rules.h"
#include "shell/dialog.h"

// The window on one stored set of entries. init must run before a list is loaded or a command is
// used, since it sets entries_.
class PeekBrowse : public Dialog {
    Q_OBJECT

public:
    // Both downloads are read from the peek tables, a file from the browse tables. They differ in
    // the labels, and a new download alone offers to withdraw a player.
    enum class Source { LastDownload, NewDownload, File };

    explicit PeekBrowse(QWidget *caller);
    bool init(Source source, const QString &path); // the path of a file, else empty

private:
    QLayout *make_commands_row();
    Switch *make_filter(const char *name, const QString &caption, const QString &tip, bool is_on);
    void add_commands(Source source);
    void add_exports();
    void export_brief_entries();
    void show_lists_on_right_click();
    void show_origin(Source source, const QString &path);

    void load_players();
    void load_all_events();
    void show_events_of_player();
    void show_entries_of_event();

    std::optional<Player> chosen_player() const;
    void player_details();
    void iforgot_password();
    void withdraw();

    // Empty until init; the methods dereference it without asking.
    std::optional<Records> entries_;
    QLabel *tournament_, *data_;
    CommandMenu *menu_;
    Switch *male_, *female_, *by_time_;
    BrowsedList *players_, *events_, *entrants_;
};
