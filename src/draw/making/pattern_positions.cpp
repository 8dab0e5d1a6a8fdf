#include "draw/making/pattern_positions.h"

#include "core/box_checks.h"
#include "core/numbers.h"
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

void PatternPositions::set_seed()
{
    const int line = list_->current();
    if (line < 0)
        return show_message("select position");
    if (seed_->value().isEmpty())
        return show_message("value required");
    if (!validate_integer(*seed_))
        return;
    const qint64 seed = whole_number(seed_->value());
    if (const QString refusal = refuse_seed(seeds_, seed, subject_); !refusal.isEmpty())
        return show_message(refusal);
    seed_->set_value(QString::number(seed));
    seeds_.at(static_cast<size_t>(line)) = seed;
    list_->replace_line(line, {position_text(static_cast<size_t>(line) + 1, seed)});
}
