/*
 * Edits the print configurations of one kind of draw at a time and tries them with a picture. A
 * stored draw, a loaded gif or a line of the kinds list sets the kind; that lists its
 * configurations and chooses the default, which fills the boxes, the labels and the preview. From
 * there on the boxes and the preview are a working state that reaches the database only through
 * "save" or "save as". Choosing a line in code runs the same handlers as a click, while a quiet
 * selection doesn't, and several methods depend on that difference.
 */
#include "pictures/printing/print_setup_new.h"

#include "core/box_checks.h"
#include "core/program.h"
#include "core/text.h"
#include "pictures/printing/small_steps.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "platform/printer.h"
#include "shell/wide_list.h"

#include <QFormLayout>
#include <QGridLayout>

namespace {

// The columns follow the titles and tab stops set in make_configurations, so a change of their
// order has to be made in both places. The idx travels as the id of the line, by which the other
// methods find the configuration again.
Line configuration_line(const PrintConfiguration &configuration)
{
    const QStringList columns{configuration.kind.drawtype, QString::number(configuration.kind.drawsize),
                              orientation_name(configuration.placement.orientation),
                              configuration.is_default ? "default" : "", configuration.name};
    return {columns.join('\t'), configuration.idx};
}

std::vector<Line> configuration_lines(const std::vector<PrintConfiguration> &configurations)
{
    std::vector<Line> lines;
    int system_ones = 0;
    for (const PrintConfiguration &configuration : configurations) {
        lines.push_back(configuration_line(configuration));
        // A dividing line goes right behind the second system configuration: two system ones and
        // one other give four lines. It therefore shifts the line numbers after it, which is why
        // lines are looked up by idx. Its id 0 marks it as no configuration.
        if (configuration.is_system && ++system_ones == 2)
            lines.push_back({"-------------", 0});
    }
    return lines;
}

} // namespace

PrintSetupNew::PrintSetupNew(QWidget *caller)
    : Dialog("print_setup_new", "print configuration", caller),
      tabs_(new QTabWidget(this)),
      draws_(new LineList("List1", this)),
      kinds_(new LineList("combo2", this)),
      drawsize_(make_label("Label4", {}, this)),
      drawtype_(make_label("Label11", {}, this)),
      orientation_(make_label("Label13", {}, this)),
      name_shown_(make_label("Label15", {}, this)),
      cannot_edit_(make_label("Label5", "system config, cannot edit", this)),
      percentages_(new PlacementBoxes(this)),
      name_(new TextBox("Text14", 32767, this, Holds::Name)),
      save_(make_main_button("Command28", "save", this, [this] { save(); })),
      save_as_(make_button("Command29", "save as", this, [this] { save_as(); })),
      apply_(make_button("Command4", "apply l,t,w,h", this,
                         [this] {
                             // This moves only the preview and stores nothing. When the boxes are
                             // refused, the preview stays where it was.
                             if (const auto placement = checked_placement())
                                 placer_->put(*placement);
                         })),
      placer_(new PicturePlacer(this)),
      actions_(new CommandMenu("Combo1", "select...", this))
{
    // The pages are added in the order of the Tab enum, whose values serve as page indexes. Making
    // the second page also sets configurations_, so the pages must be made before the signals are
    // connected below.
    tabs_->addTab(make_sources(), "sources");
    tabs_->addTab(make_configurations(), "configurations");
    tabs_->addTab(make_size_image(), "size image");
    fill_menu();
    // Until a kind is chosen, kind_ names no kind that a configuration could be saved for.
    // choose_kind enables the buttons.
    for (QPushButton *button : {save_, save_as_, apply_})
        button->setEnabled(false);
    cannot_edit_->hide();

    on(draws_, &LineList::line_clicked, this, [this] { choose_draw(); });
    on(kinds_, &LineList::line_clicked, this, [this] { choose_kind(); });
    // Arrow keys walk through the sources without leaving the page, so Enter needs a way of its
    // own to the configurations.
    for (LineList *sources : {draws_, kinds_})
        on(sources, &LineList::activated, this, [this] { turn_to_configurations(); });
    on(configurations_, &LineList::line_clicked, this, [this] { load_chosen(Placing::Apply); });
    // The boxes follow the preview through this signal, but the preview follows typed numbers only
    // when "apply" is pressed.
    on(placer_, &PicturePlacer::changed, this,
       [this] { percentages_->show_placement(placer_->placement()); });

    auto *content = new QVBoxLayout;
    content->addWidget(tabs_);
    lay_out(content, {make_button("Command9", "close", this, [this] { close(); })});
}

// --- the three pages -------------------------------------------------------------------------------------

QWidget *PrintSetupNew::make_sources()
{
    // The dialog also works without a tournament, since the configurations lie in the program's
    // own database. The list of draws then stays empty, while kinds and gifs can still be chosen.
    if (program().tournament_open()) {
        std::vector<Line> draws = drawn_events(program().db);
        for (Line &draw : draws)
            draw.text = text_after_paren(draw.text);
        draws_->set_lines(std::move(draws));
    }
    std::vector<Line> kinds;
    // The kinds are listed exactly in the order of picture_sizes() and carry no id, because
    // choose_kind uses the line number as the index into it. Sorting or leaving out lines here
    // would pick the wrong kind.
    for (const PictureSize &size : picture_sizes())
        kinds.push_back({size.kind.name()});
    kinds_->set_lines(std::move(kinds));

    auto *page = new QWidget;
    auto *draws = new QVBoxLayout;
    draws->addWidget(make_label("Label3", "current draws", page));
    draws->addWidget(draws_);
    draws->addWidget(make_button("Command6", "load draw gif...", this,
                                 [this] {
                                     if (const auto file = choose_picture_file(this))
                                         load_gif(*file);
                                 }),
                     0, Qt::AlignLeft);
    auto *kinds_column = new QVBoxLayout;
    kinds_column->addWidget(make_label("Label1", "drawtype/size", page));
    kinds_column->addWidget(kinds_);
    auto *columns = new QHBoxLayout(page);
    columns->addLayout(draws);
    columns->addLayout(kinds_column);
    return page;
}

QWidget *PrintSetupNew::make_configurations()
{
    auto *page = new QWidget;
    auto *list = new WideList({.list_name = "List3",
                               .heading_name = "Label8",
                               .tab_stops = {25, 50, 100, 150, 350},
                               .titles = {{"dt", 0}, {"ds", 25}, {"or", 50}, {"default", 100}, {"name", 150}},
                               .heading_tip = {},
                               .key = {},
                               .key_opens = WideListShape::KeyOpens::ByAnyClick,
                               .jump = 0,
                               .selection = LineList::Selection::Single},
                              page);
    configurations_ = list->list();
    auto *commands = new QHBoxLayout;
    commands->addWidget(make_button("Command30", "delete", this, [this] { delete_chosen(); }));
    commands->addWidget(make_button("Command2", "set as default", this, [this] { set_as_default(); }));
    commands->addStretch();
    auto *content = new QVBoxLayout(page);
    content->addWidget(list);
    content->addLayout(commands);
    return page;
}

QWidget *PrintSetupNew::make_size_image()
{
    auto *page = new QWidget;
    auto *placing = new QVBoxLayout;
    placing->addWidget(placer_);
    placing->addWidget(actions_);
    placing->addStretch();
    auto *columns = new QHBoxLayout(page);
    columns->addLayout(make_settings(), 1);
    columns->addSpacing(8);
    columns->addLayout(placing);
    return page;
}

QLayout *PrintSetupNew::make_settings()
{
    auto *shown = new QFormLayout;
    shown->addRow("drawsize", drawsize_);
    shown->addRow("drawtype", drawtype_);
    shown->addRow("orientation", orientation_);
    shown->addRow("name", name_shown_);

    auto *buttons = new QVBoxLayout;
    buttons->addWidget(save_);
    buttons->addWidget(apply_);
    buttons->addStretch();
    auto *settings = new QHBoxLayout;
    settings->addWidget(percentages_);
    settings->addLayout(buttons);

    name_->setMinimumWidth(name_->fontMetrics().averageCharWidth() * 30); // "system ko128 landscape"
    auto *naming = new QHBoxLayout;
    naming->addWidget(name_, 1);
    naming->addWidget(save_as_);

    // The note comes and goes with the chosen configuration; its space is kept so that the
    // controls around it don't jump.
    keep_space_when_hidden(cannot_edit_);
    auto *column = new QVBoxLayout;
    column->addLayout(shown);
    column->addStretch();
    column->addWidget(make_label("Label6", "settings", this));
    column->addLayout(settings);
    column->addWidget(make_label("Label21", "name", this));
    column->addLayout(naming);
    column->addWidget(cannot_edit_);
    return column;
}

void PrintSetupNew::fill_menu()
{
    for (const auto orientation : {QPageLayout::Portrait, QPageLayout::Landscape})
        actions_->add_command(orientation_name(orientation),
                              [this, orientation] { expand_to_fit(orientation); });
    actions_->add_text({});
    actions_->add_command("print", [this] { print(); });
    actions_->add_command("clear pic", [this] { clear_picture(); });
    actions_->add_command("set or origin 0,0", [this] {
        placer_->put_in_corner();
        percentages_->show_corner();
    });
    // The orientation is read when the command runs, so the page keeps the way it is turned at
    // that moment.
    actions_->add_command("expand to fit", [this] { expand_to_fit(placer_->placement().orientation); });
    actions_->add_command("small steps", [this] {
        choose_small_step(this, placer_->small_step(), [this](int step) { placer_->set_small_step(step); });
    });
}

// --- the picture -----------------------------------------------------------------------------------------

void PrintSetupNew::choose_draw()
{
    // Clearing first means that a draw without match records leaves neither a preview nor
    // something to print from the draw before.
    clear_picture();
    PictureOptions options = picture_options(program());
    options.with_countries = options.with_times = true;
    // The draw is wanted as one whole picture, as only the first of the pictures is used below.
    options.in_halves = false;
    const auto pictures = make_draw_pictures(program().db, draws_->current_id(), options);
    if (pictures.empty())
        return show_message("no match records");
    // The kind must be chosen before the picture is shown: choose_kind empties the preview and
    // would wipe the new picture.
    kinds_->choose(kinds_->line_of_text(pictures[0].kind.name()));
    show_picture(pictures[0].image(), painting(pictures[0]));
}

void PrintSetupNew::load_gif(const PictureFile &file)
{
    auto kind = kind_of_size(file.image.size());
    if (!kind)
        return show_message("drawtype, drawsize not recognized");
    // The sign is dropped to find the line in the kinds list, so a drawsize of -128 is looked up
    // as 128.
    kind->drawsize = qAbs(kind->drawsize);
    kinds_->choose(kinds_->line_of_text(kind->name()));
    show_picture(file.image, painting(file.image));
}

// The image serves the preview and the paint function the printer. A stored draw is thus painted
// anew on paper rather than enlarged from the pixels of its preview.
void PrintSetupNew::show_picture(const QImage &image, const PaintPicture &paint)
{
    placer_->show_picture(image);
    picture_ = paint;
}

void PrintSetupNew::clear_picture()
{
    // The empty function is what print() recognizes as having no picture. choose_kind empties only
    // the preview and leaves the function alone.
    show_picture({}, {});
}

void PrintSetupNew::print()
{
    if (!picture_)
        return show_message("no image to print");
    if (placer_->placement().shows_nothing())
        return show_message(refusal_of_no_size);
    // The placement comes from the preview, not from the boxes, so numbers typed but not applied
    // have no effect on the print.
    print_or_say_so([this] { print_picture(picture_, placer_->placement()); });
}

// --- the configurations of a kind ------------------------------------------------------------------------

void PrintSetupNew::choose_kind()
{
    // "save" may be disabled again a moment later, when the default that gets loaded is a system
    // configuration.
    for (QPushButton *button : {save_, save_as_, apply_})
        button->setEnabled(true);
    kind_ = picture_sizes()[static_cast<size_t>(kinds_->current())].kind;
    list_configurations();
    choose_default();
    placer_->show_picture({});
    // The arrow keys stay among the sources until Enter is pressed.
    if (!draws_->is_moved_by_key() && !kinds_->is_moved_by_key())
        turn_to_configurations();
}

void PrintSetupNew::turn_to_configurations()
{
    tabs_->setCurrentIndex(Configurations);
    configurations_->setFocus(); // it would go to "delete", which asks nothing
}

void PrintSetupNew::list_configurations()
{
    configurations_->set_lines(configuration_lines(print_configurations(program().init_db, kind_)));
}

void PrintSetupNew::choose_default()
{
    const auto configuration = default_print_configuration(program().init_db, kind_);
    // Without a default the first line, number 0, is chosen. This isn't a quiet selection, so
    // load_chosen runs and fills the boxes and the preview.
    configurations_->choose(configuration ? configurations_->line_of(configuration->idx) : 0);
}

// Shows the chosen configuration in the boxes and labels. Apply also moves the picture to the
// stored placement; Leave only turns the page to the stored orientation and lets the picture be.
void PrintSetupNew::load_chosen(Placing placing)
{
    const auto configuration = read_print_configuration(program().init_db, configurations_->current_id());
    // The dividing line ends here too, as its id belongs to no configuration; what was shown
    // before remains.
    if (!configuration)
        return;
    const Placement &placement = configuration->placement;
    percentages_->show_placement(placement);
    name_->set_value(configuration->name);
    if (placing == Placing::Apply)
        placer_->put(placement);
    else
        placer_->turn_page(placement.orientation);
    drawsize_->setNum(configuration->kind.drawsize);
    drawtype_->setText(configuration->kind.drawtype);
    orientation_->setText(orientation_name(placement.orientation));
    name_shown_->setText(configuration->name);
    save_->setEnabled(!configuration->is_system);
    cannot_edit_->setVisible(configuration->is_system);
}

// Changes the working state only: the preview, the boxes and the label are set together here, and
// the chosen configuration keeps its stored placement until it is saved.
void PrintSetupNew::expand_to_fit(QPageLayout::Orientation orientation)
{
    const Placement whole_page{orientation, 0, 0, 100, 100};
    placer_->put(whole_page);
    percentages_->show_placement(whole_page);
    orientation_->setText(orientation_name(orientation));
}

std::optional<Placement> PrintSetupNew::checked_placement()
{
    // The boxes hold just the four numbers, so the orientation is taken from the preview. After
    // the command "landscape", a save therefore stores landscape.
    return percentages_->checked_placement(placer_->placement().orientation);
}

void PrintSetupNew::refuse_name(const QString &refusal)
{
    name_->type_anew();
    show_message(refusal);
}

// Checks name, numbers and characters in this order and stops at the first refusal, so the
// director reads one message at a time. save() and save_as() must pass through here, because the
// functions that store a name expect its characters to be checked already.
std::optional<Placement> PrintSetupNew::checked_configuration()
{
    if (const QString refusal = refuse_configuration_name(name_->value()); !refusal.isEmpty()) {
        refuse_name(refusal);
        return std::nullopt;
    }
    const auto placement = checked_placement();
    return placement && validate_chars(CharClass::SystemDisallow, *name_) ? placement : std::nullopt;
}

void PrintSetupNew::save()
{
    const int line = configurations_->current();
    // Without a chosen line the checks are skipped, and nothing is saved or said.
    const auto placement = line < 0 ? std::nullopt : checked_configuration();
    if (!placement)
        return;
    const qint64 idx = configurations_->id(line);
    const QString refusal = save_print_configuration(program().init_db, idx, name_->value(), *placement);
    if (!refusal.isEmpty())
        return refuse_name(refusal);
    // Only this line is replaced, so the list keeps its order and its current line. It is read
    // back from the database and so shows what was really stored.
    configurations_->replace_line(line,
                                  configuration_line(*read_print_configuration(program().init_db, idx)));
    load_chosen(Placing::Apply);
    show_done();
}

void PrintSetupNew::save_as()
{
    const auto placement = checked_configuration();
    if (!placement)
        return;
    const auto [idx, refusal] = add_print_configuration(program().init_db, kind_, name_->value(), *placement);
    if (!refusal.isEmpty())
        return refuse_name(refusal);
    // The new configuration needs a line of its own, so the list is built anew and the line is
    // then found by the new idx. choose_default would lead elsewhere, as an added configuration is
    // never the default.
    list_configurations();
    configurations_->select_quietly(configurations_->line_of(idx));
    // Leave keeps the picture where the director has put it while the labels and "save" turn to
    // the new configuration.
    load_chosen(Placing::Leave);
    show_done();
}

void PrintSetupNew::set_as_default()
{
    if (!has_chosen_line())
        return;
    const auto chosen = read_print_configuration(program().init_db, configurations_->current_id());
    if (!chosen)
        return;
    make_default_configuration(program().init_db, *chosen);
    // Two lines can change, that of the old default and that of the new one, so the whole list is
    // read again. The selection is quiet so that unsaved numbers in the boxes and the preview are
    // not overwritten.
    list_configurations();
    configurations_->select_quietly(configurations_->line_of(chosen->idx));
}

void PrintSetupNew::delete_chosen()
{
    // The dividing line has id 0 and is passed over without a message.
    if (!has_chosen_line() || configurations_->current_id() == 0)
        return;
    const QString refusal = delete_print_configuration(program().init_db, configurations_->current_id());
    if (!refusal.isEmpty())
        return show_message(refusal);
    list_configurations();
    // The deleted one may have been the default, so the default is looked up afresh, and choosing
    // it replaces the deleted one's values in the boxes.
    choose_default();
}

bool PrintSetupNew::has_chosen_line() const
{
    if (configurations_->current() >= 0)
        return true;
    show_message("select configuration");
    return false;
}
