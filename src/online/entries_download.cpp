/*
 * Fetches the entries into a temporary file and moves it into the archive under a name built from
 * account, tournament and time. A reply is checked for being cut off before it is moved, so a
 * broken one does not reach the archive. The name's prefix is all that tells a peeked file from a
 * kept one, and `delete_peeks` relies on it.
 */
#include "online/entries_download.h"

#include "core/dates.h"
#include "core/file_names.h"
#include "interchange/split_entries.h"
#include "platform/clock.h"
#include "platform/text_files.h"

#include <QFile>
#include <QFileInfo>

namespace {

const QString peek_mark = "peek_";

// Two downloads within a second get names of their own.
QString free_path(const QString &path_without_extension)
{
    // If "a.vm5" exists, "a_2.vm5" is tried, then "a_3.vm5", until a name is free.
    QString path = path_without_extension + ".vm5";
    for (int number = 2; QFile::exists(path); ++number)
        path = QString("%1_%2.vm5").arg(path_without_extension).arg(number);
    return path;
}

QString path_in_archive(const Program &program, Download kind)
{
    constexpr int longest_name = 50; // file systems have limits
    const QString custid = program.config.text("app.custid").replace('.', '_');
    const QString tournament = filter_filename_chars(program.entries_file_tname).left(longest_name);
    // The folder is joined without a separator, so `vm5_archive_path` has to end in one. A custid
    // "x.1" appears as "x_1@" before the tournament's name.
    return free_path(program.vm5_archive_path + (kind == Download::ToPeek ? peek_mark : "") + custid + "@" +
                     tournament + "_" + compact_timestamp(now()));
}

} // namespace

DownloadedEntries download_entries(Program &program, Download kind, const Status &status)
{
    const QString reply = program.working_path + "temp.txt";
    const ServiceAnswer answer = fetch_for_default_account(program, "getrawdata", reply, status);
    if (!answer.refusal.isEmpty())
        return {answer.refusal, {}};
    // A reply that cannot be read is treated as an empty text.
    const EntriesText entries = split_entries(read_text(reply).value_or(""));
    if (entries.is_cut_off) { // not every server says how long its reply is
        QFile::remove(reply);
        return {"an error occurred", {}};
    }
    // Must be set before `path_in_archive`, which takes the tournament's part of the file name
    // from it.
    program.entries_file_tname = entries.tournament;
    const QString path = path_in_archive(program, kind);
    if (!QFile::rename(reply, path))
        return {"cannot write " + path, {}};
    return {{}, path};
}

QStringList delete_peeks(const QString &archive)
{
    QStringList left;
    for (const FolderEntry &entry : list_folder_by_date(archive, "vm5")) {
        const QString name = QFileInfo(entry.path).fileName();
        if (name.startsWith(peek_mark) && !QFile::remove(entry.path))
            left += name;
    }
    return left;
}
