/*
 * Runs a dialog that stays open after each save, so that one folder after another can be typed. A
 * name has to pass the checks on the box, then the database decides whether it is free, and only a
 * stored folder reaches the caller's callback.
 */
#include "players/add_new_folder.h"

#include "core/box_checks.h"
#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "players/folders.h"
#include "shell/dialog.h"

#include <QFormLayout>

void add_new_folders(QWidget *caller, std::function<void()> folder_added)
{
    Dialog window("addnew_folder", "add new folder", caller);
    auto *name = new TextBox("folder_name", 32767, &window, Holds::Name);
    name->setMinimumWidth(220);
    auto *content = new QFormLayout;
    content->addRow("folder name", name);

    // The buttons hold references to locals of this function, which exec() below keeps alive while
    // the window is open.
    auto *save = make_main_button("save", "save", &window, [&] {
        if (!require_value(*name) || !validate_chars(CharClass::SystemDisallow, *name))
            return;
        if (!add_folder(program().db, name->value())) {
            name->type_anew();
            return show_message("already have a folder named " + name->value());
        }
        beep();
        // Comes after the folder is stored, so that a caller who reads the folders again finds it.
        folder_added();
        type_next_record(*name);
    });
    window.lay_out(content, {save, make_button("close", "close", &window, [&] { window.close(); })});
    window.exec();
}
