/*
 * Shows a filtered list of events and a menu to delete, import, export and search them. Deletion
 * goes from the menu through oktodelete(), which checks the selection and asks, to
 * delete_events(), which removes what it can, collects a refusal for each drawn event and hands
 * the outcome to report(). The list is loaded again when its filter or the events change.
 */
#include "events/admin_events_manage.h"

#include "core/program.h"
#include "events/admin_events_setfilter.h"
#include "events/event_rules.h"
#include "events/events_deleted.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/controls/running_count.h"
#include "platform/message_box.h"
#include "shell/menu_items.h"
#include "shell/reports.h"
#include "shell/search.h"
#include "shell/text_viewer.h"

#include <QVBoxLayout>

AdminEventsManage::AdminEventsManage(QWidget *caller)
    : Dialog("admin_events_manage", "events", caller),
      menu_(new CommandMenu("Combo1", "select...", this)),
      events_(new FilteredList(
          "events", {"Combo2", "List2", "Label3x", "admin_events_manage_filter"},
          {ask_event_filter, event_filter_lines},
          [](Database &db, const QString &filter) { return filtered_events(db, filter, DrawnMark::Hidden); },
          count_events, this)),
      progress_(make_label("Label10", {}, this))
{
    progress_->setMinimumWidth(60);
    auto *content = new QVBoxLayout;
    content->addWidget(menu_);
    content->addWidget(events_);
    lay_out(content, {progress_, make_button("Command1", "close", this, [this] { close(); })});
    fill_menu();

    show_lines_on_right_click(events_->list(), [] { return ListTexts{"events", "events.txt", "events"}; });
    on(events_, &FilteredList::filter_changed, this, [this] { events_->load(); });
    // Keeps the list right when events are added or renamed in another window, as AdminEvents does
    // through this signal.
    on(&program().changes, &Changes::events_changed, this, [this] { events_->load(); });
    events_->load();
}

void AdminEventsManage::fill_menu()
{
    menu_->add_command("delete", [this] { return delete_selected(); });
    add_item(menu_, "import events", CommandId::EventsImport);
    add_item(menu_, "export events", CommandId::EventsExport, [this] { return export_selected(); });
    menu_->add_command("search", [this] { search(this, *events_->list()); });
}

// An empty list is declined without a word, while a list without a selection gets a message. The
// question names the losses, so they are worked out before anything is deleted.
bool AdminEventsManage::oktodelete()
{
    if (events_->list()->count() == 0)
        return false;
    if (events_->list()->first_selected() < 0) {
        show_message("Select event(s) to delete");
        return false;
    }
    const Losses losses = event_losses(program().db, selected_eids());
    const QString entries = losses.nothing() ? QString() : ": " + losses.text();
    return confirm("This action will delete all event entries for the selected event(s)" + entries +
                   "\n"
                   "Events which have a draw will be ignored (delete draw before deleting event)\n"
                   "Do you want to continue?");
}

CommandMenu::After AdminEventsManage::delete_selected()
{
    if (!oktodelete())
        return CommandMenu::After::Stay;
    delete_events(selected_eids());
    return CommandMenu::After::Rest;
}

CommandMenu::After AdminEventsManage::export_selected()
{
    if (events_->list()->first_selected() < 0) {
        show_message(events_->list()->count() == 0 ? "no events to export"
                                                   : "select at least 1 event to export");
        return CommandMenu::After::Stay;
    }
    shell().run_command(CommandId::EventsExport);
    return CommandMenu::After::Rest;
}

void AdminEventsManage::delete_events(const std::vector<qint64> &eids)
{
    LineList *list = events_->list();
    QStringList refusals;
    {
        // The block ends the busy pointer and the running count before the result is reported, so
        // neither is still active while a message waits for an answer.
        const BusyPointer busy;
        const RunningCount count(progress_);
        // The leading :: picks the free function; without it the call would find the member of the
        // same name. It returns the ids it refused because of a draw.
        const std::vector<qint64> drawn =
            ::delete_events(program().db, eids, [&](int processed) { count.show(processed); });
        // Looked up by id now, while the list still holds the lines that were selected.
        for (const qint64 eid : drawn)
            refusals << "cannot delete this event,drawdone, delete draw first." +
                            list->text(list->line_of(eid));
    }
    const auto select_first_event = [list] {
        if (list->count() > 0)
            list->set_selected(0, true);
    };
    // With 5 events selected and 2 of them drawn, the report says 3 deleted and 2 errors.
    events_deleted(select_first_event,
                   [&] { report(static_cast<qsizetype>(eids.size()) - refusals.size(), refusals); });
}

void AdminEventsManage::report(qsizetype deleted, const QStringList &refusals)
{
    // Done before the outcome is looked at, so a run without refusals hands over its empty list
    // too.
    keep_report(refusals, "feedback.txt");
    if (refusals.isEmpty())
        return show_done(QString("%1 events deleted").arg(deleted));
    const QString question =
        deleted > 0
            ? QString("%1 events deleted,%2 errors,view the errors?").arg(deleted).arg(refusals.size())
            : QString("no events delete,%1 errors detected,all events,view the errors?").arg(refusals.size());
    offer_errors(this, refusals, question, "import errors", "delete events errors");
}
