// The commands of the draw window's action menu.
#include "core/names.h"
#include "core/program.h"
#include "draw/making/left_out.h"
#include "draw/saved_draws.h"
#include "draw/sheet/all_draws.h"
#include "draw/sheet/draw.h"
#include "draw/sheet/draw_pictures.h"
#include "platform/controls/busy_pointer.h"
#include "platform/message_box.h"
#include "shell/file_dialogs.h"
#include "shell/reports.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

namespace {

bool confirm_deletion(const QString &data, const Losses &losses, Start start = Start::No)
{
    // With nothing to lose, the question names the data alone; otherwise the losses stand between
    // the data and the comma.
    const QString with = losses.nothing() ? "" : " with " + losses.text();
    return confirm("This will delete the " + data + with + ",continue?", "Confirm", start);
}

// Lines above the number of draws.
QString remarks_on(const AllDraws &done)
{
    // Each remark ends its own line, so the number of draws that follows starts on a new one.
    // Without remarks the text is empty, which do_all_draws() relies on to tell a plain result
    // from one that needs reading.
    QString remarks;
    if (!done.by_chance.isEmpty())
        remarks +=
            "drawn by chance,not as laid out in force draw config: " + done.by_chance.join(", ") + '\n';
    if (!done.requests.isEmpty())
        remarks += "requests that still want a partner (resolve doubles): " + done.requests.join(", ") + '\n';
    return remarks;
}

} // namespace

void Draw::add_event_action(const QString &text, std::function<void()> run)
{
    actions_->add_command(text, [this, run] {
        // An entry can be chosen while no event is loaded, and the commands read event_ without a
        // test of their own. Since run() may also empty event_, as "close draw" does, nothing
        // after it may use the event.
        if (!event_)
            return;
        run();
        save_->setFocus();
    });
}

void Draw::add_registered_action(const QString &text, CommandId command)
{
    add_event_action(text, [this, command] { shell().run_command(command, event_->eid); });
    // The entry just added is the last one, so this must directly follow the adding. The same
    // holds for the picture entries in fill_actions().
    actions_->set_command_enabled(actions_->count() - 1, shell().has_command(command));
}

void Draw::fill_actions()
{
    // The entries depend on the event, as "resolve doubles" is there for doubles alone, so the
    // menu has to be filled again for an event of another kind.
    actions_->clear_entries();
    add_registered_action("draw config", CommandId::DrawConfig);
    if (event_ && event_->singdobs == "doubles")
        add_registered_action("resolve doubles", CommandId::Doubles);
    add_event_action("do draw", [this] { do_draw(); });
    add_registered_action("force draw config", CommandId::DrawForceConfig);
    add_event_action("force draw", [this] { force_draw(); });
    add_event_action("save draw", [this] { save(); });
    add_event_action("save to image", [this] { save_to_image(); });
    actions_->set_command_enabled(actions_->count() - 1, draw_pictures().save != nullptr);
    add_event_action("delete draw", [this] { delete_shown_draw(Start::No); });
    // This entry and "do all draws" are added without the test for a loaded event, because they
    // work on more than one event and must be usable when none is chosen.
    actions_->add_command("delete all draws", [this] { delete_all(); });
    add_event_action("rollback to last save", [this] { rollback(); });
    actions_->add_command("do all draws", [this] { do_all_draws(); });
    add_event_action("refresh", [this] { refresh(); });
    add_registered_action("alias", CommandId::DrawAlias);
    add_registered_action("screen scrape", CommandId::DrawText);
    add_event_action("print", [this] { print(); });
    actions_->set_command_enabled(actions_->count() - 1, draw_pictures().print != nullptr);
    add_event_action("close draw", [this] { close_draw(); });
}

void Draw::do_draw()
{
    event_ = read_event(program().db, event_->eid); // its configuration may be another by now
    // The type is looked up after the event was read, so a changed draw type counts at once. If
    // none is found, the shown draw stays untouched.
    if (const DrawType *type = draw_type(event_->drawtype))
        replace_draw(type->make(program().db, *event_), left_out_by_do_draw(program().db, event_->eid));
}

void Draw::force_draw()
{
    // The leading :: picks the free function that makes the draw; without it the name would mean
    // this method.
    replace_draw(::force_draw(program().db, *event_), left_out_by_force_draw(program().db, event_->eid));
}

// The old draw goes only when there is a new one.
void Draw::replace_draw(MadeDraw made, const QStringList &left_out)
{
    // The checks run from worst to best: a report or a refusal ends here, before the old draw has
    // been touched.
    if (!made.report.isEmpty()) {
        keep_report(made.report, "diff.txt");
        return view_lines(this, made.report, "error force draw", "force draw errors");
    }
    // The refusal and everything left out go into one message, as there will be no second one.
    if (!made.draw)
        return show_message((QStringList(made.refusal) + left_out).join(','));
    // The question about deletion starts on No if the old draw was saved or is drawn elsewhere,
    // and on Yes if only an unsaved draw would go. If no draw is shown, delete_shown_draw() asks
    // nothing and returns true.
    const bool was_saved = draw_ && (!draw_->never_saved || is_drawn_elsewhere());
    if (!delete_shown_draw(was_saved ? Start::No : Start::Yes))
        return;
    show_draw(std::move(made.draw), Scroll::ToStart);
    if (!left_out.isEmpty())
        show_message(left_out.join(','));
}

void Draw::do_all_draws()
{
    if (!leave_draw(AfterNo::Drop))
        return;
    close_event();

    const QString hidden = hidden_events(",%1 events hidden by filter");
    AllDraws done;
    // Shared by the normal end and the failure path, so the list and the listeners hear of the new
    // draws in both cases.
    const auto tell = [&] {
        load_event_list();
        emit program().changes.drawn_events_changed();
        shell().run_command(CommandId::ScheduleRefresh); // the new matches wait for their places
    };
    // The ids are collected first, because the callback below moves the list's current line while
    // the draws are made. Events that are not in the list are not drawn.
    std::vector<qint64> eids;
    for (int line = 0; line < events_->count(); ++line)
        eids.push_back(events_->itemData(line).toLongLong());
    try {
        const BusyPointer busy;
        // The list follows the event in work. It is repainted at once, since an ordinary update
        // would wait for the event loop, which is held up until the last draw is made.
        make_all_draws(program().db, eids, done, [this](qint64 eid) {
            events_->setCurrentIndex(events_->findData(eid));
            events_->repaint();
        });
    } catch (...) {
        tell(); // what was saved until then stays
        throw;
    }
    tell();
    const QString made = QString("%1 draws made").arg(done.made);
    const QString result = remarks_on(done) + made + hidden;
    // The two texts are equal only if there are neither remarks nor hidden events: "5 draws made"
    // gets the short notice, "5 draws made,2 events hidden by filter" a message.
    if (done.errors.isEmpty())
        return result == made ? show_done(result) : show_message(result);
    offer_errors(this, done.errors, result + QString(",%1 errors,view the errors?").arg(done.errors.size()),
                 "draw errors", "do all draws errors");
}

bool Draw::may_delete_draw(Start start)
{
    // The losses are counted for this event alone; delete_all() counts them without a condition.
    return confirm_deletion("draw data of " + event_->eventname,
                            match_losses(program().db, "eid=?", {event_->eid}), start);
}

bool Draw::delete_shown_draw(Start start)
{
    // With no draw shown there is nothing to delete, and true lets the caller go on. False means
    // that the user declined.
    if (!draw_)
        return true;
    if (!may_delete_draw(start))
        return false;
    const BusyPointer busy;
    delete_draw(program().db, event_->eid);
    unload_draw();
    // The event is read again after the deletion, so that event_ agrees with what is stored by
    // now.
    event_ = read_event(program().db, event_->eid);
    mark_event_as_drawn(false);
    tell_what_is_shown();
    emit program().changes.drawn_events_changed();
    return true;
}

void Draw::delete_all()
{
    if (!confirm_deletion("draws data of all events" + hidden_events(" (%1 hidden by filter)"),
                          match_losses(program().db)))
        return;
    {
        // The inner block ends the busy pointer before the closing notice appears.
        const BusyPointer busy;
        delete_all_draws(program().db);
        unload_draw();
        tell_what_is_shown();
        load_event_list();
        emit program().changes.drawn_events_changed();
    }
    show_done();
}

void Draw::rollback()
{
    if (!draw_)
        return;
    if (program().config.on("draw.isaveasugo"))
        return show_message("Cannot roll back as you are in 'save as u go mode', all changes are therefore "
                            "immediate");
    // A draw that was never saved would be lost whole, so the question is that of a deletion. For
    // a saved one, a question comes only when things() is above 1; a single edit is dropped
    // without asking.
    if (draw_->never_saved) {
        if (!confirm_deletion("draw data of " + event_->eventname + ",which was never saved", {}))
            return;
    } else if (const Losses edits = unsaved_edits(program().db, event_->eid);
               edits.things() > 1 && !confirm("This will drop " + edits.text() + ",continue?")) {
        return;
    }
    drop_edits();
}

void Draw::refresh()
{
    if (draw_ && leave_draw(AfterNo::Drop))
        load_event(event_->eid, Scroll::Stay);
}

void Draw::close_draw()
{
    if (draw_ && leave_draw(AfterNo::Drop))
        close_event();
}

void Draw::close_event()
{
    unload_draw();
    // From here on the menu entries that need an event do nothing.
    event_.reset();
    show_event_in_list();
    tell_what_is_shown();
}

void Draw::save_to_image()
{
    const auto folder = file_dialogs().choose_folder(this, "save image to...", "saveimages");
    if (!folder || !leave_draw(AfterNo::Keep))
        return;
    QStringList files;
    {
        const BusyPointer busy;
        // The pictures are made from the event's id, so they show the stored draw. An empty slot
        // would throw when called; fill_actions() disables the entry in that case.
        files = draw_pictures().save(event_->eid, folder->folder);
    }
    if (files.isEmpty())
        return show_message("no draw image saved");
    show_done((files.size() == 1 ? "draw image saved to \n"
                                 : "draw images ( top half and lower half) saved to \n") +
              files.join('\n'));
}

void Draw::print()
{
    if (!draw_)
        return;
    leave_draw(AfterNo::Keep); // whatever the answer, the draw is printed as it is stored
    // leave_draw() may have changed draw_, so it is tested again. A draw still unsaved at this
    // point has nothing stored that could be printed.
    if (draw_ && draw_->never_saved)
        return show_message("save the draw first,then print it");
    draw_pictures().print(event_->eid);
}
