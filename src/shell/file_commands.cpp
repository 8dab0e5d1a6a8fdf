/*
 * Makes, opens and copies tournament files by much the same steps: ask for a path, refuse
 * unsuitable ones, claim the path, let the draw window settle its changes, then restart into the
 * file. A refusal at one of these steps returns early. The claimed lock is handed on to the
 * restart, so the path is claimed before the first write to it.
 */
#include "shell/file_commands.h"

#include "platform/files.h"
#include "platform/message_box.h"
#include "shell/file_dialogs.h"

#include <QFileInfo>

namespace {

const QStringList extension = {"vmd"};

bool may_use(const QString &path)
{
    // Compares folders, not files: whatever lies beside blank.vmd, the template for new
    // tournaments, is refused.
    const bool own = is_same_file(QFileInfo(path).path(), program().init_files_path);
    if (own)
        show_message("cannot use this file");
    return !own;
}

// The open tournament would be overwritten by an empty one, or by itself.
bool may_replace(const QString &path)
{
    if (program().tournament_open() && is_same_file(path, program().current_db_path)) {
        show_message("cannot use this file");
        return false;
    }
    return may_use(path);
}

void new_tournament(Shell &shell)
{
    const auto file = file_dialogs().save_as(shell.main_window(), {"new tournament", extension, {}, {}});
    if (!file || !may_replace(file->path))
        return;
    const Shell::Lock lock = shell.claim(file->path, "Replace");
    if (!lock || !shell.may_leave_draw(Leaving::CloseFile))
        return;
    // Copied only when the lock is held and the draw may be left, since this writes over what was
    // chosen.
    copy_file(program().init_files_path + "blank.vmd", file->path);
    program().forget_website_of(file->path);
    shell.restart_into(file->path, lock);
}

void open_chosen_tournament(Shell &shell)
{
    const auto file = file_dialogs().open(shell.main_window(), {"open tournament", extension, {}});
    if (!file || !may_use(file->path))
        return;
    Program::check_tournament_file(file->path);
    const Shell::Lock lock = shell.claim(file->path);
    if (!lock)
        return;
    Program &open = program();
    // Only for the path that is open already; another file is simply restarted into below.
    if (file->path == open.current_db_path && open.db.has_lost_file() && !open.db.is_last_copy())
        open.db.open(file->path, "players"); // its stick was plugged in again: a changed draw can be saved
    if (shell.may_leave_draw(Leaving::CloseFile))
        shell.restart_into(file->path, lock);
}

void save_tournament_as(Shell &shell)
{
    const QString name = QFileInfo(program().current_db_path).fileName();
    const auto file =
        file_dialogs().save_as(shell.main_window(), {"save tournament as", extension, name, {}});
    const bool lost = program().db.has_lost_file(); // what lies in its place may then be replaced
    // With its file lost, the open tournament's own path is a valid target, so only the folder
    // check applies.
    if (!file || !(lost ? may_use(file->path) : may_replace(file->path)))
        return;
    const Shell::Lock lock = shell.claim(file->path, "Replace");
    if (!lock)
        return;
    if (lost) // a changed draw can't be saved before there is a file again
        shell.go_on_in_copy(file->path, lock);
    if (!shell.may_leave_draw(Leaving::CloseFile))
        return;
    // After the question about the draw, so that changes saved there are in the copy too.
    program().db.copy_to(file->path);
    program().share_website_with(file->path);
    shell.restart_into(file->path, lock);
}

} // namespace

void register_file_commands(Shell &shell)
{
    // The lambdas keep a reference to the shell, which must outlive its commands.
    shell.add_command(CommandId::New, [&](qint64) { new_tournament(shell); });
    shell.add_command(CommandId::Open, [&](qint64) { open_chosen_tournament(shell); });
    shell.add_command(CommandId::SaveAs, [&](qint64) { save_tournament_as(shell); });
    shell.add_command(CommandId::Close, [&](qint64) { shell.close_tournament(); });
    // Closes once this command is over: closing waits for running ones.
    shell.add_command(CommandId::Exit, [&](qint64) {
        QMetaObject::invokeMethod(shell.main_window(), &QWidget::close, Qt::QueuedConnection);
    });
}
