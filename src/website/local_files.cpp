/*
 * Shows the files in the website's folder with their size, and offers the commands that go with
 * them. Making and uploading are only announced, by the same signals from the buttons and the
 * menu; the work is left to whoever listens. The list is filled in two ways: load() reads the
 * whole folder, while during a build clear() comes first and add_file() then adds the files one by
 * one. Copying the results file to the archive is done here and ends with a signal that refreshes
 * the archive's list.
 */
#include "website/local_files.h"

#include "archive/results_file.h"
#include "core/file_names.h"
#include "core/numbers.h"
#include "core/program.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "platform/opener.h"
#include "shell/menu_items.h"
#include "shell/notices.h"
#include "shell/text_viewer.h"
#include "website/list_pages.h"
#include "website/upload.h"

static void view_local_website()
{
    const QString index = program().website_path + "index.htm";
    if (!file_exists(index))
        return show_message("no index file found");
    if (!open_with_shell(index))
        show_message("cannot open " + index);
}

// The same tournament is archived again every day. One of other dates only has its name: last year's.
static bool may_overwrite_archived(const QString &file)
{
    const OrFault<ResultsFile> archived = read_vm4_file(program().vm4_archive_path + file);
    // A file that can't be read gives empty dates; if the tournament has dates, the question then
    // speaks of unknown dates.
    const QString dates = archived ? archived->header.dts : QString();
    const bool is_same = dates == program().tournament_dates;
    const QString other = is_same ? "" : dates.isEmpty() ? " with unknown dates" : " with the dates " + dates;
    // The question starts on Yes for the same tournament, which makes the daily copy quick, and on
    // No for other dates, so that a hasty answer keeps the older file.
    return confirm(file + " already exists in the vm4 file archive" + other + ", do you want to overwrite ?",
                   "Confirm", is_same ? Start::Yes : Start::No);
}

LocalFiles::LocalFiles(QWidget *parent)
    : QWidget(parent),
      menu_(new CommandMenu("Combo13", "select...", this)),
      files_(new LineList("List4", this)),
      size_(make_label("Label11", {}, this))
{
    fill_menu();
    show_lines_on_right_click(files_, [] {
        return ListTexts{"local website files", "localwebsitefiles.txt", "local website files"};
    });
    QPushButton *make = make_main_button("Command2", "make website", this, [this] { emit make_chosen(); });
    make->setToolTip("make website");
    auto *rows = new QVBoxLayout(this);
    rows->addLayout(row_of(
        {menu_, make, make_button("Command4", "upload website", this, [this] { emit upload_chosen(); })}));
    rows->addWidget(files_, 1);
    rows->addWidget(size_);
}

void LocalFiles::fill_menu()
{
    menu_->add_command("make website", [this] { emit make_chosen(); });
    menu_->add_command("upload website", [this] { emit upload_chosen(); });
    menu_->add_command("copy vm4 file to archive", [this] { copy_vm4_to_archive(); });
    add_item(menu_, "tournament", CommandId::Details);
    add_item(menu_, "links", CommandId::Links);
    menu_->add_command("view local website", [] { view_local_website(); });
}

void LocalFiles::load()
{
    files_->set_texts(local_website(program()));
    size_->setText(size_text(local_website_size(program())));
    // The tooltip repeats the label's text, so clear() has to empty both.
    size_->setToolTip(size_->text());
}

void LocalFiles::clear()
{
    files_->clear();
    size_->clear();
    size_->setToolTip({});
}

void LocalFiles::add_file(const QString &file)
{
    files_->add_line({file});
    // The newest file is the last line; selecting it shows how far the build has come.
    files_->select_quietly(files_->count() - 1);
}

void LocalFiles::copy_vm4_to_archive()
{
    // Written anew: the website's own may be older, or of another tournament.
    const QString file = results_file_name(program().db), copy = program().vm4_archive_path + file;
    // The question comes only if the archive has a file of this name, and a No leaves that file
    // untouched.
    if (file_exists(copy) && !may_overwrite_archived(file))
        return;
    if (!write_vm4_file(program().db, copy))
        return notify_save_failed(copy);
    // This comes only after a successful write: ArchivedFiles reads its folder again on it.
    emit program().changes.results_archive_changed();
    show_done();
}
