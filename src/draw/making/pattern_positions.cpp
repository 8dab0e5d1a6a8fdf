/*
 * Shows one line for each position and keeps the seeds behind the lines in seeds_, where line n
 * belongs to index n. A click on a line brings its seed into the box; "set" or the return key
 * checks the text and writes it to both seeds_ and the list. Nothing here touches the database:
 * the owner hands seeds in with show_seeds and reads them back with seeds().
 */
#include "draw/making/pattern_positions.h"

#include "core/box_checks.h"
#include "core/numbers.h"
#include "core/text.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"

#include <QBoxLayout>

QStringList pattern_drawsizes()
{
    return {"4", "8", "16", "32", "64", "128"};
}

static QString position_text(size_t position, qint64 seed)
{
    return QString("%1,%2").arg(position).arg(seed);
}

// "clear" puts 0 on every position but keeps their number, as a new Seeds of the same size is
// filled with zeros.
PatternPositions::PatternPositions(const QString &subject, QWidget *parent)
    : QWidget(parent),
      subject_(subject),
      list_(new LineList("List2", this)),
      seed_(new TextBox("Text1", 32767, this, Holds::Value)),
      set_(make_button("set", "set", this, [this] { set_seed(); })),
      clear_(make_button("clear", "clear", this, [this] { show_seeds(Seeds(seeds_.size())); }))
{
    on(list_, &LineList::line_clicked, this,
       [this](int line) { seed_->set_value(QString::number(seeds_.at(static_cast<size_t>(line)))); });
    on(seed_, &TextBox::returnPressed, this, [this] { set_->click(); });

    seed_->setMinimumWidth(60);
    auto *row = new QHBoxLayout;
    row->addWidget(make_label("", "seed", this));
    row->addWidget(seed_, 1);
    row->addWidget(set_);
    row->addWidget(clear_);
    auto *column = new QVBoxLayout(this);
    column->setContentsMargins({});
    column->addWidget(list_, 1);
    column->addLayout(row);
}

void PatternPositions::show_seeds(const Seeds &seeds)
{
    seeds_ = seeds;
    seed_->clear();
    std::vector<Line> lines;
    for (const qint64 seed : seeds_)
        lines.push_back({position_text(lines.size() + 1, seed)});
    list_->set_lines(std::move(lines));
}

void PatternPositions::set_changeable(bool changeable)
{
    set_->setEnabled(changeable);
    clear_->setEnabled(changeable);
}

// Without a chosen line, with "set" disabled or with a blank box there is nothing to lose.
// Otherwise the text is compared with the stored seed as it would be written.
bool PatternPositions::has_typed_seed() const
{
    const int line = list_->current();
    return line >= 0 && set_->isEnabled() && !is_blank(seed_->value()) &&
           seed_->value() != QString::number(seeds_.at(static_cast<size_t>(line)));
}

// Calls set_seed only for a changed text, because refuse_seed would count the seed that the
// position itself holds as already defined.
bool PatternPositions::set_typed_seed()
{
    return !has_typed_seed() || set_seed();
}

bool PatternPositions::set_seed()
{
    const int line = list_->current();
    if (line < 0 || seed_->value().isEmpty()) {
        show_message(line < 0 ? "select position" : "value required");
        return false;
    }
    if (!validate_integer(*seed_))
        return false;
    const qint64 seed = whole_number(seed_->value());
    if (const QString refusal = refuse_seed(seeds_, seed, subject_); !refusal.isEmpty()) {
        seed_->type_anew();
        show_message(refusal);
        return false;
    }
    // Writes the number back in plain form, so that has_typed_seed finds the box equal to the
    // stored seed from now on.
    seed_->set_value(QString::number(seed));
    seeds_.at(static_cast<size_t>(line)) = seed;
    list_->replace_line(line, {position_text(static_cast<size_t>(line) + 1, seed)});
    return true;
}
