/*
 * Runs printing, image saving or text saving over the draws selected in one list. Each command
 * first makes sure that something is selected, then builds a fresh run and reads the boxes, so a
 * change of a box counts from the next command on. The list is filled from the open database when
 * the window is prepared and again whenever the drawn events change.
 */
#include "pictures/printing/print_save_draws.h"

#include "core/file_names.h"
#include "core/names.h"
#include "core/setting_box.h"
#include "draw/texts/draw_texts.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "platform/files.h"
#include "platform/message_box.h"
#include "platform/text_files.h"
#include "shell/file_dialogs.h"

#include <QBoxLayout>

PrintSaveDraws::PrintSaveDraws(QWidget *parent)
    : FeatureWindow(parent),
      count_(make_label("Label3", {}, this)),
      event_at_work_(make_label("label_prn", {}, this)),
      draws_(new LineList("List1", this, LineList::Selection::Multiple)),
      actions_(new CommandMenu("Combo1", "select...", this)),
      in_halves_(make_setting_box("Check1", "split128", "psd.check1", this)),
      with_countries_(make_setting_box("Check2", "country", "psd.check2", this)),
      with_times_(make_setting_box("Check3", "times", "psd.check3", this)),
      copies_(new TextBox("Text1", 32767, this, Holds::Value))
{
    setObjectName("print_save_draws");
    copies_->set_value("1");
    actions_->add_command("save images", [this] { save_images(); });
    actions_->add_command("save text", [this] { save_text(); });
    arrange();
    // A reload selects every line again, so a selection made by hand doesn't survive a change of
    // the drawn events.
    on(&program().changes, &Changes::drawn_events_changed, this, [this] { load_draws(); });
}

void PrintSaveDraws::arrange()
{
    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("Label2", "draws", this));
    heading->addStretch();
    heading->addWidget(count_);

    auto *commands = new QHBoxLayout;
    commands->addWidget(make_main_button("Command21", "print", this, [this] { print(); }));
    commands->addWidget(actions_);
    commands->addWidget(event_at_work_, 1);
    commands->addWidget(new SelectAll(draws_, this));

    auto *boxes = new QVBoxLayout;
    for (QCheckBox *box : {in_halves_, with_countries_, with_times_})
        boxes->addWidget(box);
    auto *copies = new QVBoxLayout;
    copies->addWidget(make_label("Label1", "copies", this));
    copies->addWidget(copies_);
    copies->addStretch();
    copies_->setFixedWidth(copies_->fontMetrics().averageCharWidth() * 12);
    auto *options = new QHBoxLayout;
    options->addLayout(boxes);
    options->addSpacing(20);
    options->addLayout(copies);
    options->addStretch();

    auto *content = new QVBoxLayout(this);
    content->addLayout(heading);
    content->addWidget(draws_, 1);
    content->addLayout(commands);
    content->addLayout(options);
}

void PrintSaveDraws::load_draws()
{
    draws_->set_lines(drawn_events(program().db));
    draws_->select_all(true);
    count_->setNum(draws_->count());
}

bool PrintSaveDraws::has_selection() const
{
    if (!draws_->selected().empty())
        return true;
    show_message("select at least 1 draw");
    return false;
}

PictureOptions PrintSaveDraws::options() const
{
    // The program's picture options are the base, and the three boxes overrule their own fields in
    // this copy only.
    PictureOptions options = picture_options(program());
    options.with_countries = with_countries_->isChecked();
    options.in_halves = in_halves_->isChecked();
    options.with_times = with_times_->isChecked();
    return options;
}

DrawRun PrintSaveDraws::selected_draws() const
{
    return run_over_selected(draws_, program().db, event_at_work_);
}

void PrintSaveDraws::print()
{
    if (has_selection())
        print_draws(selected_draws(), options(), *copies_);
}

void PrintSaveDraws::save_images()
{
    if (has_selection())
        save_draw_images(this, selected_draws(), options(), "draw images available in ");
}

void PrintSaveDraws::save_text()
{
    // The selection is checked before the folder is asked for, so nobody chooses a folder for
    // nothing.
    if (!has_selection())
        return;
    const auto folder = file_dialogs().choose_folder(this, "save text draws to...", "savetext");
    if (!folder)
        return;
    // Of the three boxes only the countries one reaches the texts; halves and times concern
    // pictures.
    DrawTextOptions text_options = draw_text_options(program().config);
    text_options.with_countries = with_countries_->isChecked();
    // This captures the local text options by reference, so it must not be kept beyond the call of
    // save_text.
    const auto save = [&](const ListedDraw &draw, const QString &to, RunFileNames &names) {
        const Event event = *read_event(program().db, draw.eid);
        // Different event names can become equal once blanks and quotes are stripped, so the name
        // goes through the run's own file names together with the eid.
        const QString name =
            names.unused("textdraw_" + strip_blanks_and_quotes(event.eventname) + ".txt", draw.eid);
        // A failed write is raised as an error, because the function returns nothing by which
        // save_draws could learn of it.
        if (!listbox_to_file(draw_text(program().db, draw.eid, text_options), to + name))
            throw FileError("cannot write " + name);
    };
    DrawRun run = selected_draws();
    run.done = [](size_t) {}; // all stay selected
    save_draws(this, run, folder->folder, save, "ok");
}
