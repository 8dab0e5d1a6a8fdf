/*
 * Lists the patterns of one draw size and edits the chosen one, which pattern_ holds as it was
 * last read or renamed. Names and seeds that differ from pattern_ and the database are unsaved
 * work; steps that would drop them ask may_leave_work or may_show_chosen first, while deleting
 * discards them. Loading the list empties pattern_, so whatever is needed of it has to be taken
 * before. System patterns can be looked at and made the default, but their controls for changes
 * are disabled.
 */
#include "draw/making/seeding_patterns_window.h"

#include "core/box_checks.h"
#include "core/program.h"
#include "core/text.h"
#include "draw/making/seeding_patterns_an.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"

#include <QGridLayout>

// The tab stands in both cases, so that names line up in the second column whether or not
// "default" precedes them.
static Line pattern_line(const SeedingPattern &pattern)
{
    return {(pattern.is_default ? "default\t" : "\t") + pattern.name, pattern.idx};
}

SeedingPatterns::SeedingPatterns(QWidget *caller)
    : Dialog("seeding_patterns", "seeding patterns", caller),
      drawsize_(make_choice("Combo1", pattern_drawsizes(), this)),
      patterns_heading_(make_label("Label5", {}, this)),
      positions_heading_(make_label("Label1", {}, this)),
      patterns_(new LineList("List1", this)),
      name_(new TextBox("Text2", 32767, this, Holds::Name)),
      positions_(new PatternPositions("seeding", this)),
      rename_(make_button("rename", "rename", this,
                          [this] {
                              // The check comes first because rename() uses pattern_ without
                              // testing it.
                              if (pattern_chosen() && rename())
                                  show_done();
                          })),
      delete_(make_button("delete", "delete", this, [this] { delete_pattern(); })),
      save_(make_main_button("save", "save", this, [this] {
          // Saves without asking has_new_seeds, so this button can store a pattern that was
          // cleared on purpose, which save_work leaves alone.
          if (pattern_chosen() && positions_->set_typed_seed()) {
              save_seeds();
              show_done();
          }
      }))
{
    arrange();
    patterns_->set_tab_stops({50});
    on(drawsize_, &QComboBox::currentIndexChanged, this, [this] { choose_drawsize(); });
    on(patterns_, &LineList::line_clicked, this, [this] { choose_pattern(); });
    on(name_, &TextBox::returnPressed, this, [this] { rename_->click(); });
    for (LineList *list : {patterns_, positions_->list()})
        show_lines_on_right_click(list, [] { return ListTexts{"seeding", "seeding.txt", "seeding"}; });
    load_patterns();
}

void SeedingPatterns::arrange()
{
    auto *size = new QHBoxLayout;
    size->addWidget(make_label("", "drawsize", this));
    size->addWidget(drawsize_);
    size->addStretch();
    auto *naming = new QHBoxLayout;
    naming->addWidget(name_, 1);
    naming->addWidget(rename_);
    auto *commands = new QHBoxLayout;
    commands->addWidget(make_button("add_new", "add new", this, [this] { add_new(); }));
    commands->addWidget(make_button("set_default", "set default", this, [this] { set_default(); }));
    commands->addWidget(delete_);
    commands->addStretch();

    auto *patterns = new QVBoxLayout;
    patterns->addWidget(patterns_, 1);
    patterns->addLayout(naming);
    auto *content = new QGridLayout;
    content->setColumnMinimumWidth(1, 6);
    content->addLayout(size, 0, 0);
    content->addWidget(patterns_heading_, 1, 0);
    content->addWidget(positions_heading_, 1, 2);
    content->addLayout(patterns, 2, 0);
    content->addWidget(positions_, 2, 2);
    content->addLayout(commands, 3, 0);
    lay_out(content, {save_, make_button("close", "close", this, [this] { close(); })});
    resize(640, 520);
}

int SeedingPatterns::drawsize() const
{
    return drawsize_->currentText().toInt();
}

void SeedingPatterns::load_patterns()
{
    // The choice goes first: from here on has_unsaved_work answers false, and the handlers that
    // need a pattern stop at pattern_chosen.
    pattern_.reset();
    positions_->show_seeds({});
    positions_heading_->clear();
    name_->clear();
    // Stays off until choose_pattern finds a pattern that may be changed.
    save_->setEnabled(false);
    patterns_heading_->setText(QString("seeding patterns for drawsize=%1").arg(drawsize()));
    std::vector<Line> lines;
    for (const SeedingPattern &pattern : seeding_patterns(program().init_db, drawsize()))
        lines.push_back(pattern_line(pattern));
    patterns_->set_lines(std::move(lines));
}

// The box shows the new size already when this runs, while pattern_ still belongs to the old one.
// If the director stays, the old size is put back with signals blocked, or this method would be
// called again. It relies on may_leave_work declining only while a pattern is chosen.
void SeedingPatterns::choose_drawsize()
{
    if (may_leave_work())
        return load_patterns();
    const QSignalBlocker quiet(drawsize_);
    drawsize_->setCurrentText(QString::number(pattern_->drawsize));
}

void SeedingPatterns::add_new()
{
    // Unsaved work is settled before the dialog opens, because each added pattern reloads the list
    // and so drops the choice.
    if (may_leave_work())
        add_seeding_patterns(this, drawsize(), [this] { load_patterns(); });
}

void SeedingPatterns::choose_pattern()
{
    // The list has moved to the clicked line, but pattern_ is still the former one, whose idx is
    // passed along with the list.
    if (pattern_ && !may_show_chosen(*patterns_, pattern_->idx))
        return;
    // Read anew, so the fields show what is stored now. If the row has gone in the meantime, the
    // whole list is out of date and is loaded again.
    pattern_ = read_seeding_pattern(program().init_db, patterns_->current_id());
    if (!pattern_)
        return load_patterns();
    name_->set_value(pattern_->name);
    positions_heading_->setText(QString("drawsize=%1(position,seeding)").arg(pattern_->drawsize));
    positions_->show_seeds(seeds_of_pattern(program().init_db, *pattern_));
    positions_->set_changeable(!pattern_->is_system);
    for (QWidget *control : std::initializer_list<QWidget *>{name_, rename_, delete_, save_})
        control->setEnabled(!pattern_->is_system);
}

bool SeedingPatterns::pattern_chosen(const QString &message) const
{
    if (!pattern_)
        show_message(message);
    return pattern_.has_value();
}

// A pattern without any seed is only "clear": saving that would wipe what is stored.
bool SeedingPatterns::has_new_seeds() const
{
    // Both sides have one entry for each position of the draw size, so the vectors can be compared
    // as a whole. The stored seeds are read from the database at each call.
    const Seeds &seeds = positions_->seeds();
    const bool is_empty = std::ranges::all_of(seeds, [](qint64 seed) { return seed == 0; });
    return !is_empty && seeds != seeds_of_pattern(program().init_db, *pattern_);
}

bool SeedingPatterns::has_new_name() const
{
    return !is_blank(name_->value()) && name_->value() != pattern_->name;
}

bool SeedingPatterns::has_unsaved_work() const
{
    // pattern_ is tested first, since has_new_seeds and has_new_name dereference it.
    return pattern_ && (has_new_seeds() || has_new_name() || positions_->has_typed_seed());
}

bool SeedingPatterns::save_work()
{
    // The typed seed is set before has_new_seeds is asked, or it would not be counted. A refusal
    // of the seed or the name ends the saving, and the work stays as it is.
    if (!positions_->set_typed_seed() || (has_new_name() && !rename()))
        return false;
    if (has_new_seeds())
        save_seeds();
    return true;
}

void SeedingPatterns::save_seeds()
{
    save_seeds_of_pattern(program().init_db, *pattern_, positions_->seeds());
}

void SeedingPatterns::set_default()
{
    if (!pattern_chosen() || !may_leave_work())
        return;
    // Taken before load_patterns empties pattern_. The list is sorted by idx, which a new default
    // doesn't change, so the same line still shows the same pattern afterwards.
    const int line = patterns_->line_of(pattern_->idx);
    make_default_pattern(program().init_db, *pattern_);
    load_patterns();
    patterns_->choose(line);
}

void SeedingPatterns::delete_pattern()
{
    if (!pattern_chosen("select seeding pattern to delete"))
        return;
    if (const QString refusal = delete_seeding_pattern(program().init_db, pattern_->idx); !refusal.isEmpty())
        return show_message(refusal);
    // Loads everything again, not just without the deleted line, since another pattern may have
    // become the default.
    load_patterns();
}

bool SeedingPatterns::rename()
{
    if (is_blank(name_->value())) {
        name_->setFocus();
        show_message("name required");
        return false;
    }
    if (!validate_chars(CharClass::SystemDisallow, *name_))
        return false;
    const QString refusal = rename_seeding_pattern(program().init_db, pattern_->idx, name_->value());
    if (!refusal.isEmpty()) {
        name_->type_anew();
        show_message(refusal);
        return false;
    }
    // Keeps pattern_ in step with the database: has_new_name turns false, and save_seeds writes
    // the new name with the seeds. Replacing the one line instead of loading the list keeps seeds
    // that aren't saved yet.
    pattern_->name = name_->value();
    patterns_->replace_line(patterns_->line_of(pattern_->idx), pattern_line(*pattern_));
    return true;
}
