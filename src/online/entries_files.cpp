/*
 * Shows the entries files of the archive in a list with a menu of commands for them. Each command
 * on a single file first gets its path from `chosen_path` and checks with `is_there` that the file
 * still exists, since the list is read only in `refresh` and can be out of date. Loading and
 * browsing are then passed to functions outside this widget, while renaming and clearing peeks
 * read the list again.
 */
#include "online/entries_files.h"

#include "core/file_names.h"
#include "core/program.h"
#include "interchange/load_entries.h"
#include "online/browser/browse_commands.h"
#include "online/entries_commands.h"
#include "online/entries_download.h"
#include "online/rename_file.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/clear_tournament.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>
#include <QFileInfo>

EntriesFiles::EntriesFiles(QWidget *parent)
    : QWidget(parent),
      files_(new FolderList("lstfile4", this)),
      menu_(new CommandMenu("Combo3", "select...", this))
{
    show_lines_on_right_click(files_, [] {
        return ListTexts{"vm5 entry files", "vm5files.txt", "vm5 entry files"};
    });
    on(files_, &LineList::double_clicked_anywhere, this, [this] { load(); });

    menu_->add_command("load", [this] { load(); });
    menu_->add_command("browse", [this] { browse(); });
    menu_->add_command("rename", [this] { rename(); });
    menu_->add_command("clear peeks", [this] { clear_peeks(); });
    menu_->add_command("search", [this] { search(this, *files_); });

    auto *rows = new QVBoxLayout(this);
    rows->setContentsMargins({});
    rows->addWidget(make_label("Label4", "vm5 entry files", this));
    rows->addWidget(files_, 1);
    rows->addWidget(menu_, 0, Qt::AlignLeft);
}

void EntriesFiles::refresh()
{
    // The constructor does not call this, so the list needs a first `refresh` from the owner
    // before it shows files.
    files_->list_files(program().vm5_archive_path, "vm5");
}

std::optional<QString> EntriesFiles::chosen_path() const
{
    // A negative index means that no line is chosen.
    if (files_->current() >= 0)
        return files_->path(files_->current());
    show_message("select file");
    return {};
}

bool EntriesFiles::is_there(const QString &path)
{
    const bool found = file_exists(path);
    if (!found)
        show_message(path + " not found");
    return found;
}

void EntriesFiles::load()
{
    const auto path = chosen_path();
    // Runs from left to right and stops at the first no: without a choice nobody is asked for
    // consent, and without consent the file is not looked for.
    if (path && ok_to_clear_db(replaced_by_entries) && is_there(*path))
        loaddatafile(*path);
}

void EntriesFiles::browse()
{
    const auto path = chosen_path();
    if (path && is_there(*path))
        browse_entries(*path);
}

void EntriesFiles::rename()
{
    const auto path = chosen_path();
    if (!path || !is_there(*path))
        return;
    constexpr int extension = 4; // ".vm5"
    const QString name = QFileInfo(*path).fileName();
    // Splits off the last four characters: "a.vm5" is passed as "a" and ".vm5". This holds because
    // the list was filled with vm5 files only. The list is read again through the callback.
    rename_entries_file(this, program().vm5_archive_path, name.chopped(extension), name.last(extension),
                        [this] { refresh(); });
}

void EntriesFiles::clear_peeks()
{
    const QStringList left = delete_peeks(program().vm5_archive_path);
    // Comes before the message and whatever the outcome, as some peeks may be gone even if others
    // could not be deleted.
    refresh();
    // The separator repeats the wording, so two names give two full lines, "cannot delete a" and
    // "cannot delete b".
    left.isEmpty() ? show_done() : show_message("cannot delete " + left.join("\ncannot delete "));
}
