/*
 * Renames one folder or deletes several. load_folders puts the window in its starting state, with
 * the controls disabled and no folder chosen; a click on a line or "select all" enables them.
 * Saving works on the current line, deleting on the whole selection, so the two check different
 * things before they start.
 */
#include "players/players_folders.h"

#include "core/box_checks.h"
#include "core/names.h"
#include "core/program.h"
#include "core/setting_box.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "players/add_new_folder.h"
#include "players/folders.h"
#include "shell/text_viewer.h"

#include <QGridLayout>

PlayersFolders::PlayersFolders(QWidget *caller)
    : Dialog("players_folders", "folders", caller),
      list_(new LineList("List4", this, LineList::Selection::Multiple)),
      name_(new TextBox("Text1", 32767, this, Holds::Name)),
      save_(make_main_button("Command7", "save", this, [this] { save(); })),
      delete_(make_button("Command4", "delete", this, [this] { delete_selected(); }))
{
    arrange();
    on(list_, &LineList::line_clicked, this, [this](int line) { choose_folder(line); });
    show_lines_on_right_click(list_, [] { return ListTexts{"folders", "folders.txt", {}}; });
    load_folders();
}

void PlayersFolders::arrange()
{
    auto *all = new SelectAll(list_, this);
    on(all, &SelectAll::selected, this, [this](bool selected) { select_all(selected); });
    // The callback reloads this list for the window that adds folders, which also drops a name
    // being edited here.
    auto *add = make_button("Command6", "add new", this,
                            [this] { add_new_folders(this, [this] { load_folders(); }); });

    name_->setMinimumWidth(220);
    auto *grid = new QGridLayout;
    grid->addWidget(make_label("folders_label", "folders", this), 0, 0);
    grid->addWidget(all, 0, 1, Qt::AlignRight);
    grid->addWidget(list_, 1, 0, 4, 2);
    grid->addWidget(make_label("name_label", "folder name", this), 0, 2);
    grid->addWidget(name_, 1, 2, 1, 2);
    grid->addWidget(save_, 2, 2);
    grid->addWidget(make_setting_box("Check3", "beep ok", "folders_beep_ok", this), 2, 3);
    grid->setRowStretch(3, 1);
    lay_out(grid, {add, delete_, make_button("Command5", "close", this, [this] { close(); })});
}

void PlayersFolders::load_folders()
{
    name_->clear();
    // The casts give the list one element type; buttons and a text box together would not compile.
    for (QWidget *control :
         {static_cast<QWidget *>(save_), static_cast<QWidget *>(delete_), static_cast<QWidget *>(name_)})
        control->setEnabled(false);
    // Reset together with the lines, so save() asks for a folder until a line has been clicked
    // again.
    folder_chosen_ = false;
    list_->set_lines(folder_lines(program().db));
}

void PlayersFolders::choose_folder(int line)
{
    folder_chosen_ = true;
    name_->set_value(list_->text(line));
    name_->setEnabled(true);
    save_->setEnabled(true);
    delete_->setEnabled(true);
}

// Doesn't set folder_chosen_: after "select all" alone the save button is enabled, but save()
// still asks for a folder, since a name can only go to one. In an empty list nothing is enabled.
void PlayersFolders::select_all(bool all)
{
    const bool any = all && list_->count() > 0;
    save_->setEnabled(any);
    delete_->setEnabled(any);
    if (any)
        name_->setEnabled(true);
}

void PlayersFolders::save()
{
    // Both checks are needed: the list allows several selected lines, so the selection can be
    // emptied again after a folder was chosen.
    if (!folder_chosen_ || list_->first_selected() < 0)
        return show_message("select folder");
    if (!require_value(*name_) || !validate_chars(CharClass::SystemDisallow, *name_))
        return;

    // The cleaned name is used for the database and for the line alike, so the list shows what was
    // stored.
    const Line folder{single_blanks(name_->value()), list_->current_id()};
    // False means that the name is taken. The line is replaced only after the database has
    // accepted the name.
    if (!rename_folder(program().db, folder.id, folder.text)) {
        name_->type_anew();
        return show_message("already have a folder with the name " + folder.text);
    }
    list_->replace_line(list_->current(), folder);
    if (program().config.on("folders_beep_ok"))
        beep();
    else
        show_done();
}

void PlayersFolders::delete_selected()
{
    const std::vector<qint64> fids = list_->selected_ids();
    if (fids.empty())
        return show_message("select folder(s) to delete");
    // Asked before the deletion, while the players are still filed in these folders. An empty
    // question means there is nothing to confirm.
    const QString question = question_before_taking_out(players_filed(program().db, fids));
    if (!question.isEmpty() && !confirm(question))
        return;
    delete_folders(program().db, fids);
    load_folders();
    // A player filter can hold the id of a folder, so the saved filters are read again once
    // folders are gone.
    program().load_saved_filters();
}
