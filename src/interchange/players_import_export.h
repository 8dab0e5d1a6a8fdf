// The window that brings players and teams from and to files.
#pragma once

#include "core/filtered_list.h"
#include "interchange/player_extracts.h"
#include "interchange/player_files.h"
#include "shell/dialog.h"
#include "shell/file_dialogs.h"

// Both exports go by the selection in players_, imports by the folder in folder_.
class PlayersImportExport : public Dialog {
    Q_OBJECT

public:
    explicit PlayersImportExport(QWidget *caller);

private:
    void fill_menu();
    void import_players(const PlayerFormat &format);
    void export_players(const PlayerFormat &format);
    void export_list(const PlayerExtract &list);
    // Answers the path of the saved file; none where no player is selected or save_file answers
    // none. The selected pids are handed to `lines`.
    std::optional<QString> save_selected(const SaveRequest &request,
                                         const std::function<QStringList(const ChosenPlayers &)> &lines);

    FilteredList *players_;
    CommandMenu *menu_;
    QComboBox *folder_; // of imported players
};
