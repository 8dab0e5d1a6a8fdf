// The window that manages the folders of players and teams.
#pragma once

#include "platform/controls/line_list.h"
#include "platform/controls/text_boxes.h"
#include "shell/dialog.h"

#include <QPushButton>

class PlayersFolders : public Dialog {
    Q_OBJECT

public:
    explicit PlayersFolders(QWidget *caller);
    void load_folders();

private:
    void arrange();
    void choose_folder(int line);
    void select_all(bool all);
    void save();
    void delete_selected();

    LineList *list_;
    TextBox *name_;
    QPushButton *save_, *delete_;
    bool folder_chosen_ = false; // the list's current line is the director's choice
};
