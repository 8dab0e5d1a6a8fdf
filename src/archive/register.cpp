/*
 * Adds the archive's three commands to the shell; the one that saves writes a results file from
 * the program's database.
 */
#include "archive/register.h"

#include "archive/results_file.h"
#include "archive/vm4_multiple.h"
#include "archive/vm4_single.h"
#include "core/file_names.h"
#include "draw/sheet/draw.h"
#include "platform/controls/busy_pointer.h"
#include "shell/notices.h"
#include "shell/windows.h"

namespace {

void save_results_file(QWidget *caller)
{
    // Asked first because the file is written from the database, not from the open draw window. If
    // the window isn't left, nothing is saved.
    auto *draw = dynamic_cast<Draw *>(shell().window(Feature::Draw));
    if (draw && !draw->leave_draw(Draw::AfterNo::Keep))
        return;
    const QString name = to_safe_filename(program().tournament_name);
    const auto write = [](const QString &path) {
        const BusyPointer busy;
        return write_vm4_file(program().db, path);
    };
    if (const auto path =
            save_file(caller, {"save vm4 file", {"vm4"}, name.isEmpty() ? "vm4file" : name, {}}, write))
        notify_file_saved(caller, *path);
}

} // namespace

void register_archive(Shell &shell)
{
    // Holds the shell by reference, so the shell must outlive the command.
    shell.add_command(CommandId::Vm4Save, [&](qint64) { save_results_file(shell.main_window()); });
    shell.add_command(CommandId::Vm4Single, [](qint64) { show_dialog<Vm4Single>(); });
    shell.add_command(CommandId::Vm4Multiple, [](qint64) { show_dialog<Vm4Multiple>(); });
}
