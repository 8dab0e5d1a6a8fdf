/*
 * Lists the draws of one results file and prints, saves or offers them for viewing. Records and
 * list are filled together by show_draws(), and a line's id finds its event in those records.
 * Commands from the menu run over the selected lines, while print() and save_image() take a draw
 * from outside; both ways use the check boxes, and printing the number of copies, as they stand at
 * that moment.
 */
#include "archive/draws_panel.h"

#include "archive/file_results.h"
#include "core/program.h"
#include "platform/controls/make.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"

#include <QBoxLayout>

namespace {

const QString available = "Draw images available in ";

} // namespace

DrawsPanel::DrawsPanel(const Names &names, const QString &none_selected, QWidget *parent)
    : QWidget(parent),
      draws_(new LineList(names.list, this, LineList::Selection::Multiple)),
      count_(make_label(names.count, {}, this)),
      at_work_(make_label("label_prn", {}, this)),
      menu_(new CommandMenu(names.menu, "select...", this)),
      in_halves_(make_check_box("Check1", "split128", this)),
      with_countries_(make_check_box("Check2", "cc", this)),
      copies_(new TextBox("Text3", 32767, this, Holds::Value))
{
    copies_->set_value("1");
    with_countries_->setToolTip("country codes");
    // Shared by the menu and the return key in the copies box. The selection is checked first:
    // lines exist only after show_draws(), so records_ has a value once one is selected.
    const auto print_selected = [this, none_selected] {
        if (has_selection(none_selected))
            print_draws(run_over_selected(draws_, *records_, at_work_), options(), *copies_);
    };
    menu_->add_command("print", print_selected);
    on(copies_, &TextBox::returnPressed, this, print_selected);
    menu_->add_command("view draw", [this] {
        // Several draws may be selected, but only the current one is sent out to be viewed.
        if (has_selection("select draw"))
            emit view_wanted(draw_at(draws_->current()));
    });
    menu_->add_command("save to images", [this, none_selected] {
        if (has_selection(none_selected))
            save_draw_images(this, run_over_selected(draws_, *records_, at_work_), options(), available);
    });
    show_lines_on_right_click(draws_, [] { return ListTexts{"draws", "draws.txt", "draws"}; });
    arrange();
}

void DrawsPanel::arrange()
{
    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("Label10", "draws", this));
    heading->addWidget(count_);
    heading->addStretch();
    heading->addWidget(menu_);

    auto *options = new QHBoxLayout;
    options->addWidget(in_halves_);
    options->addWidget(with_countries_);
    options->addWidget(make_label("copies", "copies", this));
    options->addWidget(copies_);
    // Room for about ten characters, measured in the box's own font.
    copies_->setFixedWidth(copies_->fontMetrics().averageCharWidth() * 10);
    // Takes the spare width, so that the text about the work in progress has room and the
    // selection control stays at the right.
    options->addWidget(at_work_, 1);
    options->addWidget(new SelectAll(draws_, this, "Label17", "Label18"));

    auto *content = new QVBoxLayout(this);
    content->setContentsMargins({});
    content->addLayout(heading);
    content->addWidget(draws_, 1);
    content->addLayout(options);
}

void DrawsPanel::show_draws(const Records &records)
{
    // The records are replaced along with the lines, as draw_at() joins a line's id to them.
    records_.emplace(records);
    draws_->set_lines(events_of_file(records));
    count_->setNum(draws_->count());
}

void DrawsPanel::clear()
{
    // The records stay, but without lines nothing can be selected that would lead to them.
    draws_->clear();
    count_->clear();
}

// Tells the director itself when nothing is selected, so callers just stop on false.
bool DrawsPanel::has_selection(const QString &none_selected) const
{
    if (!draws_->selected().empty())
        return true;
    show_message(none_selected);
    return false;
}

ListedDraw DrawsPanel::draw_at(int line) const
{
    // The records go along with the id, since an event id has a meaning only within its own file.
    return {*records_, draws_->id(line), draws_->text(line)};
}

PictureOptions DrawsPanel::options() const
{
    return results_picture_options(with_countries(), in_halves_->isChecked());
}

// A run of a single draw, so that one from outside takes the same path through printing and saving
// as a selection does.
DrawRun DrawsPanel::run_over(const ListedDraw &draw) const
{
    return {.draws = {draw}, .at_work = at_work_};
}

void DrawsPanel::print(const ListedDraw &draw)
{
    print_draws(run_over(draw), options(), *copies_);
}

void DrawsPanel::save_image(const ListedDraw &draw)
{
    save_draw_images(this, run_over(draw), options(), available);
}

PictureOptions results_picture_options(bool with_countries, bool in_halves)
{
    // Starts from the program's own picture settings and overrides three of them. Times are off
    // for results files whatever the program says.
    PictureOptions options = picture_options(program());
    options.with_countries = with_countries;
    options.in_halves = in_halves;
    options.with_times = false;
    return options;
}
