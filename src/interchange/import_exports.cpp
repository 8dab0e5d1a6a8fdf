/*
 * Shows a list of numbered operations and runs the one that is clicked or activated. Each line
 * stands for an element of the vector from operations(), which pairs its text with a function;
 * most of these make lines from the database and hand them to save_lines. The vm5 and brief
 * exports use save_file instead, since they have something to decide or tell after writing.
 * Importing results goes the other way: the file is read, compared with the present results,
 * perhaps cut down on the director's answer, and only then passed to import_file.
 */
#include "interchange/import_exports.h"

#include "core/losses.h"
#include "core/program.h"
#include "interchange/entries_file.h"
#include "interchange/entries_texts.h"
#include "interchange/events_file.h"
#include "interchange/import_file.h"
#include "interchange/player_files.h"
#include "interchange/results_template.h"
#include "interchange/schedule_table.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/line_list.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "shell/draw_behind.h"
#include "shell/notices.h"
#include "shell/windows.h"

#include <QVBoxLayout>

namespace {

// Expects at least one of the counts to be above zero, which the caller has made sure of. With 2
// changed and 1 cleared, the changed results are followed by " and clears 1"; with none changed,
// only the cleared ones are named.
QString text_of_overwriting(const OverwritingLines &lines)
{
    const auto results = [](int count) { return Losses().add(count, "result").text(); };
    if (lines.changed == 0)
        return "clears " + results(lines.cleared);
    return "changes " + results(lines.changed) +
           (lines.cleared > 0 ? QString(" and clears %1").arg(lines.cleared) : "");
}

// The director may have entered results since the file was written.
ImportFile without_unwanted_changes(ImportFile file)
{
    const OverwritingLines overwriting =
        find_overwriting_lines(program().db, file.lines, program().config.words());
    if (overwriting.changed + overwriting.cleared == 0)
        return file;
    const QString question = "This file " + text_of_overwriting(overwriting) +
                             ",continue?\n\n\"No\" keeps them and imports the other lines.";
    // Only a plain Yes lets the file overwrite results. Otherwise just the lines that overwrite
    // nothing stay; the path stays too, so the log still names the file.
    if (ask(question, "import results", Start::No) != QMessageBox::Yes)
        file.lines = overwriting.others;
    return file;
}

// Handed to import_file as its announce step, so it runs only when at least one result was
// imported.
void show_imported_results()
{
    program().draw_refresh_pending = true;
    renew_draw_behind();
}

} // namespace

ImportExports::ImportExports(QWidget *caller) : Dialog("import_exports", "imports/exports", caller)
{
    // A row of the list serves as index into this vector, so the lines must be added in its order.
    // The click handler keeps a copy, as it runs after this local one is gone.
    const std::vector<Operation> all = operations();
    auto *list = new LineList("Combo1", this);
    std::vector<Line> lines;
    for (const Operation &operation : all)
        lines.push_back({operation.text});
    list->set_lines(lines);
    // Room for one line more than there are: with 13 operations and a font height of 16 this is 14
    // * 17 = 238 pixels.
    list->setMinimumSize(420, (static_cast<int>(lines.size()) + 1) * (list->fontMetrics().height() + 1));

    for (size_t line = 0; line < all.size(); ++line)
        if (!all[line].is_enabled)
            list->disable_line(static_cast<int>(line));

    // The arrow keys only pass over the operations; Enter runs one.
    const auto run = [all](const QModelIndex &line) { all[static_cast<size_t>(line.row())].run(); };
    on(list, &LineList::clicked, this, run);
    on(list, &LineList::activated, this, run);

    auto *content = new QVBoxLayout;
    content->addWidget(list);
    lay_out(content, {make_button("Command1", "close", this, [this] { close(); })});
}

std::vector<ImportExports::Operation> ImportExports::operations()
{
    const auto saving = [this](const SaveRequest &request, const std::function<QStringList()> &lines) {
        // The inner function copies request and lines, because the arguments are temporaries that
        // end with the statement in which operations() builds its list.
        return [=, this] { save_lines(this, request, lines); };
    };
    // A reference to the program's own database, so the functions below can use it after this
    // method has returned.
    Database &db = program().db;
    return {
        {"1)export entries (brief)", [this] { save_brief_entries(); }},
        {"2)export entries (expanded)", saving({"export entry data", {"txt"}, "entries_expanded", {}},
                                               [&db] { return expanded_entries(db); })},
        {"3)export formatted entries(use resolved doubles)",
         saving({"formatted entries", {"txt"}, "formatted_entries_with_resolved_doubles.txt", {}},
                [&db] { return formatted_entries(db, DoublesForm::Resolved); })},
        {"4)export formatted entries(use raw doubles)",
         saving({"formatted entries", {"txt"}, "export_formatted_entries_with_raw_doubles).txt", {}},
                [&db] { return formatted_entries(db, DoublesForm::Requests); })},
        {"5)export events vm3",
         saving({"export events vm3", {"vm3"}, "events.vm3", {}}, [&db] { return events_file(db); })},
        {"6)export players vm1 format", saving({"export players vm1 format", {"vm1"}, "players.vm1", {}},
                                               [&db] { return player_file(db, whole_players); })},
        {"7)export players vm2 format", saving({"export players vm2 format", {"vm2"}, "players.vm2", {}},
                                               [&db] { return player_file(db, player_names); })},
        {"8)export vm5 entries file(use resolved doubles)",
         [this] {
             save_entries_file("export vm5 file(use resolved doubles)", "vm5_with_resolved_doubles.vm5",
                               DoublesForm::Resolved);
         }},
        {"9)export vm5 entries file(use raw doubles)",
         [this] {
             save_entries_file("export vm5 file(use raw doubles)", "vm5_with_raw_doubles.vm5",
                               DoublesForm::Requests);
         }},
        {"10)make vm4 file (results file for analysis)", [] { shell().run_command(CommandId::Vm4Save); },
         shell().has_command(CommandId::Vm4Save)},
        {"11)dump schedule", saving({"dump schedule", {"txt"}, "dump_schedule.txt", {}},
                                    [&db] { return schedule_table(db, program().config.words()); })},
        {"12)export vm6 (results file for reimport)",
         saving({"export results template", {"vm6"}, "results template", {}},
                [&db] { return results_template(db, program().config.on("vm6_export_include_prompts")); })},
        {"13)import vm6 file", [this] { import_results(); }},
    };
}

// Without events there is nothing to tell, and the empty file isn't worth a word.
void ImportExports::save_brief_entries()
{
    QStringList lines;
    const auto path =
        save_file(this, {"export entry data", {"txt"}, "entries_brief", {}}, [&](const QString &chosen) {
            const BusyPointer busy;
            lines = brief_entries(program().db);
            return listbox_to_file(lines, chosen);
        });
    if (path && !lines.isEmpty())
        notify_file_saved(this, *path);
}

void ImportExports::save_entries_file(const QString &title, const QString &name, DoublesForm doubles)
{
    QStringList remarks;
    const auto path = save_file(this, {title, {"vm5"}, name, {}}, [&](const QString &chosen) {
        // Lives only in this callback, so the busy pointer is over before the remarks are shown.
        const BusyPointer busy;
        const EntriesFile file = entries_file(program().db, program().tournament_name, doubles);
        remarks = file.remarks();
        return write_entries_file(file, chosen);
    });
    if (!path)
        return;
    if (!remarks.isEmpty())
        show_message(remarks.join('\n'));
    notify_file_saved(this, *path);
}

void ImportExports::import_results()
{
    const auto answer = file_dialogs().open(this, {"import vm6 file", {"vm6"}, "import results vm6 file"});
    // The draw is asked about only once a file is chosen; a cancelled dialog leaves it alone.
    if (!answer || !shell().may_leave_draw(Leaving::OtherWindow))
        return;
    const auto read = open_import_file(answer->path);
    if (!read)
        return;
    // Works on a copy, so the lines first read can be compared with what is left. An empty file
    // passes the test below and gets import_file's "no records to import?".
    const ImportFile file = without_unwanted_changes(*read);
    if (file.lines.isEmpty() && !read->lines.isEmpty())
        return; // the director has kept all results
    import_file(this, file,
                {[](const ImportFile &chosen) {
                     // The :: is needed: inside the class the plain name means this method, which
                     // hides the function that stores the results.
                     return ::import_results(program().db, chosen, program().config.words());
                 },
                 show_imported_results,
                 {"import results", "import result", {}},
                 {"import results errors", "import results errors", {}}});
}
