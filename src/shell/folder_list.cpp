/*
 * Keeps the path of each listed file at the index of its line, so a line number leads to its file.
 */
#include "shell/folder_list.h"

#include "core/file_names.h"

FolderList::FolderList(const char *name, QWidget *parent, Selection selection)
    : LineList(name, parent, selection)
{
    set_tab_stops({150, 200, 300});
}

void FolderList::list_files(const QString &folder, const QString &extension)
{
    // Refilled together with the lines, or path would answer for the previous folder.
    paths_.clear();
    std::vector<Line> lines;
    for (const FolderEntry &entry : list_folder_by_date(folder, extension)) {
        paths_.push_back(entry.path);
        lines.push_back({folder_entry_line(entry)});
    }
    set_lines(std::move(lines));
}
