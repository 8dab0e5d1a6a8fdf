// The downloaded entries files: they are loaded, browsed and renamed, and those that were only peeked at are
// cleared.
#pragma once

#include "platform/controls/command_menu.h"
#include "shell/folder_list.h"

#include <optional>

class EntriesFiles : public QWidget {
    Q_OBJECT

public:
    explicit EntriesFiles(QWidget *parent);

    void refresh();

private:
    std::optional<QString> chosen_path() const; // none: the director has been told to choose
    static bool is_there(const QString &path);  // says so if not
    void load();
    void browse();
    void rename();
    void clear_peeks();

    FolderList *files_;
    CommandMenu *menu_;
};
