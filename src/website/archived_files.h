// The page of the archive of results files, which are opened and analysed from here.
#pragma once

#include "core/file_names.h"
#include "platform/controls/line_list.h"

class ArchivedFiles : public QWidget {
    Q_OBJECT

public:
    explicit ArchivedFiles(QWidget *parent);

    void load();

private:
    void open();

    std::vector<FolderEntry> entries_; // beside the lines, which show shortened names
    LineList *files_;
};
