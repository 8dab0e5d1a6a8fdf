/*
 * Shows the unscheduled matches or the clipboard in one place, by turning three stacks of pages
 * together: the states, the lists and the holds. Page 0 belongs to the unscheduled matches and
 * page 1 to the clipboard; the page of lists_ tells which is shown. Both lists get their matches
 * through source_at, with the chosen event, but switching by itself loads nothing. Call prepare()
 * before use, since it fills the events and sets the first page.
 */
#include "schedule/board/top_lists.h"

#include "core/program.h"
#include "platform/controls/choices.h"
#include "schedule/board/board_columns.h"
#include "schedule/board/board_lists.h"
#include "schedule/board/reports.h"
#include "schedule/match_buttons.h"

#include <QBoxLayout>

namespace {

using EventMatches = ListedMatches (*)(Database &db, qint64 eid, const StateFilters &filters);

MatchSource source_at(const DayCourt &place, EventMatches matches,
                      const std::function<qint64()> &chosen_event)
{
    // The event is read when this outer function is called and copied, with the filters, into the
    // inner one, so a later choice does not change a query already made up. chosen_event itself is
    // copied too, as the caller's function object is only a temporary.
    return {[matches, chosen_event](const StateFilters &filters) -> ListMatches {
                return
                    [matches, eid = chosen_event(), filters] { return matches(program().db, eid, filters); };
            },
            [place](const std::vector<qint64> &sids) { return lines_at(program().db, place, sids); },
            [place](qint64 sid) {
                return listed_match_details(program().db, program().config.words(), place, sid);
            }};
}

} // namespace

void colour_control(QWidget *control, const QColor &back)
{
    // An invalid colour leaves this palette without settings, and Qt then takes the control's
    // colours from its parent or the application again.
    QPalette colours;
    if (back.isValid()) {
        for (const auto role : {QPalette::Button, QPalette::Base})
            colours.setColor(role, back);
        for (const auto role : {QPalette::ButtonText, QPalette::Text})
            for (const auto group : {QPalette::Active, QPalette::Inactive})
                colours.setColor(group, role, Qt::black);
    }
    control->setPalette(colours);
}

// holds_ has the outer parent, since it is not laid out here but handed out by hold().
TopLists::TopLists(QWidget *parent)
    : QWidget(parent),
      switch_(make_small_button("Label26", "cb", "load court", this,
                                [this] { switch_to(!clipboard_is_shown()); })),
      refresh_(make_small_button("Command3", "rf", "refresh schedule", this, [this] { shown().load(); })),
      order_by_added_(
          make_small_button("Command45", "oa", "order by added", this, [this] { load_as_added(); })),
      events_(make_narrow_choice("Combo5", 10, this)),
      unscheduled_(new MatchList(
          unscheduled_list_shape(),
          source_at(unscheduled_place, unscheduled_matches, [this] { return chosen_event(); }), this)),
      clipboard_(new MatchList(
          clipboard_list_shape(),
          source_at(clipboard_place, clipboard_matches, [this] { return chosen_event(); }), this)),
      menu_(new ListMenu(
          "Combo3", ListMenu::Use::Hidden,
          [this] {
              const TopList kind = clipboard_is_shown() ? TopList::Clipboard : TopList::Unscheduled;
              return ReportedList{shown().list(), top_list_report(kind)};
          },
          this)),
      states_(new QStackedWidget(this)),
      lists_(new QStackedWidget(this)),
      holds_(new QStackedWidget(parent))
{
    arrange();
    // activated comes only from a choice by the user, not from setCurrentIndex, so methods that
    // set the entry must load the list themselves.
    on(events_, &QComboBox::activated, this, [this] { unscheduled_->load(); });
    for (const MatchList *list : {unscheduled_, clipboard_})
        on(list->list(), &LineList::right_clicked, this, [this] { menu_->show(); });
}

void TopLists::arrange()
{
    const auto stack = [](QStackedWidget *both, QWidget *of_unscheduled, QWidget *of_clipboard) {
        both->addWidget(of_unscheduled);
        both->addWidget(of_clipboard);
    };
    stack(states_, unscheduled_->states(), clipboard_->states());
    stack(lists_, unscheduled_, clipboard_);
    stack(holds_, unscheduled_->hold(), clipboard_->hold());
    for (QStackedWidget *small : {states_, holds_})
        small->setSizePolicy(QSizePolicy::Fixed, QSizePolicy::Fixed);

    keep_space_when_hidden(order_by_added_);

    auto *strip = new QHBoxLayout;
    strip->addWidget(switch_);
    strip->addWidget(events_, 1);
    strip->addWidget(refresh_);
    strip->addWidget(states_);
    strip->addWidget(order_by_added_);
    strip->addWidget(menu_);
    auto *all = new QVBoxLayout(this);
    all->setContentsMargins({});
    all->addLayout(strip);
    all->addWidget(lists_);
}

void TopLists::prepare()
{
    colour_control(clipboard_->list(), Qt::yellow);
    clipboard_->states()->colour_captions(Qt::yellow);
    colour_control(order_by_added_, Qt::yellow);
    // Emits switched as well, so whoever follows that signal has to be connected before prepare()
    // runs to hear of the first page.
    switch_to(false);
    load_events();
}

bool TopLists::clipboard_is_shown() const
{
    return lists_->currentWidget() == clipboard_;
}

void TopLists::switch_to(bool clipboard)
{
    for (QStackedWidget *both : {states_, lists_, holds_})
        both->setCurrentIndex(clipboard ? 1 : 0);
    order_by_added_->setVisible(clipboard);
    colour_control(switch_, clipboard ? Qt::yellow : Qt::white);
    colour_control(refresh_, clipboard ? QColor(Qt::yellow) : QColor());
    emit switched(clipboard);
}

// A list that goes on showing what was chosen stays as it is.
void TopLists::load_events()
{
    // Read before fill replaces the entries. If event 7 was chosen and is gone, findData gives -1,
    // entry 0 is chosen and both lists are emptied.
    const qint64 chosen = chosen_event();
    fill(events_, board_events(program().db));
    const int entry = events_->findData(chosen);
    events_->setCurrentIndex(std::max(entry, 0));
    if (entry >= 0)
        return;
    unscheduled_->clear();
    clipboard_->clear();
}

qint64 TopLists::chosen_event() const
{
    // Without an entry the data is invalid and gives 0, too.
    return events_->currentData().toLongLong();
}

void TopLists::choose_event(qint64 eid)
{
    const int entry = events_->findData(eid);
    if (entry < 0)
        return;
    events_->setCurrentIndex(entry);
    unscheduled_->load();
}

void TopLists::load_as_added()
{
    // Another query than the list's usual one: it takes the states' filters, copied now, but not
    // the chosen event.
    clipboard_->load(
        [filters = clipboard_->states()->filters()] { return clipboard_as_added(program().db, filters); });
}

void TopLists::show_match(const FoundMatch &match, qint64 sid)
{
    switch_to(match.place.cid == clipboard_place.cid);
    if (const int entry = events_->findData(match.eid); entry >= 0 && entry != events_->currentIndex()) {
        events_->setCurrentIndex(entry);
        if (clipboard_is_shown())
            unscheduled_->load(); // it is of the chosen event, too
    }
    // Turned on before loading, as a filter that left out this state would keep the match off the
    // list and its line could not be found.
    shown().states()->turn_on(match.match_state);
    shown().load();
    shown().list()->select_quietly(shown().list()->line_of(sid));
}
