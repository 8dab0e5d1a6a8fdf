/*
 * Loads an entries file into the current tournament and starts the shell into it again. The menu
 * command asks for consent and a file, then joins the path that other callers take directly,
 * `loaddatafile`. What the load has to report is held back and shown by a callback handed to the
 * restart. Consent is not asked in `loaddatafile`, so its callers must have it already.
 */
#include "online/entries_commands.h"

#include "interchange/entries_layout.h"
#include "interchange/load_entries.h"
#include "platform/controls/busy_pointer.h"
#include "platform/files.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "shell/clear_tournament.h"
#include "shell/closed_windows.h"
#include "shell/file_dialogs.h"
#include "shell/reports.h"
#include "shell/windows.h"

namespace {

OrFault<LoadedEntries> read_into_tournament(const QString &path)
{
    // Keeps the busy pointer until the function is left, also when the exception below is thrown.
    const BusyPointer busy;
    let_closed_windows_vanish();
    const std::optional<QString> text = read_text(path);
    if (!text)
        throw FileError("cannot read " + path);
    return load_entries(program(), *text);
}

// Up to 20 names are listed in a message box; from 21 on they open as a report with the same
// heading.
void tell_of_namesakes(const QStringList &numbered)
{
    const QString text =
        QString("%1 players or teams had the name of another one and are now called").arg(numbered.size());
    constexpr int most_in_a_box = 20;
    if (numbered.size() <= most_in_a_box)
        show_message(text + ":\n" + numbered.join('\n'));
    else
        view_report(shell().main_window(), numbered, text);
}

void load_chosen_file()
{
    // Consent comes before the file dialog, so a director who declines is not asked for a file.
    if (!ok_to_clear_db(replaced_by_entries))
        return;
    const auto file =
        file_dialogs().open(shell().main_window(), {"load entries (vm5) file", {"vm5"}, "loadvm5"});
    if (file)
        loaddatafile(file->path);
}

} // namespace

void loaddatafile(const QString &path)
{
    const OrFault<LoadedEntries> loaded = read_into_tournament(path);
    if (!loaded)
        return show_message("invalid vm5 file,no data loaded\n" + loaded.fault());
    if (!loaded->renamed.isEmpty())
        program().forget_website_of(program().current_db_path);
    // The callback takes its own copy of the result, so it does not depend on the local `loaded`,
    // which ends with this function.
    shell().restart_into(program().current_db_path, [entries = *loaded] {
        if (!entries.renamed.isEmpty())
            show_message("the tournament is now called " + entries.renamed);
        if (entries.without_player > 0)
            show_message(text_of_left_out(entries.without_player, "player"));
        if (entries.without_event > 0)
            show_message(text_of_left_out(entries.without_event, "event"));
        if (!entries.numbered.isEmpty())
            tell_of_namesakes(entries.numbered);
    });
}

void register_entries_commands(Shell &shell)
{
    shell.add_command(CommandId::Vm5Load, [](qint64) { load_chosen_file(); });
}
