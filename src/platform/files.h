// Files that appear whole or not at all.
#pragma once

#include <QByteArray>
#include <QString>
#include <stdexcept>

class FileError : public std::runtime_error {
public:
    explicit FileError(const QString &text) : std::runtime_error(text.toStdString()) {}
    QString text() const { return QString::fromUtf8(what()); }
};

// Whether both paths lead to one existing file or folder.
bool is_same_file(const QString &one, const QString &other);

// The disk on which the file lies, as the system numbers it; 0: unknown.
quint64 disk_of(const QString &path);

// A path in the same folder that no file has yet.
QString unused_path_beside(const QString &path);

// Removes what killed processes left under such names, each with its journal.
void remove_unfinished_beside(const QString &path);

// Waits until the file, or which files the folder has, is on the disk.
bool flush_to_disk(const QString &path);

// Puts the finished file on the disk and in place of the target, together with a replaced database's
// left-over journals, which would damage the new one. Raises FileError; the target is then as it was.
void put_in_place(const QString &finished, const QString &target);

enum class Readers { Everybody, OwnerAlone }; // the latter for files that hold passwords

// Writes all bytes beside the target, then puts them in its place. False: an earlier file is as it was.
[[nodiscard]] bool write_file(const QString &path, const QByteArray &bytes,
                              Readers readers = Readers::Everybody);

// Copies a closed file whole: beside the target, then in its place. Raises FileError.
void copy_file(const QString &source, const QString &target);
