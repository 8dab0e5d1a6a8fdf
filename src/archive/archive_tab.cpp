/*
 * Shows the vm4 files of the archive folder and runs the commands of its menu on them. Importing
 * and deleting change the folder, list it again and then emit results_archive_changed. Compiling
 * and clearing change the build in peek_db instead, and tell of it by the signals compiled and
 * cleared. The commands pass file names on, to which the folder is added where a path is needed.
 */
#include "archive/archive_tab.h"

#include "archive/current_build.h"
#include "archive/results_archive.h"
#include "archive/results_file.h"
#include "archive/vm4_single.h"
#include "core/losses.h"
#include "core/program.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/running_count.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "shell/file_dialogs.h"
#include "shell/reports.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

#include <QBoxLayout>
#include <QFileInfo>

// The controls exist before the body runs, so that the menu and the layout can use them; load()
// fills the list and the count last.
ArchiveTab::ArchiveTab(QWidget *parent)
    : QWidget(parent),
      files_(new FolderList("List4", this, LineList::Selection::Multiple)),
      menu_(new CommandMenu("Combo6", "select...", this)),
      count_(make_label("Label14", {}, this)),
      progress_(make_label("Label1", {}, this))
{
    show_lines_on_right_click(files_, [] {
        return ListTexts{"vm4 archive", "vm4-archive.txt", "vm4 archive"};
    });
    fill_menu();
    arrange();
    load();
}

void ArchiveTab::arrange()
{
    auto *folder = make_label("Label13", program().vm4_archive_path, this);
    // Lets a long path break into lines instead of widening the tab.
    folder->setWordWrap(true);
    auto *heading = new QHBoxLayout;
    heading->addWidget(folder, 1);
    heading->addWidget(count_);
    auto *commands = new QHBoxLayout;
    commands->addWidget(menu_);
    // The progress text takes the spare width, which keeps the selection control at the right
    // edge.
    commands->addWidget(progress_, 1);
    commands->addWidget(new SelectAll(files_, this));
    auto *content = new QVBoxLayout(this);
    content->addLayout(heading);
    content->addWidget(files_, 1);
    content->addLayout(commands);
}

void ArchiveTab::fill_menu()
{
    menu_->add_command("compile", [this] { compile(); });
    menu_->add_command("delete", [this] { delete_selected(); });
    menu_->add_command("clear", [this] {
        clear_build(program().peek_db);
        emit cleared();
        show_done();
    });
    menu_->add_command("import vm4 files...", [this] { import_files(); });
    menu_->add_command("open vm4 single...", [this] { open_current(); });
    menu_->add_command("file details", [this] {
        // A line has to be current here, because show_details() asks for its name without looking.
        // This command also tells the menu what to do next: Stay if nothing was shown, Rest
        // otherwise.
        if (files_->current() < 0) {
            show_message("select file");
            return CommandMenu::After::Stay;
        }
        show_details();
        return CommandMenu::After::Rest;
    });
}

// Reads the folder afresh, so it has to follow whatever adds or removes files there. The count is
// taken from the list and so agrees with the lines shown.
void ArchiveTab::load()
{
    files_->list_files(program().vm4_archive_path, "vm4");
    count_->setNum(files_->count());
}

// Drops the folder from the path. Callers put vm4_archive_path directly before the name, so that
// path has to end with a separator.
QString ArchiveTab::name_of(int line) const
{
    return QFileInfo(files_->path(line)).fileName();
}

QString ArchiveTab::current_name() const
{
    return name_of(files_->current());
}

// Keeps the order in which the list gives its selected lines; compile_build() takes the files in
// this order and numbers them by it.
QStringList ArchiveTab::selected_names() const
{
    QStringList names;
    for (const int line : files_->selected())
        names += name_of(line);
    return names;
}

void ArchiveTab::compile()
{
    const QStringList files = selected_names();
    if (files.isEmpty())
        return show_message("select vm4 file(s) to compile");
    // Declared outside the try block, because the report is made after the block has ended.
    Compilation result;
    try {
        // Pointer and progress text live only in this block. They are gone before a message opens,
        // also when a DatabaseError leaves it early.
        const BusyPointer busy;
        const RunningCount progress(progress_);
        result = compile_build(program().peek_db, program().vm4_archive_path, files, [&](int file) {
            // File 0 comes last, when the files are done and the players are indexed. Before that,
            // the third of 12 files shows "compiling...3/12".
            if (file == 0)
                progress.show_at_once("building player index...");
            else
                progress.show(QString("compiling...%1/%2").arg(file).arg(files.size()));
        });
    } catch (const DatabaseError &) { // the earlier build stays
        return show_message("vm4 compile error:");
    }
    // The log is handed on before the signal and the question, so it does not depend on the
    // director's answer.
    keep_report(result.log);
    emit compiled();
    report(result);
}

// Each file adds to either compiled or errors, so no errors means that the whole selection went
// in. With 5 compiled and 2 failed the question names both numbers; with none compiled it has a
// wording of its own.
void ArchiveTab::report(const Compilation &result)
{
    if (result.errors == 0)
        return show_done(QString("%1 files compiled").arg(result.compiled));
    const QString question =
        result.compiled > 0
            ? QString("%1 files compiled,%2 errors,view the errors?").arg(result.compiled).arg(result.errors)
            : QString("no files compiled,%1 errors detected,all teams,view the errors?").arg(result.errors);
    offer_errors(this, result.log, question, "compile errors", "vm4 file compile results");
}

void ArchiveTab::delete_selected()
{
    const QStringList names = selected_names();
    if (names.isEmpty())
        return show_message("select vm4 file(s) to delete");
    if (!confirm("This will delete " + Losses().add(names.size(), "vm4 file").text() + "?"))
        return;
    // Holds the names that could not be deleted. The list is loaded and the change announced even
    // if some are left, since others may be gone.
    const QStringList left = delete_results_files(names, program().vm4_archive_path);
    load();
    emit program().changes.results_archive_changed();
    // The first name gets its "cannot delete" from the literal and the later ones from the
    // separator, so each stands on a line of its own.
    left.isEmpty() ? show_done() : show_message("cannot delete " + left.join("\ncannot delete "));
}

void ArchiveTab::import_files()
{
    QStringList paths;
    for (const FileAnswer &file :
         file_dialogs().import_files(this, {"import vm4 files", {"vm4"}, "import vm4 files"}))
        paths += file.path;
    // No paths means that nothing was chosen: the list stays as it is and no change is announced.
    if (paths.isEmpty())
        return;
    const QStringList log = import_results_files(paths, program().vm4_archive_path);
    // Comes before the report, so that the list already shows the new files while it is read.
    load();
    emit program().changes.results_archive_changed();
    view_report(this, log, "vm4 file import results");
}

void ArchiveTab::open_current()
{
    // The selection only decides whether to go on; the file that opens is that of the current
    // line.
    if (files_->selected().empty())
        return show_message("select vm4 file");
    show_dialog<Vm4Single>(program().vm4_archive_path + current_name(), current_name());
}

void ArchiveTab::show_details()
{
    // Reads the file again from the folder, so one that has gone or cannot be read since it was
    // listed ends in the message with its fault.
    const auto file = read_vm4_file(program().vm4_archive_path + current_name());
    if (!file)
        return show_message("error openfing " + current_name() + "\n" + file.fault());
    view_lines(this, file->header.lines(), "vm4 file", "vm4_file.txt");
}
