/*
 * Lets the director pick an event from a list, edit it in the form beside it, and add or delete
 * events. Showing an event reads it afresh from the database into the form. Saving goes through
 * store(), which checks and writes the event, updates its list line and shows it again before it
 * signals the change through program().changes; the save button and the saving of unsaved work
 * share that path. Reloading the list empties the form and turns off saving until an event is
 * shown.
 */
#include "events/admin_events.h"

#include "core/names.h"
#include "core/program.h"
#include "core/setting_box.h"
#include "events/addnew_event.h"
#include "events/event_errors.h"
#include "events/event_filter.h"
#include "events/events_deleted.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QGridLayout>

AdminEvents::AdminEvents(QWidget *caller)
    : Dialog("admin_events", "events", caller),
      events_(new LineList("List1", this)),
      count_(make_label("Label7", {}, this)),
      form_(new EventForm(EventForm::Use::Editor, this)),
      entries_notice_(make_label("Label21", "draw has entries,cannot change sex,sd,type", this)),
      drawn_notice_(make_label("Label9", "draw done, cannot delete event, delete draw first", this)),
      save_(make_main_button("Command11", "save", this, [this] { save(); }))
{
    // The controls must exist by now: arrange() places them, and load_events() further down hides
    // the notices and disables the save button.
    arrange();
    on(events_, &LineList::line_clicked, this, [this] {
        if (may_show_chosen(*events_, form_->eid()))
            show_chosen_event();
    });
    show_lines_on_right_click(events_, [] { return ListTexts{"events", "events.txt", {}}; });
    load_events();
}

void AdminEvents::arrange()
{
    events_->setMinimumSize(240, 320);
    for (QLabel *notice : {entries_notice_, drawn_notice_})
        keep_space_when_hidden(notice);

    auto *grid = new QGridLayout;
    grid->addWidget(make_label("events_label", "events", this), 0, 0);
    grid->addWidget(count_, 0, 1, Qt::AlignRight);
    // Rows 1 to 7 match the right column: the form takes row 1, the notices and boxes take rows 2
    // to 6, and row 7 is left to stretch, so the list runs the full height.
    grid->addWidget(events_, 1, 0, 7, 2);
    grid->setColumnStretch(0, 1);
    int row = 1;
    grid->addWidget(form_, row++, 2);
    for (QWidget *control : std::initializer_list<QWidget *>{
             entries_notice_, drawn_notice_,
             make_setting_box("Check1", "check for errors on save", "evt.checkerror", this),
             make_setting_box("Check2", "no prompt", "admin_events_delete_no_prompt", this),
             make_setting_box("Check3", "beep ok", "events_beep_ok", this)})
        grid->addWidget(control, row++, 2, Qt::AlignLeft);
    grid->setRowStretch(row, 1);

    lay_out(grid, {make_button("Command9", "add new", this, [this] { add_new(); }),
                   make_button("Command10", "clear", this, [this] { form_->clear(); }), save_,
                   make_button("Command2", "delete", this, [this] { delete_event(); }),
                   make_button("Command3", "errors", this, [this] { show_event_errors(this); }),
                   make_button("Command12", "search", this, [this] { search(this, *events_); }),
                   make_button("Command1", "close", this, [this] { close(); })});
}

bool AdminEvents::init(qint64 eid)
{
    // An id that isn't in the list leaves the choice as it is; the result is true either way.
    if (const int line = events_->line_of(eid); line >= 0)
        events_->choose(line);
    return true;
}

void AdminEvents::load_events()
{
    events_->set_lines(filtered_events(program().db, every_event, DrawnMark::Hidden));
    show_count();
    show_no_event();
}

void AdminEvents::addnewevent(const Event &event)
{
    const BusyPointer busy;
    const Event added = insert_event(program().db, event, program().config.number("default_draw_type"));
    // The reload empties the form, so the new event is chosen after it, by the id that
    // insert_event() returned rather than the one passed in.
    load_events();
    events_->choose(events_->line_of(added.eid));
    emit program().changes.events_changed();
}

void AdminEvents::show_chosen_event()
{
    Database &db = program().db;
    const std::optional<Event> event = read_event(db, events_->current_id());
    if (!event)
        return show_no_event();
    form_->show_event(*event, is_kind_fixed(db, *event));
    entries_notice_->setVisible(has_entries(db, event->eid));
    drawn_notice_->setVisible(event->drawdone);
    save_->setEnabled(true);
}

void AdminEvents::show_no_event()
{
    form_->show_nothing();
    entries_notice_->hide();
    drawn_notice_->hide();
    save_->setEnabled(false);
}

void AdminEvents::show_count()
{
    count_->setText(QString::number(events_->count()));
}

void AdminEvents::add_new()
{
    if (!may_leave_work())
        return;
    show_chosen_event(); // without what the director doesn't want to keep
    add_new_events(this, [this](const Event &event) { addnewevent(event); });
}

std::optional<EventChanges> AdminEvents::store()
{
    if (events_->current() < 0)
        return {};
    const std::optional<Event> typed = form_->checked_event();
    if (!typed)
        return {};
    const BusyPointer busy;
    Database &db = program().db;
    const EventChanges changes = save_event(db, *typed);
    // Read back so that the list line and the drawdone test below use what the database holds, not
    // what was typed.
    const Event stored = *read_event(db, typed->eid);
    events_->replace_line(events_->line_of(stored.eid),
                          {event_list_line(stored.eid, stored.eventname), stored.eid});
    show_chosen_event();
    if (changes.name || changes.kind)
        emit program().changes.events_changed();
    if (changes.fee)
        emit program().changes.entries_changed(typed->eid); // each has its fee
    if (changes.name) {
        // Or-ed in, so a refresh that is already pending stays pending when this event has no
        // draw.
        program().draw_refresh_pending |= stored.drawdone;
        emit program().changes.drawn_events_changed();
    }
    return changes;
}

void AdminEvents::save()
{
    const std::optional<EventChanges> changes = store();
    // A notice about old bills takes the place of the beep or the done message, so the director
    // gets one answer per save.
    if (!changes || tell_old_bills(*changes))
        return;
    program().config.on("events_beep_ok") ? beep() : show_done();
}

// A search in vain leaves no line chosen.
bool AdminEvents::save_work()
{
    // The list may by now point to another line, while the form still holds the event being left.
    // store() needs a chosen line, so the form's own event is selected first.
    events_->select_quietly(events_->line_of(form_->eid()));
    const std::optional<EventChanges> changes = store();
    if (changes)
        tell_old_bills(*changes);
    return changes.has_value();
}

bool AdminEvents::tell_old_bills(const EventChanges &changes)
{
    // Entries are looked up only when the fee changed; a new fee for an event without entries
    // leaves nothing to tell.
    const bool are_old = changes.fee && has_entries(program().db, form_->eid());
    if (are_old)
        show_message("ok,event has entries,payments will require a recompile");
    return are_old;
}

void AdminEvents::delete_event()
{
    const int line = events_->current();
    if (line < 0)
        return show_message("select event to delete");
    const Losses losses = event_losses(program().db, {events_->id(line)});
    const QString lost = losses.nothing() ? QString() : "," + losses.text();
    if (!program().config.on("admin_events_delete_no_prompt") && !confirm("confirm event delete" + lost))
        return;
    // The text is taken before the deletion because the reload replaces the lines, and both
    // messages below need it.
    const QString event = events_->text(line);
    // delete_events() hands back the events it left alone because of their draw. With one id
    // passed, a non-empty result means this event still exists.
    if (!delete_events(program().db, {events_->id(line)}).empty())
        return show_message("cannot delete " + event + ",drawdone, delete draw first.");

    const auto show_first_event = [this] {
        load_events();
        if (events_->count() > 0)
            events_->choose(0);
    };
    events_deleted(show_first_event, [&] { show_done(event + " deleted"); });
}
