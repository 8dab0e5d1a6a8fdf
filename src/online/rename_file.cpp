#include "online/rename_file.h"

#include "core/box_checks.h"
#include "core/text.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/dialog.h"

#include <QDir>
#include <QFile>
#include <QFormLayout>

namespace {

// False: the file has its old name still, and the director knows why.
bool rename_file(const QDir &folder, const QString &old_name, const QString &new_name)
{
    if (new_name == old_name)
        return true;
    if (folder.exists(new_name)) {
        show_message(new_name + " already exists");
        return false;
    }
    if (!QFile::rename(folder.filePath(old_name), folder.filePath(new_name))) {
        show_message("cannot rename " + folder.filePath(old_name));
        return false;
    }
    return true;
}

} // namespace

void rename_entries_file(QWidget *caller, const QString &folder, const QString &base,
                         const QString &extension, std::function<void()> renamed)
{
    Dialog window("rename", "rename entries (vm5) file", caller);
    auto *name = new TextBox("file_name", 32767, &window, Holds::Name);
    name->set_value(base);
    name->selectAll();
    name->setMinimumWidth(300);
    auto *content = new QFormLayout;
    content->addRow("file name", name);

    auto *ok = make_main_button("ok", "ok", &window, [&] {
        const QString new_base = trim_blanks(name->value());
        if (new_base.isEmpty())
            return show_message("file name required");
        if (!validate_chars(CharClass::FileName, *name))
            return;
        if (!rename_file(folder, base + extension, new_base + extension))
            return name->type_anew();
        window.close();
        renamed();
    });
    window.lay_out(content, {ok, make_button("close", "close", &window, [&] { window.close(); })});
    window.exec();
}
