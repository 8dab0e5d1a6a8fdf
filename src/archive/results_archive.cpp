/*
 * Copies results files into the archive folder and deletes them there, one at a time; a file that
 * fails is reported and the next one is tried. File names are put directly behind the folder's
 * path, which must therefore end with a separator.
 */
#include "archive/results_archive.h"

#include "archive/results_file.h"
#include "core/file_names.h"
#include "platform/files.h"

#include <QFile>
#include <QFileInfo>

namespace {

QString import_file(const QString &path, const QString &archive)
{
    const QString name = QFileInfo(path).fileName();
    if (file_exists(archive + name))
        return "file already exists in vm4 archive: " + name;
    const OrFault<ResultsFile> file = read_vm4_file(path);
    if (!file)
        return "vm4 file invalid: " + name + "," + file.fault();
    // A file without any record reads without a fault and is stopped here, as is one with events
    // alone.
    if (file->matches.empty())
        return "no results in: " + name;
    try {
        copy_file(path, archive + name);
    } catch (const FileError &) {
        return "cannot copy: " + name;
    }
    return "imported: " + name;
}

} // namespace

QStringList import_results_files(const QStringList &paths, const QString &archive)
{
    QStringList log;
    for (const QString &path : paths)
        log += import_file(path, archive);
    return log;
}

QStringList delete_results_files(const QStringList &names, const QString &archive)
{
    QStringList left;
    // A file that was already gone counts as deleted.
    for (const QString &name : names)
        if (!QFile::remove(archive + name) && QFileInfo::exists(archive + name))
            left += name;
    return left;
}
