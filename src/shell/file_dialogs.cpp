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
#include <QStandardPaths>
#include <QTreeView>

namespace {

QString start_folder()
{
    for (const QString &folder : {program().config.text("app.last_dir_opened"),
                                  QStandardPaths::writableLocation(QStandardPaths::DocumentsLocation)})
        if (QDir::isAbsolutePath(folder) && QDir(folder).exists())
            return folder;
    return QDir::homePath();
}

bool has_extension(const QString &name, const QString &extension)
{
    return name.endsWith("." + extension, Qt::CaseInsensitive);
}

// The name without its ending, when that is one of the extensions: "J. Smith" has none.
QString proposed_name(const QString &default_name, const QStringList &extensions)
{
    QString name = default_name;
    for (const QString &extension : extensions)
        if (has_extension(name, extension)) {
            name.chop(extension.size() + 1);
            break;
        }
    return clean_default_name(name);
}

// The platform's own dialogs would add extensions and ask about replacing by rules of their own.
class ChooseFile : public QFileDialog {
public:
    ChooseFile(QWidget *caller, const QString &title, const QStringList &extensions)
        : QFileDialog(caller, title, start_folder())
    {
        setObjectName("igeneric_open_file");
        setOption(DontUseNativeDialog);
        setFileMode(ExistingFile);
        QStringList types;
        for (const QString &extension : extensions)
            types.append("*." + extension);
        setNameFilters(types);
        show_columns_whole();
    }

private:
    void show_columns_whole()
    {
        auto *files = findChild<QTreeView *>("treeView");
        files->setColumnHidden(kind_column, true); // the extension tells it
        files->header()->setSectionResizeMode(QHeaderView::ResizeToContents);
        files->header()->setSectionResizeMode(name_column, QHeaderView::Stretch);
    }

    static constexpr int name_column = 0, kind_column = 2;
};

class SaveAs : public ChooseFile {
public:
    SaveAs(QWidget *caller, const SaveRequest &request)
        : ChooseFile(caller, request.title, request.extensions), extensions_(request.extensions)
    {
        setObjectName("igeneric_save_as");
        setFileMode(AnyFile);
        setAcceptMode(AcceptSave);
        file_name_ = findChild<QLineEdit *>("fileNameEdit");
        file_name_->setText(proposed_name(request.default_name, extensions_));
        file_name_->selectAll();
        use_own_save_button();
    }

    const QString &path() const { return path_; }

protected:
    void accept() override
    {
        run_handler([this] { check_and_accept(); });
    }

private:
    // Qt's button is disabled for a blank name and opens a folder of the same name.
    void use_own_save_button()
    {
        auto *buttons = findChild<QDialogButtonBox *>("buttonBox");
        auto *save = make_button("save", "&Save", this, [this] { accept(); });
        buttons->addButton(save, QDialogButtonBox::ActionRole);
        buttons->button(QDialogButtonBox::Save)->hide();
        save->setDefault(true);
    }

    void enter_folder(const QString &folder)
    {
        if (!QDir(folder).exists())
            return show_message(folder + " not found");
        setDirectory(folder);
        file_name_->clear();
    }

    void check_and_accept()
    {
        const QString name = trim_blanks(QDir::fromNativeSeparators(file_name_->text()));
        if (name.isEmpty())
            return show_message("enter filename");
        // A folder's bare name is meant for the file.
        if (name == ".." || name.endsWith('/'))
            return enter_folder(directory().absoluteFilePath(name));
        const QString extension = extensions_.value(nameFilters().indexOf(selectedNameFilter()));
        const QString path =
            directory().absoluteFilePath(has_extension(name, extension) ? name : name + "." + extension);
        const QFileInfo file(path);
        if (!file.dir().exists())
            return show_message(file.path() + " not found");
        if (file.isDir())
            return enter_folder(path);
        if (file.exists() && ask("file already exists,do you want to replace file: " + file.fileName(),
                                 "save as") != QMessageBox::Yes)
            return;
        path_ = QDir::cleanPath(path);
        QDialog::accept();
    }

    QStringList extensions_;
    QLineEdit *file_name_;
    QString path_;
};

QString with_separator(const QString &folder)
{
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
    program().config.set("app.last_dir_opened", folder);
    if (caller)
        caller->window()->repaint();
}

QStringList chosen_files(QWidget *caller, const OpenRequest &request, QFileDialog::FileMode mode)
{
    ChooseFile dialog(caller, request.title, request.extensions);
    dialog.setFileMode(mode);
    return dialog.exec() ? dialog.selectedFiles() : QStringList();
}

} // namespace

std::optional<FileAnswer> FileDialogs::save_as(QWidget *caller, const SaveRequest &request)
{
    QString path;
    {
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
    const QStringList files = chosen_files(caller, request, QFileDialog::ExistingFile);
    if (files.isEmpty())
        return {};
    const FileAnswer answer = answer_for(files.first(), request.context);
    keep_folder(caller, answer.folder);
    return answer;
}

std::optional<FileAnswer> FileDialogs::choose_folder(QWidget *caller, const QString &title,
                                                     const QString &context)
{
    OpenRequest request{title, {}, context};
    const QStringList folders = chosen_files(caller, request, QFileDialog::Directory);
    if (folders.isEmpty())
        return {};
    const QString folder = with_separator(folders.first());
    keep_folder(caller, folder);
    return FileAnswer{{}, folder, folder, context};
}

QList<FileAnswer> FileDialogs::import_files(QWidget *caller, const OpenRequest &request)
{
    QList<FileAnswer> answers;
    for (const QString &path : chosen_files(caller, request, QFileDialog::ExistingFiles))
        answers.append(answer_for(path, request.context));
    if (!answers.isEmpty())
        keep_folder(caller, answers.first().folder);
    return answers;
}
