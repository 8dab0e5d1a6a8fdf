// The back office's tab for the online entry service
#pragma once

#include "online/default_account.h"
#include "online/entries_download.h"
#include "platform/controls/command_menu.h"
#include "platform/controls/line_list.h"
#include "shell/shell.h"

#include <QLabel>

class EntriesFiles;
class StateLabel;

class OnlineTab : public FeatureWindow {
    Q_OBJECT

public:
    explicit OnlineTab(QWidget *parent);

    void prepare() override;

private:
    void arrange();
    void add_entries_commands();
    void add_events_commands();

    void load_local_events();
    void load_online_events();
    void show_online_state();

    // Runs a request while the label tells how far it is. None: the director knows what went wrong.
    using Request = std::function<ServiceAnswer(const Status &status)>;
    static std::optional<ServiceAnswer> ask(QLabel *status, const Request &request);

    void set_state(const QString &tp);
    void refresh_state();
    void refresh_events();
    void upload_events();
    void clear_online_events();
    void clear_players_and_entries();
    void show_event_entries();

    std::optional<QString> download(Download kind); // the file's path
    void download_and_keep();
    void download_and_load();
    void download_and_peek();

    LineList *local_events_, *online_events_;
    QLabel *local_count_, *online_count_;
    CommandMenu *events_menu_, *entries_menu_;
    QLabel *events_status_, *entries_status_;
    StateLabel *entries_state_, *withdrawals_state_;
    EntriesFiles *files_;
};
