// The window that files players and teams into folders and takes them out again.
#pragma once

#include "core/filtered_list.h"
#include "shell/dialog.h"

#include <QPushButton>

class PlayersFoldersAssign : public Dialog {
    Q_OBJECT

public:
    explicit PlayersFoldersAssign(QWidget *caller);

private:
    void arrange();
    void load_players(); // those of the filter
    void load_folder(const Line &folder);
    void load_chosen_folder();
    void add_to_folder();
    void remove_from_folder();

    FilteredList *players_;
    QLabel *shown_;
    LineList *folders_;
    QPushButton *remove_;
    Line shown_folder_; // without an id: the list shows the players of the filter
};
