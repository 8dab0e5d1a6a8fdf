/*
 * Builds a doubles team from two names picked in the grid. A pick goes through `pick`, which puts
 * the name into the place marked as next, moves the mark to the other place and may go straight on
 * to `make`. That hands both raw players to `make_team`, and only after a success takes the names
 * in the grid, empties the places and emits the signals. Places get and lose their names through
 * `fill` alone, which keeps the states in the grid in step with them. `set_event` has to come
 * before a team is made.
 */
#include "doubles/team_by_hand.h"

#include "core/names.h"
#include "core/program.h"
#include "core/setting_box.h"
#include "doubles/teams.h"
#include "events/late_entries.h"
#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"

#include <QTextDocument>

TeamByHand::TeamByHand(RawEntryGrid *grid, QWidget *parent)
    : QWidget(parent),
      grid_(grid),
      layout_(new QGridLayout(this)),
      auto_complete_(make_setting_box("Check1", "auto complete", "resolve_autocomplete", this))
{
    layout_->setContentsMargins({});
    layout_->setColumnStretch(1, 1);
    add_place(0, "player 1", "Command5", "Command7");
    add_place(1, "player 2", "Command6", "Command8");
    layout_->addWidget(auto_complete_, 2, 0, 1, 2, Qt::AlignLeft);
    layout_->addWidget(make_button("Command2", "resolve", this, [this] { make(); }), 2, 2, 1, 2);
    // Needs both labels, for it switches the one on and the other off.
    set_next(0);
}

void TeamByHand::add_place(int place, const char *caption, const char *clear, const char *details)
{
    const QByteArray name = "Label2_" + QByteArray::number(place + 1);
    auto *label = new Switch(name, {}, Switch::Look::Flag, this);
    label->setAlignment(Qt::AlignLeft | Qt::AlignVCenter);
    label->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed); // a long name doesn't widen the window
    label->setFrameStyle(QFrame::Panel | QFrame::Sunken);           // a plain frame has the text's colour
    label->setContextMenuPolicy(Qt::CustomContextMenu);
    places_[place].label = label;
    // Switching a label off marks the other place, so one of them is next: for place 1, off leads
    // to 1 - 1 = 0.
    on(label, &Switch::switched, this,
       [this, place](bool is_next) { set_next(is_next ? place : 1 - place); });
    on(label, &QWidget::customContextMenuRequested, this, [this, place] { fill(place, {}); });

    layout_->addWidget(make_label(place == 0 ? "Label4" : "Label5", caption, this), place, 0);
    layout_->addWidget(label, place, 1);
    layout_->addWidget(make_small_button(clear, "clr", "clear", this, [this, place] { fill(place, {}); }),
                       place, 2);
    layout_->addWidget(make_small_button(details, "pd", "player details", this,
                                         [this, place] {
                                             if (places_[place].name)
                                                 PlayersFsSmall::init1(name_in(place));
                                         }),
                       place, 3);
}

void TeamByHand::set_next(int place)
{
    next_ = place;
    for (const int each : {0, 1})
        places_[each].label->set_on(each == place);
}

QString TeamByHand::name_in(int place) const
{
    return places_[place].name ? grid_->player(*places_[place].name).name : QString();
}

bool TeamByHand::holds(int place, const QString &name) const
{
    return places_[place].name && same_name(name_in(place), name);
}

void TeamByHand::fill(int place, const std::optional<RawEntryGrid::Name> &name)
{
    auto &[label, earlier] = places_[place];
    // Only a name that is still Picked becomes Free again; one that has got another state since
    // then keeps it.
    if (earlier && grid_->player(*earlier).state == RawPlayer::Picked)
        grid_->set_state(*earlier, RawPlayer::Free);
    // `earlier` refers to the place's own name, so from here on `name_in` gives the new one, or an
    // empty text.
    earlier = name;
    if (name)
        grid_->set_state(*name, RawPlayer::Picked);

    const QString text = name_in(place);
    label->setText(text);
    label->setToolTip(plain_tip(text));
    QPalette colours = label->palette();
    colours.setColor(QPalette::Base, Qt::white);
    for (const auto role : {QPalette::Text, QPalette::WindowText})
        colours.setColor(role, name ? sex_colour(grid_->player(*name)) : QColor(Qt::black));
    label->setPalette(colours);
}

void TeamByHand::clear()
{
    for (const int place : {0, 1})
        fill(place, {});
}

void TeamByHand::pick(const RawEntryGrid::Name &name)
{
    const RawPlayer &player = grid_->player(name);
    if (!player.can_be_picked())
        return;
    // Compared by name and not by where it stands in the grid, so a player who is listed twice
    // can't fill both places.
    if (holds(1 - next_, player.name))
        return show_message("player already selected");
    if (holds(next_, player.name))
        return;
    fill(next_, name);
    set_next(1 - next_);
    // `next_` is the other place by now. The first pick finds it empty and waits; the second finds
    // it filled, and the team is complete.
    if (auto_complete_->isChecked() && places_[next_].name)
        make();
}

void TeamByHand::make()
{
    const auto &first = places_[0].name, &second = places_[1].name;
    if (!first && !second)
        return show_message("doubles team requires 2 players");
    if (!first || !second)
        return show_message("add another player");

    const TeamAnswer answer = make_team(program().db, eid_, grid_->player(*first), grid_->player(*second));
    // Comes before the look at the refusal, since a refused team may have added players too.
    if (answer.players_added > 0)
        emit program().changes.players_changed();
    // The places stay filled, so one name can be replaced and the team tried again.
    if (answer.team.isEmpty())
        return show_message(answer.refusal.join('\n'));
    // Before `clear`, which empties the places that `name_in` reads.
    for (const int place : {0, 1})
        grid_->take(name_in(place));
    clear();
    emit program().changes.entries_changed(eid_);
    emit team_made(answer.team);
    const QString reserves = as_reserves(program().db, eid_, program().shown_draw);
    if (!reserves.isEmpty())
        show_message(answer.team + " resolved" + reserves);
}
