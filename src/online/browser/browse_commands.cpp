#include "online/browser/browse_commands.h"

#include "online/browser/browsed_entries.h"
#include "online/browser/peek_browse.h"
#include "platform/controls/busy_pointer.h"
#include "platform/files.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "shell/file_dialogs.h"
#include "shell/windows.h"

#include <QFile>

namespace {

QString text_of(const std::optional<QString> &read, const QString &path)
{
    if (!read)
        throw FileError("cannot read " + path);
    return *read;
}

bool store(const Records &tables, const QString &text)
{
    const BusyPointer busy;
    const OrFault<QString> stored = store_browsed_entries(tables, text);
    if (!stored)
        show_message("invalid vm5 file,no data loaded\n" + stored.fault());
    return stored.has_value();
}

void browse_chosen_file()
{
    const auto file =
        file_dialogs().open(shell().main_window(), {"browse entries (vm5) file", {"vm5"}, "browsevm5"});
    if (file)
        browse_entries(file->path);
}

} // namespace

void browse_entries(const QString &path)
{
    if (store(opened_entries(program().peek_db), text_of(read_text(path), path)))
        show_dialog<PeekBrowse>(PeekBrowse::Source::File, path);
}

void peek_entries(const QString &path)
{
    const std::optional<QString> read = read_text(path);
    const bool is_kept = program().config.number("store_peek_vm5") != 0;
    if (!is_kept && !QFile::remove(path)) // it holds the players' passwords
        show_message("cannot delete " + path);
    if (store(peeked_entries(program().peek_db), text_of(read, path)))
        show_dialog<PeekBrowse>(PeekBrowse::Source::NewDownload, QString());
}

void show_peeked_entries()
{
    show_dialog<PeekBrowse>(PeekBrowse::Source::LastDownload, QString());
}

void register_browse_commands(Shell &shell)
{
    shell.add_command(CommandId::Vm5Browse, [](qint64) { browse_chosen_file(); });
}
