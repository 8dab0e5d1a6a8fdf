/*
 * Lists the vm4 files of the archive folder, opens the current one in a dialog and starts the
 * analysis of several. The constructor leaves the list empty: it is filled by load(), which also
 * runs whenever results_archive_changed is emitted, so that a newly archived file appears by
 * itself.
 */
#include "website/archived_files.h"

#include "archive/vm4_multiple.h"
#include "archive/vm4_single.h"
#include "core/file_names.h"
#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

#include <QFileInfo>

ArchivedFiles::ArchivedFiles(QWidget *parent) : QWidget(parent), files_(new FolderList("List3", this))
{
    show_lines_on_right_click(files_, [] {
        return ListTexts{"vm4 archive", "vm4archive.txt", "vm4archive"};
    });
    on(&program().changes, &Changes::results_archive_changed, this, [this] { load(); });
    auto *rows = new QVBoxLayout(this);
    rows->addWidget(files_, 1);
    rows->addLayout(
        row_of({make_button("Command39", "open...", this, [this] { open(); }),
                make_button("Command17", "analyse...", this, [] { show_dialog<Vm4Multiple>(); })}));
}

void ArchivedFiles::load()
{
    files_->list_files(program().vm4_archive_path, "vm4");
}

void ArchivedFiles::open()
{
    if (files_->current() < 0)
        return show_message("select vm4 file");
    const QString path = files_->path(files_->current());
    // The list shows the folder as it was at the last load, so the file may have gone since.
    if (!file_exists(path))
        return show_message(path + " not found");
    show_dialog<Vm4Single>(path, QFileInfo(path).fileName());
}
