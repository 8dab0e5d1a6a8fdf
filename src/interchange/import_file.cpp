/*
 * Runs an import and tells the director how it went. The command's apply does the storing; if it
 * took at least one record, announce is called, and then the log is kept as a report and the
 * counts go into a closing message. Where there were errors, that message asks whether to view the
 * log.
 */
#include "interchange/import_file.h"

#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"
#include "shell/reports.h"

namespace {

void offer_log(QWidget *caller, const ImportResult &result, const QString &question, const ListTexts &texts)
{
    if (ask(question, "import errors", Question::YesNo, QMessageBox::Critical) == QMessageBox::Yes)
        view_lines(caller, result.log, texts.caption, texts.save_name);
}

// Four outcomes: nothing at all, no errors, only errors, and both. With 3 imported and 2 refused
// the question reads "3 records imported,2 errors,view the errors?", with any remark before the
// first comma.
void report(QWidget *caller, const ImportResult &result, const ImportCommand &command)
{
    const QString imported = QString("%1 records imported").arg(result.imported) + result.remark;
    if (result.errors == 0 && result.imported == 0)
        return show_message("no records to import?");
    if (result.errors == 0)
        return result.remark.isEmpty() ? show_done(imported) : show_message(imported);
    if (result.imported == 0)
        return offer_log(
            caller, result,
            QString("no records imported,%1 errors detected,all lines,view the errors?").arg(result.errors),
            command.log_of_nothing);
    offer_log(caller, result, imported + QString(",%1 errors,view the errors?").arg(result.errors),
              command.log);
}

} // namespace

std::optional<ImportFile> open_import_file(const QString &path)
{
    const std::optional<ImportFile> file = read_import_file(path);
    if (!file)
        show_message("cannot read " + path);
    return file;
}

void import_file(QWidget *caller, const ImportFile &file, const ImportCommand &command)
{
    ImportResult result;
    {
        const BusyPointer busy;
        result = command.apply(file);
        if (result.imported > 0)
            command.announce();
    }
    // Kept before the question is asked, so it doesn't depend on his wish to view the log.
    keep_report(result.log, "feedback.txt");
    report(caller, result, command);
}

void import_file(QWidget *caller, const QString &path, const ImportCommand &command)
{
    if (const auto file = open_import_file(path))
        import_file(caller, *file, command);
}
