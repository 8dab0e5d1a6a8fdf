// The files of a folder, from the newest on: a shortened name, size, time, and the whole name.
#pragma once

#include "platform/controls/line_list.h"

class FolderList : public LineList {
public:
    FolderList(const char *name, QWidget *parent, Selection selection = Selection::Single);

    void list_files(const QString &folder, const QString &extension);
    const QString &path(int line) const { return paths_[static_cast<size_t>(line)]; }

private:
    std::vector<QString> paths_;
};
