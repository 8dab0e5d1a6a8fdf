/*
 * Carries a save from the question for a name to the word about its outcome. save_file() asks,
 * calls the writer and reports a failure; save_lines() does this for lines of text and also
 * reports success. How success is reported depends on the setting "on_file_save".
 */
#include "shell/notices.h"

#include "core/numbers.h"
#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "shell/show_file_path.h"
#include "shell/text_viewer.h"

#include <QFileInfo>

namespace {

void offer_to_view(QWidget *caller, const QString &path)
{
    const QFileInfo file(path);
    if (ask("file size=" + size_text(file.size()) + ",view?", "File saved") == QMessageBox::Yes)
        view_file(caller, path, file.fileName(), file.fileName());
}

} // namespace

// The result is empty both when the user cancels and when writing fails. A caller needs no message
// of its own for either: the failure has been reported here by then.
std::optional<QString> save_file(QWidget *caller, const SaveRequest &request,
                                 const std::function<bool(const QString &path)> &write)
{
    const auto answer = file_dialogs().save_as(caller, request);
    if (!answer)
        return {};
    if (!write(answer->path)) {
        notify_save_failed(answer->path);
        return {};
    }
    return answer->path;
}

void save_lines(QWidget *caller, const SaveRequest &request, const std::function<QStringList()> &lines)
{
    // The lines are made after a name was chosen, so cancelling costs no work. The busy pointer
    // ends with this function, before any message appears.
    const auto path = save_file(caller, request, [&](const QString &chosen) {
        const BusyPointer busy;
        return listbox_to_file(lines(), chosen);
    });
    if (path)
        notify_file_saved(caller, *path);
}

void notify_file_saved(QWidget *caller, const QString &path)
{
    // The numbers are the positions in the "on file save" choice of the options page, from 0 for
    // "beep" to 3 for "show path". Position 2, "prompt to view", and any unknown number go to the
    // default.
    switch (program().config.number("on_file_save")) {
    case 0:
        return beep();
    case 1:
        return show_done();
    case 3:
        return show_file_path(caller, path);
    default:
        return offer_to_view(caller, path);
    }
}

void notify_save_failed(const QString &path)
{
    show_message("cannot write " + path);
}
