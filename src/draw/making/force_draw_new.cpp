/*
 * Lets the user put an event's entries on the positions of a first round. Actions change `config_`
 * first, then show_config() rebuilds both lists from it, so a line number is also an index into
 * the matching vector. Choosing a draw size or pressing reset starts again from byes and the
 * default seeds. The texts of the positions, kept when loading and saving, tell whether there is
 * unsaved work.
 */
#include "draw/making/force_draw_new.h"

#include "core/losses.h"
#include "core/program.h"
#include "core/setting_box.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"
#include "shell/search.h"

#include <QGridLayout>
#include <QKeyEvent>

// Position 5 with seed 3 and Ann on it reads "(5)[s3]Ann"; without a seed or an entry it reads
// "(5)[]bye". has_unsaved_work() compares these texts, so only what they show can count as a
// change.
static Line position_line(qint64 number, const ForcedPosition &position)
{
    const QString seed = position.seed == 0 ? QString("[]") : QString("[s%1]").arg(position.seed);
    return {QString("(%1)").arg(number) + seed + (position.entry ? position.entry->name : "bye"), number};
}

ForceDrawNew::ForceDrawNew(QWidget *caller)
    : Dialog("force_draw_new", "force draw", caller),
      drawsize_(make_choice("Combo1", {"2", "4", "8", "16", "32", "64", "128"}, this)),
      entry_count_(make_label("Label3", {}, this)),
      entries_(new LineList("List1", this)),
      positions_(new LineList("List2", this)),
      insert_(make_button("Command1", "insert>", this, [this] { insert(); })),
      remove_(make_button("Command3", "<remove", this, [this] { remove(); })),
      mirror_(make_button("Command7", "mirror>", this, [this] { mirror(); })),
      ignore_seeding_(make_setting_box("Check1", "ignore seeding", "force_draw_ignore_seeding", this))
{
    arrange();
    // Leaves no size chosen until init() has read the configuration. Done before the signal is
    // connected, so it sets nothing off.
    drawsize_->setCurrentIndex(-1);
    on(drawsize_, &QComboBox::currentIndexChanged, this, [this] { lay_out_positions(); });
    on(entries_, &LineList::line_clicked, this,
       [this](int line) { entries_->setToolTip(plain_tip(entries_->text(line))); });
    // A key press goes to the control that has the focus, so the filter has to sit on each child
    // as well as on the dialog. This comes after arrange(), because findChildren() finds only the
    // controls that exist by now.
    installEventFilter(this);
    for (QWidget *control : findChildren<QWidget *>())
        control->installEventFilter(this);
}

void ForceDrawNew::arrange()
{
    // show_config() hides this button as soon as somebody is placed; keeping its space stops the
    // others from jumping.
    keep_space_when_hidden(mirror_);
    for (LineList *list : {entries_, positions_})
        list->setMinimumSize(240, 280);
    auto *size = new QHBoxLayout;
    size->addWidget(make_label("Label2", "target draw size", this));
    size->addWidget(drawsize_);
    size->addWidget(make_button("Command9", "reset", this, [this] { lay_out_positions(); }));
    size->addStretch();
    size->addWidget(ignore_seeding_);

    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("Label1", "players (excluding reserves)", this));
    heading->addWidget(entry_count_);
    heading->addStretch();
    auto *moves = new QVBoxLayout;
    moves->addStretch();
    moves->addWidget(insert_);
    moves->addWidget(make_label("Label4", "space bar", this), 0, Qt::AlignHCenter);
    moves->addWidget(remove_);
    moves->addWidget(make_label("Label5", "z key", this), 0, Qt::AlignHCenter);
    moves->addWidget(mirror_);
    moves->addStretch();

    auto *under_entries = new QHBoxLayout;
    under_entries->addWidget(make_button("Command2", "search", this, [this] { search(this, *entries_); }));
    under_entries->addWidget(
        make_button("Command8", "order by insertion order", this, [this] { order_as_entered(); }));
    under_entries->addStretch();

    auto *grid = new QGridLayout;
    grid->addLayout(heading, 0, 0);
    grid->addWidget(entries_, 1, 0);
    grid->addLayout(moves, 1, 1);
    grid->addWidget(positions_, 1, 2);
    grid->addLayout(under_entries, 2, 0);
    grid->addWidget(make_button("Command6", "search", this, [this] { search(this, *positions_); }), 2, 2,
                    Qt::AlignLeft);
    grid->setColumnStretch(0, 1);
    grid->setColumnStretch(2, 1);

    auto *content = new QVBoxLayout;
    content->addLayout(size);
    content->addLayout(grid, 1);
    lay_out(content, {make_main_button("Command4", "save", this,
                                       [this] {
                                           if (save_work())
                                               show_done();
                                       }),
                      make_button("Command5", "close", this, [this] { close(); })});
    resize(720, 620);
}

bool ForceDrawNew::init(qint64 eid)
{
    config_ = read_force_draw_config(program().db, eid);
    show_drawsize();
    show_config();
    // Taken after show_config() has filled the list, so that a configuration just opened counts as
    // unchanged.
    stored_ = positions_->texts();
    return true;
}

void ForceDrawNew::show_drawsize()
{
    // Without the blocker the new index would call lay_out_positions(), which would replace the
    // positions just loaded with byes.
    const QSignalBlocker quiet(drawsize_);
    // findText() gives -1 for a number that isn't among the choices, such as 0 when nothing is
    // stored, and the box then shows no size.
    drawsize_->setCurrentIndex(drawsize_->findText(QString::number(config_.positions.size())));
}

bool ForceDrawNew::eventFilter(QObject *control, QEvent *event)
{
    if (event->type() != QEvent::KeyPress)
        return Dialog::eventFilter(control, event);
    const auto *key = static_cast<QKeyEvent *>(event);
    const bool is_enter = key->key() == Qt::Key_Return || key->key() == Qt::Key_Enter;
    // Goes by the text typed, so "z" removes but a capital "Z" passes through.
    QPushButton *button = key->text() == " " ? insert_ : key->text() == "z" ? remove_ : nullptr;
    if (button)
        button->click();
    else if (is_enter && control == ignore_seeding_)
        ignore_seeding_->click(); // the space bar, which would turn it over, has other work here
    else
        return Dialog::eventFilter(control, event);
    // Swallows the key, so that a space doesn't also press the button or turn over the box that
    // has the focus.
    return true;
}

void ForceDrawNew::lay_out_positions()
{
    // "reset" can be pressed while no size is chosen; there is nothing to lay out then.
    if (drawsize_->currentIndex() < 0)
        return;
    const Losses losses = Losses().add(config_.placed(), "placed entry", "placed entries");
    // When the user declines, the box may already show the new size, so it is set back to that of
    // the positions still held.
    if (losses.things() > 1 && !confirm("This will clear " + losses.text() + ",continue?"))
        return show_drawsize();
    lay_out_byes(program().db, config_, default_seeds(program().init_db, drawsize_->currentText().toInt()));
    show_config();
}

void ForceDrawNew::show_config()
{
    std::vector<Line> entries, positions;
    for (const ForcedEntry &entry : config_.waiting)
        entries.push_back({entry.name, entry.ent_idx});
    // size() is the number of lines made so far, so the first position is numbered 1, although
    // place() and clear() count from 0.
    for (const ForcedPosition &position : config_.positions)
        positions.push_back(position_line(static_cast<qint64>(positions.size()) + 1, position));
    entries_->reload(std::move(entries));
    positions_->reload(std::move(positions));
    entry_count_->setNum(entries_->count());
    // "mirror" is offered only while nobody is placed, since place_in_order() overwrites positions
    // without looking at who stands there.
    mirror_->setVisible(config_.placed() == 0);
}

void ForceDrawNew::insert()
{
    // Both lines must be checked before place(): a negative one would turn into a huge index
    // there, and at() would throw.
    const int entry = entries_->current(), position = positions_->current();
    if (entry < 0)
        return show_message("select player on left");
    if (position < 0)
        return show_message("select position on right");
    config_.place(entry, position);
    show_config();
}

void ForceDrawNew::remove()
{
    const int position = positions_->current();
    if (position < 0)
        return show_message("select position on right");
    config_.clear(position);
    show_config();
}

void ForceDrawNew::mirror()
{
    if (config_.waiting.empty())
        return show_message("select players");
    config_.place_in_order();
    show_config();
}

void ForceDrawNew::order_as_entered()
{
    // Only the waiting are read again, and against the positions in memory, so placements not
    // saved yet are kept.
    list_waiting(program().db, config_, EntryOrder::AsEntered);
    show_config();
}

// Without anybody on a position there is nothing to lose: saving that would only wipe what is stored.
bool ForceDrawNew::has_unsaved_work() const
{
    // As texts are compared, taking an entry off and putting it back on the same position leaves
    // nothing to save.
    return config_.placed() > 0 && positions_->texts() != stored_;
}

bool ForceDrawNew::save_work()
{
    const BusyPointer busy;
    // Ignoring the seeds affects only what is stored. `config_` and the list keep theirs, so
    // saving again with the box off stores them after all.
    save_force_draw_config(program().db, config_,
                           ignore_seeding_->isChecked() ? PositionSeeds::Ignored : PositionSeeds::Stored);
    stored_ = positions_->texts();
    return true;
}
