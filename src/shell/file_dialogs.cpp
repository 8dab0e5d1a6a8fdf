/*
 * Asks for files and folders with Qt's widget dialog, adapted by reaching into its child widgets.
 * ChooseFile holds what is common; OpenFile completes a name that lacks its extension, and SaveAs
 * works out the whole path itself and asks before replacing. Both put a button of their own in
 * place of Qt's, which leads to their accept. The FileDialogs methods run one of these dialogs,
 * turn the path into a FileAnswer and store its folder, from which the next dialog starts.
 */
#include "shell/file_dialogs.h"

#include "core/file_names.h"
#include "core/program.h"
#include "core/text.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"

#include <QDialogButtonBox>
#include <QDir>
#include <QFileDialog>
#include <QHeaderView>
#include <QLineEdit>
#include <QShortcut>
#include <QStandardPaths>
#include <QTreeView>

namespace {

QString start_folder()
{
    // The last folder used comes first, then the documents folder. A relative path is passed over,
    // as it would be looked up from the current working directory; a folder that has gone is
    // passed over too.
    for (const QString &folder : {program().config.text("app.last_dir_opened"),
                                  QStandardPaths::writableLocation(QStandardPaths::DocumentsLocation)})
        if (QDir::isAbsolutePath(folder) && QDir(folder).exists())
            return folder;
    return QDir::homePath();
}

bool has_extension(const QString &name, const QString &extension)
{
    // The dot belongs to the comparison: "Club.VMD" has the extension "vmd", "clubvmd" hasn't.
    return name.endsWith("." + extension, Qt::CaseInsensitive);
}

// The name without its ending, when that is one of the extensions: "J. Smith" has none.
QString proposed_name(const QString &default_name, const QStringList &extensions)
{
    QString name = default_name;
    for (const QString &extension : extensions)
        if (has_extension(name, extension)) {
            // One more than the extension, for the dot: "club.vmd" loses four characters and
            // becomes "club".
            name.chop(extension.size() + 1);
            // Only one ending goes: "club.txt.txt" is proposed as "club.txt".
            break;
        }
    return clean_default_name(name);
}

// The platform's own dialogs would add extensions and ask about replacing by rules of their own.
class ChooseFile : public QFileDialog {
public:
    ChooseFile(QWidget *caller, const QString &title, const QStringList &extensions)
        : QFileDialog(caller, title, start_folder()),
          extensions_(extensions),
          file_name_(findChild<QLineEdit *>("fileNameEdit"))
    {
        setObjectName("igeneric_open_file");
        // The children looked up by name below belong to the widget dialog; a native one has none
        // of them.
        setOption(DontUseNativeDialog);
        setFileMode(ExistingFile);
        QStringList types;
        for (const QString &extension : extensions)
            types.append("*." + extension);
        // The filters keep the order of the extensions, because SaveAs finds the chosen extension
        // by the filter's index.
        setNameFilters(types);
        show_columns_whole();
        // Qt's only keys here: Delete removes a file, or a folder with all that is in it, for good.
        qDeleteAll(findChildren<QShortcut *>());
        for (QComboBox *box : findChildren<QComboBox *>())
            ignore_wheel(box);
        // The signal textEdited comes from the user's typing and pasting, not from setText, so the
        // correction doesn't call itself again.
        on(file_name_, &QLineEdit::textEdited, this, [this](const QString &name) { keep_one_line(name); });
    }

protected:
    // Qt's own is disabled for names that only this dialog understands.
    void replace_button(QDialogButtonBox::StandardButton qts_button, const char *name, const QString &caption)
    {
        auto *buttons = findChild<QDialogButtonBox *>("buttonBox");
        auto *button = make_main_button(name, caption, this, [this] { accept(); });
        // With an accepting role the button box would also emit accepted, and accept would run
        // twice for one click.
        buttons->addButton(button, QDialogButtonBox::ActionRole);
        buttons->button(qts_button)->hide();
    }

    QStringList extensions_;
    QLineEdit *file_name_;

private:
    // A pasted name often ends in a line break, which would become a part of the file's name.
    void keep_one_line(const QString &name)
    {
        // Checked first because simplified also joins runs of blanks: a name typed with two spaces
        // in a row keeps them, while "club" with a line break becomes plain "club".
        if (name.contains('\n') || name.contains('\r') || name.contains('\t'))
            file_name_->setText(name.simplified());
    }

    void show_columns_whole()
    {
        auto *files = findChild<QTreeView *>("treeView");
        files->setColumnHidden(kind_column, true); // the extension tells it
        // The other columns take the width of their texts, and the name gets what is left.
        files->header()->setSectionResizeMode(QHeaderView::ResizeToContents);
        files->header()->setSectionResizeMode(name_column, QHeaderView::Stretch);
    }

    static constexpr int name_column = 0, kind_column = 2;
};

// The name may lack its extension, as in "save as".
class OpenFile : public ChooseFile {
public:
    OpenFile(QWidget *caller, const OpenRequest &request, FileMode mode)
        : ChooseFile(caller, request.title, request.extensions)
    {
        setFileMode(mode);
        replace_button(QDialogButtonBox::Open, "open", "&Open");
    }

protected:
    void accept() override
    {
        run_handler([this] { complete_and_accept(); });
    }

private:
    void complete_and_accept()
    {
        const QStringList files = selectedFiles(); // typed or chosen from the list
        if (files.isEmpty())
            return show_message("enter filename");
        if (!QFileInfo::exists(files.first())) {
            // The typed name doesn't exist as it stands, so it is tried with each extension before
            // it is reported as missing.
            const auto file = with_extension(files.first());
            if (!file)
                return show_message(files.first() + " not found");
            // The accept of QFileDialog reads the line edit again, so the completed path has to be
            // put there first.
            file_name_->setText(*file);
        }
        // Qt goes into a folder here instead of returning it, and the dialog stays open.
        QFileDialog::accept();
    }

    std::optional<QString> with_extension(const QString &path) const
    {
        // Reads the folder instead of testing paths, so that case doesn't matter even where the
        // file system heeds it: "club" finds "Club.VMD", and the name is returned as it is on the
        // disk.
        const QDir folder = QFileInfo(path).dir();
        for (const QString &file : folder.entryList(QDir::Files))
            for (const QString &extension : extensions_)
                if (file.compare(QFileInfo(path).fileName() + "." + extension, Qt::CaseInsensitive) == 0)
                    return folder.filePath(file);
        return {};
    }
};

class SaveAs : public ChooseFile {
public:
    SaveAs(QWidget *caller, const SaveRequest &request)
        : ChooseFile(caller, request.title, request.extensions)
    {
        setObjectName("igeneric_save_as");
        setFileMode(AnyFile);
        setAcceptMode(AcceptSave);
        file_name_->setText(proposed_name(request.default_name, extensions_));
        file_name_->selectAll();
        // Qt's would also open a folder of the same name.
        replace_button(QDialogButtonBox::Save, "save", "&Save");
    }

    // Set when the choice is accepted, so it is read only after exec has succeeded.
    const QString &path() const { return path_; }

protected:
    void accept() override
    {
        run_handler([this] { check_and_accept(); });
    }

private:
    void enter_folder(const QString &folder)
    {
        if (!QDir(folder).exists())
            return show_message(folder + " not found");
        // The field is cleared because its text named the folder, which would otherwise be taken
        // for the file's name next.
        setDirectory(folder);
        file_name_->clear();
    }

    void check_and_accept()
    {
        // On Windows a backslash becomes a slash here, so that the test for a folder below needs
        // to know only one separator.
        const QString name = trim_blanks(QDir::fromNativeSeparators(file_name_->text()));
        if (name.isEmpty())
            return show_message("enter filename");
        // A folder's bare name is meant for the file.
        if (name == ".." || name.endsWith('/'))
            return enter_folder(directory().absoluteFilePath(name));
        // With the extensions "txt" and "csv" and the second filter chosen, the index is 1 and
        // "list" is saved as "list.csv".
        const QString extension = extensions_.value(nameFilters().indexOf(selectedNameFilter()));
        // Another ending is kept as part of the name: "club.old" becomes "club.old.vmd". A name
        // that is already an absolute path doesn't get the dialog's folder in front.
        const QString path =
            directory().absoluteFilePath(has_extension(name, extension) ? name : name + "." + extension);
        const QFileInfo file(path);
        if (!file.dir().exists())
            return show_message(file.path() + " not found");
        // A folder can bear the completed name too. It can't be replaced by a file, so it is
        // entered.
        if (file.isDir())
            return enter_folder(path);
        const Start start = has_extension(path, "vmd") ? Start::No : Start::Yes;
        if (file.exists() && ask("file already exists,do you want to replace file: " + file.fileName(),
                                 "save as", start) != QMessageBox::Yes)
            return;
        // Resolves the steps in a typed path: "/data/a/../club.vmd" is kept as "/data/club.vmd".
        path_ = QDir::cleanPath(path);
        // Passes over the accept of QFileDialog, which would judge the name and ask about
        // replacing once more.
        QDialog::accept();
    }

    QString path_;
};

QString with_separator(const QString &folder)
{
    // A root folder such as "/" ends in its separator already and must not get a second one.
    return folder.endsWith('/') ? folder : folder + "/";
}

FileAnswer answer_for(const QString &path, const QString &context)
{
    const QFileInfo file(path);
    return {file.fileName(), with_separator(file.path()), path, context};
}

// What comes after OK: the dialog is gone, so the caller is drawn before it starts on something long.
void keep_folder(QWidget *caller, const QString &folder)
{
    program().config.note("app.last_dir_opened", folder);
    if (caller)
        caller->window()->repaint();
}

QStringList chosen_files(ChooseFile &dialog)
{
    // Cancel and an empty choice look the same to the callers: no files.
    return dialog.exec() ? dialog.selectedFiles() : QStringList();
}

} // namespace

std::optional<FileAnswer> FileDialogs::save_as(QWidget *caller, const SaveRequest &request)
{
    QString path;
    {
        // The block destroys the dialog before keep_folder repaints the caller.
        SaveAs dialog(caller, request);
        if (!dialog.exec())
            return {};
        path = dialog.path();
    }
    const FileAnswer answer = answer_for(path, request.context);
    keep_folder(caller, answer.folder);
    return answer;
}

std::optional<FileAnswer> FileDialogs::open(QWidget *caller, const OpenRequest &request)
{
    OpenFile dialog(caller, request, QFileDialog::ExistingFile);
    const QStringList files = chosen_files(dialog);
    if (files.isEmpty())
        return {};
    const FileAnswer answer = answer_for(files.first(), request.context);
    keep_folder(caller, answer.folder);
    return answer;
}

std::optional<FileAnswer> FileDialogs::choose_folder(QWidget *caller, const QString &title,
                                                     const QString &context)
{
    // Plain ChooseFile with Qt's own button and accept, since a folder has no extension to
    // complete.
    ChooseFile dialog(caller, title, {});
    dialog.setFileMode(QFileDialog::Directory);
    const QStringList folders = chosen_files(dialog);
    if (folders.isEmpty())
        return {};
    const QString folder = with_separator(folders.first());
    keep_folder(caller, folder);
    // There is no file name; folder and path are the same, both with the separator at the end.
    return FileAnswer{{}, folder, folder, context};
}

QList<FileAnswer> FileDialogs::import_files(QWidget *caller, const OpenRequest &request)
{
    QList<FileAnswer> answers;
    OpenFile dialog(caller, request, QFileDialog::ExistingFiles);
    for (const QString &path : chosen_files(dialog))
        answers.append(answer_for(path, request.context));
    // The first file's folder stands for the whole choice; after Cancel the stored one stays.
    if (!answers.isEmpty())
        keep_folder(caller, answers.first().folder);
    return answers;
}
