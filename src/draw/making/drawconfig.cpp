/*
 * Lets the user edit what an event's draw is made from: its type, three lists of entries and the
 * numbers of wildcards and qualifiers. init loads setup_ and fills the controls, and has to
 * succeed before anything else is of use. The buttons change setup_ and show the affected lists
 * again; nothing is stored until save_work, except that removed entries are deleted at once.
 * loaded_ holds the texts shown when the setup was last in step with the database, and
 * has_unsaved_work compares the present texts with it. Where the event has a draw, the editing
 * controls are disabled and loaded_ stays empty.
 */
#include "draw/making/drawconfig.h"

#include "core/box_checks.h"
#include "core/losses.h"
#include "core/numbers.h"
#include "core/program.h"
#include "core/text.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/second_click.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"

// The remove buttons are made from players_ and reserves_, so the class has to declare these two
// before them: members are initialised in the order of their declaration.
DrawConfig::DrawConfig(QWidget *caller)
    : Dialog("drawconfig", {}, caller),
      type_(make_choice("Combo4",
                        {"ko", "rr-allocate points,scores locked", "rr-a win is a point,scores open",
                         "rr-allocate points,scores open"}, // in the order of the scoring modes
                        this)),
      seeds_(new EntryGroupList("seeds", &DrawSetup::seeds,
                                {"dList1", "numberofseeds", "Label12", "Label4", "list4click1", "Command8"},
                                this)),
      players_(new EntryGroupList("players", &DrawSetup::players,
                                  {"dlist2", "numberofplayers", "star", "nostar", "Command12", "Command9"},
                                  this)),
      reserves_(new EntryGroupList(
          "reserves", &DrawSetup::reserves,
          {"dlist3", "numberofexcludes", "Label14", "Label13", "Command15", "Command13"}, this)),
      drawsize_(make_label("thedrawsize", {}, this)),
      read_only_notice_(make_label("Label10", "delete draw to edit draw configuration", this)),
      remove_players_(make_remove_button("Command11", players_)),
      remove_reserves_(make_remove_button("Command14", reserves_))
{
    arrange();
    read_only_notice_->hide();
    on(type_, &QComboBox::currentIndexChanged, this, [this](int item) { choose_type(item); });
    // event_ is filled later, by init, so the name is read when the texts are asked for.
    for (EntryGroupList *entries : {seeds_, players_, reserves_})
        show_lines_on_right_click(entries->list(), [this, who = entries->heading()] {
            return ListTexts{who, who + ".txt", who + " for " + event_.eventname};
        });
}

void DrawConfig::arrange()
{
    auto *up = make_small_button("Command24", "u", "up", this, [this] { move_seed(-1); });
    auto *down = make_small_button("Command22", "d", "down", this, [this] { move_seed(1); });
    for (QPushButton *step : {up, down}) {
        take_each_press(step);
        seeds_->add_button(step);
    }
    players_->add_button(remove_players_);
    reserves_->add_button(remove_reserves_);
    auto *save_button = make_main_button("Command1", "save", this, [this] {
        if (save_work())
            close();
    });
    save_button->setToolTip("Save Player Configuration");
    // make_read_only disables what is in editing_; make_moves and make_places add their buttons to
    // it as well.
    editing_ << save_button << remove_players_ << up << down << type_;

    auto *entries = new QVBoxLayout;
    entries->addWidget(seeds_, 1);
    entries->addLayout(make_moves(seeds_, "Command3", "Command23", players_));
    entries->addWidget(players_, 1);
    entries->addLayout(make_moves(players_, "Command17", "Command19", reserves_));
    entries->addWidget(reserves_, 1);

    auto *draw = new QFormLayout;
    draw->addRow("draw type", type_);
    wildcards_ =
        make_places(draw, "wildcards", &DrawSetup::wildcards, {"Text1", "Label1", "Command4", "Command6"});
    qualifiers_ =
        make_places(draw, "qualifiers", &DrawSetup::qualifiers, {"Text2", "Label2", "Command5", "Command7"});
    draw->addRow("draw size", drawsize_);
    draw->addRow(read_only_notice_);

    auto *content = new QHBoxLayout;
    content->addLayout(entries, 1);
    content->addSpacing(12);
    content->addLayout(draw);
    lay_out(content, {save_button, make_button("Command2", "close", this, [this] { close(); })});
    resize(680, 660);
}

QLayout *DrawConfig::make_moves(EntryGroupList *above, const char *up, const char *down,
                                EntryGroupList *below)
{
    auto *row = new QHBoxLayout;
    row->addStretch();
    // The lambdas capture by value: above and below are parameters and are gone when a button is
    // pressed.
    for (QPushButton *button :
         {make_small_button(up, "U", "up", this, [=, this] { move(below, above); }),
          make_small_button(down, "D", "down", this, [=, this] { move(above, below); })}) {
        row->addWidget(button);
        editing_ << button;
    }
    row->addStretch();
    return row;
}

DrawConfig::Places DrawConfig::make_places(QFormLayout *form, const QString &caption,
                                           qint64 DrawSetup::*count, const std::array<const char *, 4> &names)
{
    const auto [typed_name, set_name, set_button_name, clear_name] = names;
    // count points to a member of DrawSetup, so the same code serves wildcards and qualifiers. The
    // struct is copied into each lambda, since this local one ends with the call.
    const Places places{count, new TextBox(typed_name, 32767, this, Holds::Value),
                        make_label(set_name, {}, this)};
    auto *set = make_small_button(set_button_name, "set", "set number of " + caption, this,
                                  [this, places] { set_places(places); });
    auto *clear = make_small_button(clear_name, "clr", "clear " + caption, this, [this, places] {
        places.typed->set_value("0");
        set_places(places);
    });
    on(places.typed, &TextBox::returnPressed, this, [this, places] { set_places(places); });
    for (QPushButton *button : {set, clear}) {
        button->setFocusPolicy(Qt::ClickFocus); // typing in the box is enough
        editing_ << button;
    }

    auto *row = new QHBoxLayout;
    row->addWidget(places.typed, 1);
    row->addWidget(set);
    row->addWidget(clear);
    row->addWidget(places.set);
    form->addRow(caption, row);
    return places;
}

QPushButton *DrawConfig::make_remove_button(const char *name, EntryGroupList *from)
{
    return make_small_button(name, "re", "remove entries", this, [this, from] { remove_selected(from); });
}

bool DrawConfig::init(qint64 eid)
{
    const std::optional<Event> event = read_event(program().db, eid);
    if (!event) {
        show_message("event not found");
        return false;
    }
    event_ = *event;
    setup_ = read_draw_setup(program().db, eid);
    setWindowTitle("draw config: " + event_.eventname);
    for (const Places &places : {wildcards_, qualifiers_}) {
        places.typed->set_value(QString::number(setup_.*places.count));
        places.set->setText(places.typed->value());
    }
    show_type();
    show_entries();

    const ShownDraw &shown_draw = program().shown_draw;
    // A draw that is on show locks the setup even if the event isn't marked as drawn. loaded_ then
    // stays empty, and has_unsaved_work is false whatever the controls show.
    if (event_.drawdone || (shown_draw.is_shown && shown_draw.eid == eid))
        make_read_only();
    else
        loaded_ = shown();
    if (event_.singdobs == "doubles")
        for (QPushButton *button : {remove_players_, remove_reserves_}) {
            button->setEnabled(false);
            button->setToolTip("cannot remove entries for doubles,use resolve tool");
        }
    return true;
}

// A round robin without a known scoring mode is none of the types, and stays as it is until one is chosen.
void DrawConfig::show_type()
{
    // Without the blocker the change of index would call choose_type and overwrite the setup just
    // read: a round robin with pts 0 shows item -1, and choose_type would store -1 as its pts.
    const QSignalBlocker quiet(type_);
    const bool is_knockout = setup_.drawtype != "rr";
    type_->setCurrentIndex(is_knockout ? 0 : setup_.pts == 0 ? -1 : static_cast<int>(setup_.pts));
}

void DrawConfig::make_read_only()
{
    for (QWidget *control : editing_)
        control->setEnabled(false);
    read_only_notice_->show();
}

void DrawConfig::choose_type(int item)
{
    // The item's number is the scoring mode itself: item 2 gives "rr" with pts 2, item 0 gives
    // "ko" with pts 0.
    setup_.drawtype = item == 0 ? "ko" : "rr";
    setup_.pts = item;
    show_drawsize();
}

void DrawConfig::show_entries()
{
    for (EntryGroupList *entries : {seeds_, players_, reserves_})
        entries->show_entries(setup_);
    show_drawsize();
}

void DrawConfig::show_drawsize()
{
    drawsize_->setText(drawsize_text(setup_));
}

void DrawConfig::move(EntryGroupList *from, EntryGroupList *to)
{
    const BusyPointer busy;
    // The selected line numbers serve as indices into the group in setup_, so a list has to show
    // its group in the same order and without gaps.
    move_entries(setup_, from->group(), to->group(), from->list()->selected());
    from->show_entries(setup_);
    to->show_entries(setup_);
    show_drawsize();
}

void DrawConfig::move_seed(int by)
{
    LineList *list = seeds_->list();
    const int line = list->current(), target = line + by;
    if (line < 0 || target < 0 || target >= list->count())
        return;
    swap_seeds(setup_, line, target);
    seeds_->show_entries(setup_);
    // The selection follows the seed, so a further press moves the same one on.
    list->select_quietly(target);
}

void DrawConfig::set_places(const Places &places)
{
    if (is_blank(places.typed->value()))
        places.typed->set_value("0");
    if (!validate_integer(*places.typed))
        return;
    // Converted after validate_integer has accepted the text. A number above 128 leaves setup_,
    // the label and the draw size as they were.
    const qint64 count = whole_number(places.typed->value());
    if (count > 128) {
        places.typed->type_anew();
        return show_message("max value=128");
    }
    places.set->setText(places.typed->value());
    setup_.*places.count = count;
    show_drawsize();
}

void DrawConfig::remove_selected(EntryGroupList *from)
{
    if (!from->is_any_selected())
        return;
    if (const QString refusal = program().shown_draw.refuse_removal(event_.eid); !refusal.isEmpty())
        return show_message(refusal);
    const Losses losses = Losses().add(std::ssize(from->list()->selected()), "player");
    if (!confirm("This will remove " + losses.text() + " from this event,continue?"))
        return;
    const BusyPointer busy;
    // Asked before the removal, which changes the lists and so would itself look like an unsaved
    // edit. With other edits pending the old loaded_ is kept, and they still count as unsaved.
    const bool was_changed = has_unsaved_work();
    remove_entries(program().db, setup_, from->list()->selected_ids());
    show_entries();
    if (loaded_ && !was_changed) // who is removed is so without "save"
        loaded_ = shown();
    emit program().changes.entries_changed(event_.eid);
}

QStringList DrawConfig::shown() const
{
    // The typed numbers are taken, not those in setup_, so a number typed but not yet set counts
    // as unsaved. Each list becomes one text, so a changed order shows as well as a missing entry.
    QStringList all{type_->currentText(), wildcards_.typed->value(), qualifiers_.typed->value()};
    for (const EntryGroupList *entries : {seeds_, players_, reserves_})
        all << entries->list()->texts().join('\n');
    return all;
}

bool DrawConfig::has_unsaved_work() const
{
    return loaded_ && shown() != *loaded_;
}

bool DrawConfig::save_work()
{
    // Works on a copy: the typed numbers go in even if "set" was never pressed, and a refusal
    // leaves setup_ as it was.
    DrawSetup saved = setup_;
    for (const Places &places : {wildcards_, qualifiers_}) {
        if (is_blank(places.typed->value()))
            places.typed->set_value("0");
        if (!validate_integer(*places.typed))
            return false;
        saved.*places.count = whole_number(places.typed->value());
    }
    if (const QString refusal = refuse_draw_setup(saved); !refusal.isEmpty()) {
        show_message(refusal);
        return false;
    }

    const BusyPointer busy;
    save_draw_setup(program().db, saved);
    // Comes before the signal and before the save button closes the dialog, so that
    // has_unsaved_work is false by then.
    loaded_ = shown();
    emit program().changes.entries_changed(event_.eid);
    return true;
}
