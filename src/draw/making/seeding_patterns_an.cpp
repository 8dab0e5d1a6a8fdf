/*
 * A dialog that collects a draw size, a name and seeds, and stores them as a new pattern. The
 * seeds live in PatternPositions until save() passes them to add_seeding_pattern, which has the
 * last word on the name. After a success the caller's function runs, and the dialog stays open
 * with its entries for the next pattern.
 */
#include "draw/making/seeding_patterns_an.h"

#include "core/box_checks.h"
#include "core/program.h"
#include "core/text.h"
#include "draw/making/pattern_positions.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/dialog.h"

#include <QFormLayout>

namespace {

class SeedingPatternsAn : public Dialog {
public:
    SeedingPatternsAn(QWidget *caller, int drawsize, const std::function<void()> &added);

private:
    void lay_out_positions();
    void save();

    // Only a reference: the caller's function must outlive the dialog, which holds because exec()
    // returns before the argument goes away.
    const std::function<void()> &added_;
    QComboBox *drawsize_;
    TextBox *name_;
    PatternPositions *positions_;
};

SeedingPatternsAn::SeedingPatternsAn(QWidget *caller, int drawsize, const std::function<void()> &added)
    : Dialog("seeding_patterns_an", "new seeding pattern", caller),
      added_(added),
      drawsize_(make_choice("Combo1", pattern_drawsizes(), this)),
      name_(new TextBox("name", 32767, this, Holds::Name)),
      positions_(new PatternPositions("seeding of", this))
{
    auto *fields = new QFormLayout;
    fields->addRow("drawsize", drawsize_);
    fields->addRow("name", name_);
    auto *content = new QVBoxLayout;
    content->addLayout(fields);
    content->addWidget(make_label("", "(position,seeding)", this));
    content->addWidget(positions_, 1);
    lay_out(content, {make_main_button("save", "save", this, [this] { save(); }),
                      make_button("close", "close", this, [this] { close(); })});
    name_->setFocus();

    // Chosen before the signal is connected, so the positions are laid out once, by the direct
    // call below. That call is needed in any case, as no signal comes if the size was current
    // already.
    drawsize_->setCurrentText(QString::number(drawsize));
    on(drawsize_, &QComboBox::currentIndexChanged, this, [this] { lay_out_positions(); });
    lay_out_positions();
}

// Starts over with zeros, so a change of the draw size drops the seeds entered so far.
void SeedingPatternsAn::lay_out_positions()
{
    positions_->show_seeds(Seeds(drawsize_->currentText().toUInt()));
}

void SeedingPatternsAn::save()
{
    // The trimmed name goes back into the box, so that the checks, the database and the director
    // all have the same text.
    name_->set_value(trim_blanks(name_->value()));
    if (name_->value().isEmpty()) {
        name_->setFocus();
        return show_message("name required");
    }
    // A seed that is typed but not yet set is put on its position first, or it would be missing
    // from the saved pattern. If it is refused, nothing is saved.
    if (!validate_chars(CharClass::SystemDisallow, *name_) || !positions_->set_typed_seed())
        return;
    const QString refusal = add_seeding_pattern(program().init_db, name_->value(), positions_->seeds());
    if (!refusal.isEmpty()) {
        name_->type_anew();
        return show_message(refusal);
    }
    added_();
}

} // namespace

void add_seeding_patterns(QWidget *caller, int drawsize, const std::function<void()> &added)
{
    SeedingPatternsAn(caller, drawsize, added).exec();
}
