// The page of the archive of results files, which are opened and analysed from here.
#pragma once

#include "shell/folder_list.h"

class ArchivedFiles : public QWidget {
    Q_OBJECT

public:
    explicit ArchivedFiles(QWidget *parent);

    void load();

private:
    void open();

    FolderList *files_;
};
