/*
 * Uploads the local website to the account's web space, clears that space, or lists it again. Each
 * command first checks the account's settings, then connects, does its work over one FtpSession
 * and compares the address shown before with the one now set. The inner steps answer a text for
 * the director, where empty means success, and the first text that isn't empty ends the command.
 * The view hears of the steps as they happen, and the stored list of remote files is renewed from
 * the server around each change.
 */
#include "website/upload.h"

#include "core/file_names.h"
#include "core/numbers.h"
#include "core/text.h"
#include "online/requests.h"
#include "platform/collation.h"
#include "website/remote_website.h"
#include "website/web_space.h"

#include <QFileInfo>
#include <algorithm>

namespace {

constexpr auto no_list = "error FTP_get_filelist";

// Answers what the director is told; empty: the session stands in the account's folder.
QString connect(Program &program, qint64 bytes_to_store, FtpSession &session, TransferView &view)
{
    const WebSpaceAnswer answer = ask_web_space(program, [&](qint64 bytes) { view.service_answers(bytes); });
    // Wipes the count of bytes that the callback above may have left in the status.
    view.show_status("");
    if (!answer.refusal.isEmpty())
        return answer.refusal;
    const WebSpace &space = answer.space;
    // Checked before the session enters the web space, and so before replace_website deletes
    // anything: a site that is too large leaves the published one alone. A size equal to the
    // allowance passes. Commands that upload nothing give 0.
    if (bytes_to_store > space.allowance)
        return "website size =" + size_text(bytes_to_store) +
               ",your allocation =" + size_text(space.allowance) + ",cannot upload";
    return enter_web_space(program, space, session, [&](const QString &text) { view.show_status(text); });
}

bool list(Program &program, FtpSession &session, TransferView &view)
{
    // The view gets the stored list in either case; if the server didn't answer, that is the one
    // from before.
    const bool listed = list_again(program, session);
    view.list_remote(remote_website(program));
    return listed;
}

// A file that the server keeps is no failure: who needs to know lists the folder again.
bool remove_all(QStringList files, FtpSession &session, TransferView &view)
{
    view.list_remote(files);
    while (!files.isEmpty()) {
        view.at_file(SiteCopy::Remote, 0);
        view.show_status("Deleting ..." + files.first());
        if (!session.remove(files.first()))
            return false;
        files.removeFirst();
        view.list_remote(files);
        view.show_status("");
    }
    return true;
}

// Answers what the director is told, which the status keeps; empty: all files are there.
QString store_all(const Program &program, FtpSession &session, TransferView &view)
{
    // The index in this list is also the line that the view selects, so the local list on the
    // screen has to hold the same files in the same order.
    const QStringList files = local_website(program);
    for (qsizetype line = 0; line < files.size(); ++line) {
        const QString &file = files[line];
        view.at_file(SiteCopy::Local, line);
        // Names with a tilde are not uploaded. That is no failure, and the loop goes on with the
        // next file.
        if (file.contains('~')) {
            view.show_status("rejected..." + file);
            continue;
        }
        view.show_status("uploading..." + file);
        // The first failure ends the upload. Files stored before it stay on the server, and the
        // caller lists them. The path is joined without a separator, so website_path has to end in
        // one.
        if (!session.store(program.website_path + file, file)) {
            const QString failure = "An error occurred while uploading. try again. " + file;
            view.show_status(failure);
            return failure;
        }
        view.show_status("");
    }
    return {};
}

QString replace_website(Program &program, FtpSession &session, TransferView &view)
{
    view.turn_to(SiteCopy::Remote);
    // The deletion below works from the stored list, so that must be fresh, or files published
    // from elsewhere would stay. From here on the order matters: the old files go before the new
    // ones are stored, and a failure in between leaves the published site incomplete.
    if (!list(program, session, view))
        return no_list;
    if (!remove_all(remote_website(program), session, view)) {
        list(program, session, view); // what is left
        return "error - FTP_clear_all_remote_files";
    }
    view.turn_to(SiteCopy::Local);
    if (const QString failure = store_all(program, session, view); !failure.isEmpty()) {
        list(program, session, view); // what did arrive
        return failure;
    }
    view.turn_to(SiteCopy::Remote);
    // The stored list has to match what was just uploaded. If this listing fails, the command
    // reports an error although all files were sent.
    return list(program, session, view) ? "" : no_list;
}

QString clear_website(Program &program, FtpSession &session, TransferView &view)
{
    if (!list(program, session, view)) // another computer may have published more
        return no_list;
    // Its answer alone doesn't prove an empty folder, since a file that the server keeps counts as
    // no failure. So the folder is listed again, and success needs both a true answer and an empty
    // list. Files that aren't the website's, such as "index.html", are not in that list and don't
    // count.
    const bool asked = remove_all(remote_website(program), session, view);
    if (!list(program, session, view))
        return no_list;
    return asked && remote_website(program).isEmpty() ? "" : "error - FTP_clear_all_remote_files";
}

QString refresh_list(Program &program, FtpSession &session, TransferView &view)
{
    return list(program, session, view) ? "" : no_list;
}

TransferEnd end_of_upload(const QString &earlier_address, const QString &address)
{
    // Without an earlier address there is nothing to compare, and the upload succeeds with an
    // empty message.
    const QString shown = trim_blanks(earlier_address);
    if (shown.isEmpty())
        return {true, {}};
    return {true, shown == address ? "ok" : "uploaded ok , website link was changed to \r\n" + address};
}

// The commands that leave the local website alone end alike.
TransferEnd run(Program &program, const QString &shown_address, TransferView &view,
                QString (*command)(Program &, FtpSession &, TransferView &))
{
    // A missing setting ends the command before any connection is tried.
    if (const QString missing = missing_account_setting(program.config, program.init_db); !missing.isEmpty())
        return {false, missing};
    FtpSession session;
    QString failure = connect(program, 0, session, view);
    if (failure.isEmpty())
        failure = command(program, session, view);
    if (!failure.isEmpty())
        return {false, failure};
    view.show_status("");
    // Read after the command, while shown_address is what the caller had on display, so a link
    // that changed in between is reported.
    const QString address = program.config.text("app.ftp_website_url");
    return {true, shown_address == address ? "ok" : "website link was changed to \r\n" + address};
}

} // namespace

TransferEnd upload_website(Program &program, const QString &shown_address, TransferView &view)
{
    if (const QString missing = missing_account_setting(program.config, program.init_db); !missing.isEmpty())
        return {false, missing};
    // These local checks come before the connection, so a folder without an index page, or with
    // pages of another tournament, never costs the published files.
    if (!file_exists(program.website_path + "index.htm"))
        return {false, "no index file found"};
    if (!program.has_website())
        return {false, "these pages are of another tournament,make website first"};
    FtpSession session;
    QString failure = connect(program, local_website_size(program), session, view);
    if (failure.isEmpty())
        failure = replace_website(program, session, view);
    if (!failure.isEmpty())
        return {false, failure};
    view.show_status("");
    return end_of_upload(shown_address, program.config.text("app.ftp_website_url"));
}

TransferEnd clear_remote_files(Program &program, const QString &shown_address, TransferView &view)
{
    return run(program, shown_address, view, clear_website);
}

TransferEnd refresh_remote_files(Program &program, const QString &shown_address, TransferView &view)
{
    return run(program, shown_address, view, refresh_list);
}

QStringList local_website(const Program &program)
{
    QStringList files;
    for (const FolderEntry &entry : list_folder_by_date(program.website_path, "*.*"))
        files += QFileInfo(entry.path).fileName();
    // The folder is listed by date, but the names are wanted in the order of compare_text.
    std::sort(files.begin(), files.end(),
              [](const QString &a, const QString &b) { return compare_text(a, b) < 0; });
    return files;
}

qint64 local_website_size(const Program &program)
{
    // Counts every file that the pattern finds, also those with a tilde that store_all passes
    // over, so the sum can be higher than what is sent.
    qint64 size = 0;
    for (const FolderEntry &entry : list_folder_by_date(program.website_path, "*.*"))
        size += entry.size;
    return size;
}
