#include "website/archived_files.h"

#include "archive/vm4_multiple.h"
#include "archive/vm4_single.h"
#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

#include <QFileInfo>

ArchivedFiles::ArchivedFiles(QWidget *parent) : QWidget(parent), files_(new LineList("List3", this))
{
    files_->set_tab_stops({150, 200, 300});
    show_lines_on_right_click(files_, [] {
        return ListTexts{"vm4 archive", "vm4archive.txt", "vm4archive"};
    });
    const auto analyse = [this] {
        show_dialog<Vm4Multiple>();
        load(); // files were imported or deleted there
    };
    auto *rows = new QVBoxLayout(this);
    rows->addWidget(files_, 1);
    rows->addLayout(row_of({make_button("Command39", "open...", this, [this] { open(); }),
                            make_button("Command17", "analyse...", this, analyse)}));
}

void ArchivedFiles::load()
{
    entries_ = list_folder_by_date(program().vm4_archive_path, "vm4");
    files_->set_lines(folder_lines(entries_));
}

void ArchivedFiles::open()
{
    if (files_->current() < 0)
        return show_message("select vm4 file");
    const QString path = entries_[static_cast<size_t>(files_->current())].path;
    if (!file_exists(path))
        return show_message(path + " not found");
    show_dialog<Vm4Single>(path, QFileInfo(path).fileName());
}
