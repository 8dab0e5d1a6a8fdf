#include "draw/sheet/draw.h"

#include "core/names.h"
#include "core/program.h"
#include "core/text.h"
#include "draw/saved_draws.h"
#include "draw/sheet/knockout_view.h"
#include "events/admin_events_setfilter.h"
#include "platform/clock.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/make.h"
#include "platform/message_box.h"
#include "shell/save_changes.h"
#include "shell/windows.h"

#include <QApplication>
#include <QBoxLayout>
#include <QLineEdit>
#include <QScrollBar>

namespace {

const QString filter_key = "draw_events_filter";

} // namespace

Draw::Draw(QWidget *parent)
    : FeatureWindow(parent),
      events_(make_choice("Combo2", {}, this)),
      actions_(new CommandMenu("Combo1", "select...", this)),
      options_(new DrawOptions(this)),
      save_(make_main_button("Command1", "save", this, [this] { save_and_type_on(); })),
      show_in_schedule_(make_small_button("Command2", "sis", "show in schedule", this,
                                          [this] {
                                              if (draw_)
                                                  shell().run_command(CommandId::ScheduleEvent, event_->eid);
                                          })),
      area_(new QScrollArea(this))
{
    setObjectName("draw");
    lay_out();

    on(events_, &QComboBox::activated, this, [this] { choose_event(events_->currentData().toLongLong()); });
    on(options_, &DrawOptions::clear_handles, this, [this] {
        if (view_)
            view_->mark_handle(-1);
    });
    on(options_, &DrawOptions::done, this, [this] { save_->setFocus(); });

    // A click on a match's winner leaves the cursor in its score.
    on(qApp, &QApplication::focusChanged, this,
       [this] { area_->setFocusPolicy(is_typed_in() ? Qt::TabFocus : Qt::StrongFocus); });

    on(&program().changes, &Changes::events_changed, this, [this] { events_changed(); });
    on(&program().changes, &Changes::players_changed, this, [this] {
        if (!draw_)
            return;
        registered_.renew(program().db, event_->eid, *draw_);
        view_->update();
    });
    on(&program().changes, &Changes::tournament_changed, this, [this] {
        if (view_)
            view_->show_titles(titles());
    });
}

Draw::~Draw()
{
    qApp->disconnect(this); // the focus moves on from control to control as they go
    delete view_;           // before the draw that it shows
}

void Draw::lay_out()
{
    auto *set_filter =
        make_small_button("Label1", "..", "set event filter", this, [this] { set_event_filter(); });
    auto *refresh_filter =
        make_small_button("Label2", "..", "refresh event filter", this, [this] { refresh_event_filter(); });
    show_in_schedule_->setEnabled(shell().has_command(CommandId::ScheduleEvent));

    // Neither a long name nor a large font may widen the page beyond the others.
    events_->setSizeAdjustPolicy(QComboBox::AdjustToMinimumContentsLengthWithIcon);
    events_->setMinimumContentsLength(12);

    auto *row = new QHBoxLayout;
    row->addWidget(events_, 3);
    row->addWidget(set_filter);
    row->addWidget(refresh_filter);
    row->addWidget(options_, 1);
    row->addWidget(actions_, 1);
    row->addWidget(save_);
    row->addWidget(show_in_schedule_);

    auto *page = new QVBoxLayout(this);
    page->addLayout(row);
    page->addWidget(area_, 1);
    area_->setObjectName("draw_container");
    area_->setAlignment(Qt::AlignLeft | Qt::AlignTop);
}

void Draw::prepare()
{
    load_event_list();
    tell_what_is_shown();
}

void Draw::about_to_show()
{
    // Elsewhere, matches of this draw were changed.
    if (program().draw_refresh_pending && event_ && leave_draw(AfterNo::Drop))
        load_event(event_->eid, Scroll::Stay);
}

bool Draw::may_leave(Leaving why)
{
    return why == Leaving::CloseFile ? leave_file() : leave_draw(AfterNo::Drop);
}

void Draw::load_event_list()
{
    events_->clear();
    for (const Line &event :
         filtered_events(program().db, program().config.text(filter_key), DrawnMark::Shown))
        events_->addItem(event.text, event.id);
    show_event_in_list();
}

// The list names the loaded event also when the filter hides it.
void Draw::show_event_in_list()
{
    QString text = event_ ? event_->eventname : QString();
    if (events_->count() == 0)
        text += hidden_events(event_ ? ",%1 hidden by filter" : "%1 hidden by filter");
    events_->setPlaceholderText(text);
    events_->setCurrentIndex(event_ ? events_->findData(event_->eid) : -1);
}

QString Draw::hidden_events(const QString &text) const
{
    const qint64 hidden = count_events(program().db) - events_->count();
    return hidden > 0 ? text.arg(hidden) : QString();
}

// An event that the filter no longer admits stays in the list until it is refreshed.
void Draw::mark_event_as_drawn(bool drawn)
{
    const int line = events_->findData(event_->eid);
    if (line >= 0)
        events_->setItemText(line, event_list_line(event_->eid, event_->eventname, drawn));
}

void Draw::choose_event(qint64 eid)
{
    show_event_in_list(); // until the other one is loaded: that may be refused, or fail
    if (draw_ && event_->eid == eid)
        return;
    if (leave_draw(AfterNo::Drop))
        load_event(eid, Scroll::ToStart);
}

void Draw::set_event_filter()
{
    if (draw_)
        return show_message("cannot set event filter while a draw is loaded");
    const auto filter = ask_event_filter(this, program().config.text(filter_key));
    if (!filter)
        return;
    program().config.set(filter_key, *filter);
    load_event_list();
}

void Draw::refresh_event_filter()
{
    if (draw_)
        return show_message("cannot refresh event filter while a draw is loaded");
    const BusyPointer busy;
    load_event_list();
}

void Draw::events_changed()
{
    if (event_) {
        const std::optional<Event> event = read_event(program().db, event_->eid);
        if (!event)
            unload_draw(); // its matches are gone: saving it would write matches of no event
        event_ = event;
        if (view_)
            view_->show_titles(titles());
        tell_what_is_shown();
    }
    load_event_list();
}

void Draw::load_event(qint64 eid, Scroll scroll)
{
    const BusyPointer busy;
    std::optional<Event> event = read_event(program().db, eid);
    const DrawType *type = event ? draw_type(event->drawtype) : nullptr;
    if (event)
        ask_to_keep_edits(*event);
    std::unique_ptr<EventDraw> draw = type ? type->load(program().db, *event) : nullptr;
    event_ = std::move(event); // with its draw in hand: a load that fails leaves everything as it was
    show_draw(std::move(draw), scroll);
    program().draw_refresh_pending = false;
    show_event_in_list();
}

void Draw::show_draw(std::unique_ptr<EventDraw> draw, Scroll scroll)
{
    const QPoint position(area_->horizontalScrollBar()->value(), area_->verticalScrollBar()->value());
    const int typed = view_ ? view_->typed_box() : -1;
    unload_draw();
    draw_ = std::move(draw);
    if (draw_) {
        registered_ = RegisterCopies(program().db);
        view_ = draw_type(draw_->drawtype())->make_view(*draw_, *event_, titles(), area_);
        area_->setWidget(view_);
        view_->may_edit = [this] { return !reload_and_tell_if_changed_elsewhere(); };
        view_->stays_after_winner = [this](int match) { return stays_after_winner(match); };
        on(view_, &DrawView::edited, this, [this] {
            edits_ = edited_values(program().db, event_->eid);
            if (!draw_->never_saved) // the edit may be saved at once
                draw_->timestamp_text = stamp_of_draw(program().db, event_->eid);
            show_unsaved_work();
        });
        on(view_, &DrawView::handle_clicked, this, [this](int match) { open_handle(match); });
        if (scroll == Scroll::Stay)
            scroll_to(position);
    }
    // None of another draw, and another computer may have made this one smaller.
    const auto matches_left = draw_ && scroll == Scroll::Stay ? std::ssize(draw_->match_plays()) : 0;
    scored_.removeIf([matches_left](int match) { return match >= matches_left; });
    if (typed >= 0) // that text box is gone: Qt would look for another control
        type_in(typed / 3 < matches_left ? typed : -1);
    tell_what_is_shown();
}

// The view may be in the middle of one of its own events: it goes when they are over, and its draw with it.
void Draw::unload_draw()
{
    if (!view_)
        return;
    edits_.clear();
    area_->takeWidget();
    view_->setParent(this);
    QObject::connect(view_, &QObject::destroyed, [draw = std::shared_ptr(std::move(draw_))] {});
    std::exchange(view_, nullptr)->deleteLater();
}

void Draw::tell_what_is_shown()
{
    ShownDraw &shown = program().shown_draw;
    shown = {event_ ? event_->eid : 0, draw_ != nullptr, 0, 0};
    if (draw_) {
        const std::vector<MatchPlay> plays = draw_->match_plays();
        shown.first_sid = plays.front().sid;
        shown.last_sid = plays.back().sid;
    }
    if (!draw_) // the scroll bars don't go by themselves
        for (QScrollBar *bar : {area_->horizontalScrollBar(), area_->verticalScrollBar()})
            bar->setRange(0, 0);
    fill_actions();
    options_->fill(draw_ ? draw_->drawtype() : event_ ? event_->drawtype : QString());
    show_unsaved_work();
}

DrawTitles Draw::titles() const
{
    return {trim_blanks(program().tournament_name), event_->eventname};
}

// Edits that are being typed on another computer aren't this director's to save or drop.
bool Draw::has_unsaved_work() const
{
    return draw_ && (draw_->never_saved || draw_->has_unstored_edits() ||
                     (!edits_.isEmpty() && has_unsaved_edits(program().db, event_->eid)));
}

void Draw::show_unsaved_work()
{
    QPalette colours;
    if (has_unsaved_work()) {
        colours.setColor(QPalette::Button, Qt::yellow);
        colours.setColor(QPalette::Highlight, Qt::darkYellow); // a main button is tinged with it
        colours.setColor(QPalette::ButtonText, Qt::black);
    }
    save_->setPalette(colours);
}

// This program's own edits are saved or dropped before any draw is loaded.
void Draw::ask_to_keep_edits(const Event &event)
{
    Database &db = program().db;
    const qint64 eid = event.eid;
    if (!has_unsaved_edits(db, eid))
        return;
    const Losses edits = unsaved_edits(db, eid);
    const bool is_one = edits.things() == 1;
    const QString text = edits.text() + " of this draw " + (is_one ? "was" : "were") + " not saved, keep " +
                         (is_one ? "it ?" : "them ?");
    // This draw isn't on show yet, so the title names it. Only a plain "No" drops the edits: with
    // two buttons, Escape would answer it.
    if (edits.nothing() || ask(text, event.eventname, Question::YesNoCancel) != QMessageBox::No)
        save_edits(db, eid);
    else
        rollback_draw(db, eid);
}

// A draw whose edits can't be stored keeps the director from none of the others.
void Draw::ask_to_keep_all_edits()
{
    for (const qint64 eid : events_with_unsaved_edits(program().db))
        if (const std::optional<Event> event = read_event(program().db, eid))
            run_handler([&] { ask_to_keep_edits(*event); });
}

void Draw::drop_edits()
{
    rollback_draw(program().db, event_->eid);
    load_event(event_->eid, Scroll::Stay);
}

// By another computer, since this draw was made.
bool Draw::is_drawn_elsewhere() const
{
    return program().db.exists("select 1 from events where eid=? and drawdone<>0", {event_->eid});
}

// Another computer that opened the draw was asked about them, and has dropped them.
bool Draw::are_edits_gone() const
{
    return !are_kept(program().db, event_->eid, edits_);
}

// True: they are, and the director was told.
bool Draw::reload_and_tell_if_edits_are_gone()
{
    const bool are_gone = are_edits_gone();
    if (!are_gone && (edits_.isEmpty() || has_unsaved_edits(program().db, event_->eid)))
        return false;
    load_event(event_->eid, Scroll::Stay);
    if (are_gone)
        show_message("results typed here since the last save are gone,another computer has dropped them,"
                     "enter them again");
    return are_gone;
}

// True: another computer has saved or dropped results since, which an edit of the old state would undo. The
// director was told, and sees the draw as it is now.
bool Draw::reload_and_tell_if_changed_elsewhere()
{
    if (draw_->never_saved)
        return false;
    if (are_edits_gone())
        return reload_and_tell_if_edits_are_gone();
    if (draw_->timestamp_text == stamp_of_draw(program().db, event_->eid))
        return false;
    load_event(event_->eid, Scroll::Stay);
    show_message("another computer has changed this draw meanwhile,enter it again");
    return true;
}

bool Draw::leave_draw(AfterNo after_no)
{
    if (reload_and_tell_if_edits_are_gone())
        return false;
    if (!has_unsaved_work())
        return true;
    const Config &config = program().config;
    const bool is_for_edit = after_no == AfterNo::Stay; // which saves the whole draw
    const bool saves = config.on("draw.iautosavechanges") || (is_for_edit && config.on("draw.isaveasugo"));
    return saves ? save() : ask_to_save(after_no);
}

// On a full disk a draw can be neither saved nor loaded, and the director must get out all the same.
bool Draw::leave_file()
{
    if (reload_and_tell_if_edits_are_gone())
        return false;
    if (!has_unsaved_work())
        return true;
    std::optional<bool> may_leave;
    if (program().config.on("draw.iautosavechanges"))
        run_handler([&] { may_leave = save(); });
    if (!may_leave)
        may_leave = ask_to_save(AfterNo::Keep);
    if (*may_leave && has_unsaved_work())
        try {
            drop_edits();
        } catch (const DatabaseError &) {
            // The edits that stay in the file aren't official: whoever loads the draw next is asked about
            // them.
        }
    return *may_leave;
}

bool Draw::ask_to_save(AfterNo after_no)
{
    const auto answer = ask_to_save_changes();
    if (answer == QMessageBox::Yes)
        return save();
    if (answer != QMessageBox::No || after_no == AfterNo::Stay)
        return false;
    if (after_no == AfterNo::Drop)
        drop_edits();
    return true;
}

bool Draw::save()
{
    if (reload_and_tell_if_edits_are_gone())
        return false;
    if (!has_unsaved_work())
        return true;
    const bool first_time = draw_->never_saved;
    if (!view_->check_before_saving() || (first_time && is_drawn_elsewhere() && !may_delete_draw(Start::No)))
        return false;
    const BusyPointer busy;
    save_draw(program().db, *event_, *draw_);
    load_event(event_->eid, Scroll::Stay);
    if (first_time) {
        mark_event_as_drawn(true);
        emit program().changes.drawn_events_changed();
        emit program().changes.entries_changed(event_->eid); // who wasn't drawn is a reserve now
    }
    return true;
}

// Enter in a text box saves, too.
void Draw::save_and_type_on()
{
    const int typed = view_ ? view_->typed_box() : -1;
    const int next = typed < 0 ? -1 : view_->box_after(Qt::Key_Return);
    if (save() && typed >= 0)
        type_on(typed, next);
}

bool Draw::focusNextPrevChild(bool next)
{
    const QWidget *control = window()->focusWidget();
    const bool in_draw = is_typed_in() || (view_ && control == area_ && next);
    // Qt also looks for the next control when it hides the page or the draw that has the focus.
    if (!in_draw || !control->isVisible())
        return FeatureWindow::focusNextPrevChild(next);
    type_on(view_->typed_box(), view_->box_after(next ? Qt::Key_Tab : Qt::Key_Backtab));
    return true;
}

bool Draw::is_typed_in() const
{
    return view_ && view_->typed_box() >= 0;
}

// Behind the draw's ends stands "save": whoever types on into the toolbar would open another page.
void Draw::type_in(int box)
{
    if (!view_ || box < 0)
        return save_->setFocus(Qt::TabFocusReason);
    view_->type_in(box);
    if (const QWidget *typed = window()->focusWidget()) {
        const QPoint middle = typed->geometry().center();
        area_->ensureVisible(middle.x(), middle.y(), typed->width(), 4 * typed->height()); // with the players
    }
}

void Draw::type_on(int typed, int next)
{
    if (typed != led_to_ || !has_scored_lately())
        scored_.clear();
    scored_.removeIf([this](int match) { return view_->has_winner(match); });
    const auto *box = qobject_cast<QLineEdit *>(window()->focusWidget());
    const bool is_passed_over = typed < 0 || !box || is_blank(box->text()) || box->text() == "0";
    if (!is_passed_over && !view_->has_winner(typed / 3)) {
        scored_.insert(typed / 3);
        scored_at_ = now();
    }
    led_to_ = next;
    type_in(next);
}

// Else he comes back to a match that was broken off: its score looks the same.
bool Draw::has_scored_lately() const
{
    return scored_at_.secsTo(now()) < 300;
}

bool Draw::stays_after_winner(int match)
{
    if (!has_scored_lately() || view_->typed_box() != led_to_ || !scored_.contains(match))
        return false;
    scored_at_ = now(); // he goes through a pile
    return true;
}

void Draw::open_handle(int match)
{
    view_->mark_handle(match);
    const MatchPlay play = draw_->match_plays()[match];
    if (draw_->never_saved)
        return show_message("new draw,match will not be in the schedule until the draw is saved");
    if (play.has_bye())
        return show_message("this is a bye and is not listed in the schedule");
    shell().run_command(CommandId::ScheduleMatch, play.sid);
}

void Draw::show_match(qint64 sid)
{
    const qint64 eid = program().db.number("select eid from schedule where sid=?", {sid});
    if (eid == 0)
        return show_message(program().config.words().match + " not found,stale data");
    const bool is_current = draw_ && event_->eid == eid && !program().draw_refresh_pending;
    if (!is_current) {
        if (!leave_draw(AfterNo::Drop))
            return;
        if (events_->findData(eid) < 0) {
            program().config.note(filter_key, every_event);
            load_event_list();
        }
        load_event(eid, Scroll::ToStart);
    }
    if (!shell().ishow(Feature::Draw) || !draw_)
        return;
    const std::vector<MatchPlay> plays = draw_->match_plays();
    const auto found = std::ranges::find(plays, sid, &MatchPlay::sid);
    const int match = found == plays.end() || found->has_bye() ? -1 : found - plays.begin();
    view_->mark_handle(match);
    if (match < 0)
        return;
    // The scroll bars of a draw just loaded come by an event, and take room.
    QCoreApplication::sendPostedEvents(area_, QEvent::MetaCall);
    scroll_to(view_->scrolling_to_handle(match, area_->viewport()->size()));
}

void Draw::show_r1_match_handle(int place)
{
    auto *sheet = qobject_cast<KnockoutView *>(view_);
    if (!sheet)
        return;
    sheet->mark_first_round_match(place);
    scroll_to(sheet->scrolling_to_place(place, area_->viewport()->size()));
}

void Draw::scroll_to(const QPoint &position)
{
    area_->horizontalScrollBar()->setValue(position.x());
    area_->verticalScrollBar()->setValue(position.y());
}

Draw &draw_window()
{
    return *static_cast<Draw *>(shell().window(Feature::Draw));
}
