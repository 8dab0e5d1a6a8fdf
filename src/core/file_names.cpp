/*
 * Makes file names out of typed text and lists or empties folders. The name functions either
 * replace unwanted characters or drop them, and different names may come out the same. A folder's
 * listing is sorted first and then turned into lines one entry at a time.
 */
#include "core/file_names.h"

#include "core/checks.h"
#include "core/dates.h"
#include "core/numbers.h"
#include "platform/files.h"

#include <QDir>
#include <QFileInfo>

QString clean_default_name(const QString &name)
{
    static const QString not_in_file_names = "/\\:*?\"<>|";
    QString clean = name;
    // Each character is replaced by one other, so the length stays: "a/b:c" gives "a_b_c".
    for (QChar &c : clean)
        if (not_in_file_names.contains(c) || c.category() == QChar::Other_Control)
            c = '_';
    return clean;
}

QString strip_blanks_and_quotes(const QString &event_name)
{
    // "Men's Open" gives "MensOpen", while a slash has already become "_" and stays.
    return clean_default_name(event_name).remove(' ').remove('\'').remove('~'); // none with "~" is uploaded
}

QString to_safe_filename(const QString &tournament_name)
{
    // Letters and blanks are changed before the test, which therefore sees the new characters.
    QString name = tournament_name.toLower().replace(' ', '_');
    return name.removeIf([](QChar c) { return !is_allowed(CharClass::SafeName, c); });
}

QString filter_filename_chars(const QString &text)
{
    return QString(text).removeIf(
        [](QChar c) { return !is_allowed(CharClass::FileName, c) || c.category() == QChar::Other_Control; });
}

QString abbreviate_name(int limit, const QString &file_name)
{
    // The last four characters are taken for the dot and extension. With limit 8 "tournament.txt"
    // has 10 characters before them and becomes "tourname~.txt"; the result may thus be five
    // longer than the limit.
    constexpr int extension = 4;
    if (file_name.size() - extension <= limit)
        return file_name;
    return file_name.left(limit) + "~" + file_name.right(extension);
}

bool file_exists(const QString &path)
{
    return QFileInfo(path).isFile();
}

void empty_folder(const QString &folder)
{
    // An empty path would mean the current folder, whatever that is.
    if (folder.isEmpty() || !QFileInfo(folder).isDir())
        throw FileError("cannot find folder " + folder);
    QDir dir(folder);
    // Hidden and system files are left out of a listing unless asked for, and would stay behind.
    // The first file that can't be deleted ends the loop; those before it are gone by then.
    // Subfolders are left alone.
    for (const QString &name : dir.entryList(QDir::Files | QDir::Hidden | QDir::System))
        if (!dir.remove(name))
            throw FileError("cannot delete " + dir.filePath(name));
}

std::vector<FolderEntry> list_folder_by_date(const QString &folder, const QString &extension)
{
    std::vector<FolderEntry> entries;
    // QDir takes an empty path for the current folder.
    if (folder.isEmpty())
        return entries;
    // A suffix has no dot, so the caller passes "txt", not ".txt".
    for (const QFileInfo &file : QDir(folder).entryInfoList(QDir::Files, QDir::Name))
        if (extension == "*.*" || file.suffix().compare(extension, Qt::CaseInsensitive) == 0)
            entries.push_back({file.filePath(), file.size(), file.lastModified()});
    // Newest first. The stable sort keeps files of the same time in the order of their names.
    std::stable_sort(entries.begin(), entries.end(),
                     [](const FolderEntry &a, const FolderEntry &b) { return a.time > b.time; });
    return entries;
}

QString folder_entry_line(const FolderEntry &entry)
{
    const QString name = QFileInfo(entry.path).fileName();
    // The name comes twice, shortened in front and whole at the end, so the line still tells which
    // file it is.
    return QStringList{abbreviate_name(30, name), size_text(entry.size), folder_timestamp(entry.time), name}
        .join('\t');
}
