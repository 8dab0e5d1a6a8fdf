// Names for files, made of what the director typed, and what folders hold.
#pragma once

#include <QDateTime>
#include <QString>
#include <vector>

// For an event's pages and pictures, and for the links to them.
QString strip_blanks_and_quotes(const QString &event_name);
QString to_safe_filename(const QString &tournament_name); // may be empty: then the caller's own word
QString filter_filename_chars(const QString &text);
QString abbreviate_name(int limit, const QString &file_name);
QString clean_default_name(const QString &name); // what a save dialog may offer

bool file_exists(const QString &path); // a file, not a folder
// Deletes the files directly in it. No name, a missing folder or a file that stays raises FileError.
void empty_folder(const QString &folder);

struct FolderEntry {
    QString path;
    qint64 size = 0;
    QDateTime time;
};
std::vector<FolderEntry> list_folder_by_date(const QString &folder, const QString &extension); // "*.*" all
QString folder_entry_line(const FolderEntry &entry);
