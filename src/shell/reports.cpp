/*
 * Writes report lines to a file in the working folder and shows them in the viewer; error lines
 * are shown only if a question is answered Yes.
 */
#include "shell/reports.h"

#include "core/program.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "shell/notices.h"
#include "shell/text_viewer.h"

void keep_report(const QStringList &lines, const QString &file_name)
{
    const QString path = program().working_path + file_name;
    if (!listbox_to_file(lines, path))
        notify_save_failed(path);
}

void view_report(QWidget *caller, const QStringList &lines, const QString &caption)
{
    // Written first because the viewer is modal: the file is there while the lines are still being
    // read.
    keep_report(lines);
    view_lines(caller, lines, caption, caption);
}

void offer_errors(QWidget *caller, const QStringList &errors, const QString &question, const QString &title,
                  const QString &caption)
{
    if (ask(question, title, Question::YesNo, QMessageBox::Critical) == QMessageBox::Yes)
        view_lines(caller, errors, caption, caption);
}
