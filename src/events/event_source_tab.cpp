#include "events/event_source_tab.h"

#include "core/program.h"
#include "events/admin_events_setfilter.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/choices.h"
#include "platform/message_box.h"
#include "shell/text_viewer.h"

#include <QGridLayout>

EventSourceTab::EventSourceTab(QWidget *parent)
    : EntrySourceTab({.list = "List3",
                      .count = "Label3",
                      .all = "star",
                      .none = "nostar",
                      .search = "Command8",
                      .details = "Command24",
                      .reserve = "Check1",
                      .add = "Command1",
                      .progress = "Label6"},
                     parent),
      filter_(
          new FilterMenu("Combo7", "events_addtoevent_filter", {ask_event_filter, event_filter_lines}, this)),
      event_box_(make_narrow_choice("Combo5", 30, this)),
      criterion_box_(make_choice("Combo4", {}, this)),
      draw_type_(make_label("Label8", {}, this))
{
    filter_->offer_refresh();
    draw_type_->setToolTip("selected event is rr,then strip brackets off");
    draw_type_->setMinimumWidth(draw_type_->fontMetrics().horizontalAdvance("ko") + 4);

    auto *grid = new QGridLayout;
    grid->addWidget(filter_, 0, 0);
    grid->addWidget(event_box_, 0, 1);
    grid->addWidget(draw_type_, 0, 2);
    grid->addWidget(criterion_box_, 1, 1);
    grid->addWidget(make_button("Command5", "load", this, [this] { load_names(); }), 1, 2);
    grid->setColumnStretch(1, 1);
    put_above_list(grid);
    put_beside_search(make_button("Command16", "split", this, [this] { emit split_wanted(); }));

    on(filter_, &FilterMenu::filter_changed, this, [this] { load_events(); });
    on(event_box_, &QComboBox::activated, this, [this] { load_criteria(); });
    on(criterion_box_, &QComboBox::activated, this, [this] { clear_names(); });
    show_lines_on_right_click(list(), [this] {
        const QString title = event_box_->currentText() + criterion_box_->currentText();
        return ListTexts{title, title + ".txt", {}};
    });
    load_events();
}

void EventSourceTab::load_events()
{
    fill(event_box_, filtered_events(program().db, filter_->filter(), DrawnMark::Shown));
    event_box_->setPlaceholderText(
        hidden_by_filter(count_events(program().db) - event_box_->count()).trimmed());
    load_criteria();
}

void EventSourceTab::load_criteria()
{
    clear_names();
    criterion_box_->clear();
    event_ = read_event(program().db, event_box_->currentData().toLongLong()).value_or(Event{});
    const bool chosen = event_.eid != 0;
    draw_type_->setText(chosen ? event_.drawtype : "");
    if (!chosen)
        return;
    criteria_ = entry_criteria(program().db, event_);
    for (const EntryCriterion &criterion : criteria_)
        criterion_box_->addItem(criterion.text);
    criterion_box_->setCurrentIndex(-1);
}

void EventSourceTab::load_names()
{
    if (criterion_box_->currentIndex() < 0)
        return show_message("select all criteria");
    const BusyPointer busy;
    const EntryCriterion &criterion = criteria_[static_cast<size_t>(criterion_box_->currentIndex())];
    show_names(entries_of_event(program().db, event_, criterion), is_standing(event_, criterion));
}

BatchResult EventSourceTab::add(const EntryBatch &batch)
{
    return add_entries_of_event(program().db, event_.eid, batch);
}
