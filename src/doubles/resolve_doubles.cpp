/*
 * Shows an event's raw entries beside its teams and lets the user turn entries into teams, take
 * teams apart again or delete requests. init() must come first, since it sets event_, which the
 * loading and the commands use. Each command takes its choice from the marks in the grid or the
 * selection in the shown team list, passes it to a function that works on the database, then
 * reloads what has changed and tells the rest of the program through program().changes. resolve()
 * and restore() both end in report(), which refreshes the team lists and words the outcome.
 */
#include "doubles/resolve_doubles.h"

#include "core/losses.h"
#include "core/program.h"
#include "doubles/resolve_doubles_search.h"
#include "events/late_entries.h"
#include "platform/controls/busy_pointer.h"
#include "platform/controls/geometry.h"
#include "platform/controls/make.h"
#include "platform/controls/running_count.h"
#include "platform/controls/select_all.h"
#include "platform/message_box.h"
#include "players/players_fs_small.h"
#include "shell/place_window.h"
#include "shell/reports.h"
#include "shell/search.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

#include <QBoxLayout>
#include <QScrollBar>
#include <algorithm>

// The order of the members matters: by_hand_ is given grid_, and add_team_list() puts its page
// into team_pages_, which must exist by then. teams_ is built before restorable_, which makes them
// pages 0 and 1, as shown_teams() expects.
ResolveDoubles::ResolveDoubles(QWidget *caller)
    : Dialog("resolve_doubles", {}, caller),
      grid_(new RawEntryGrid),
      area_(new QScrollArea(this)),
      by_hand_(new TeamByHand(grid_, this)),
      raw_menu_(new CommandMenu("Combo1", "select...", this)),
      team_menu_(new CommandMenu("Combo2", "select...", this)),
      raw_count_(make_label("Label8", {}, this)),
      progress_(make_label("Label13", {}, this)),
      team_pages_(new QStackedWidget(this)),
      teams_(
          add_team_list("List1", make_label("Label1", "resolved teams", this), "Label9", "resolved teams")),
      restorable_(add_team_list("List2", make_label("Label11", "resolved and restorable teams", this),
                                "Label10", "resolveable teams"))
{
    raw_count_->setAlignment(Qt::AlignRight);
    // The progress text holds players' names of any length; ignoring its width keeps a long one
    // from widening the window.
    progress_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed);
    fill_menus();
    auto *content = new QHBoxLayout;
    content->addLayout(arrange_raw_entries(), 1);
    content->addSpacing(12);
    content->addLayout(arrange_teams(), 1);
    lay_out(content, {make_button("Command9", "close", this, [this] { close(); })});
    resize(720, 620);

    on(grid_, &RawEntryGrid::name_clicked, this,
       [this](const RawEntryGrid::Name &name) { by_hand_->pick(name); });
    // A placeholder for a missing partner names nobody, so there is no player to look up.
    on(grid_, &RawEntryGrid::name_right_clicked, this, [this](const RawEntryGrid::Name &name) {
        if (grid_->player(name).state != RawPlayer::PartnerRequired)
            PlayersFsSmall::init1(grid_->player(name).name);
    });
    // A team made by hand is added to both lists directly, without reading them again. The loop
    // copies two pointers per list, so the lists on show are the ones that change.
    on(by_hand_, &TeamByHand::team_made, this, [this](const QString &team) {
        for (const TeamList &teams : {teams_, restorable_})
            teams.list->add_line({team});
        show_team_counts();
    });
}

QLayout *ResolveDoubles::arrange_raw_entries()
{
    // The grid is created without a parent; setWidget() makes the scroll area its owner.
    area_->setObjectName("base");
    area_->setWidget(grid_);
    // The grid follows the width of the viewport, while its minimum height, set in show_entries(),
    // makes it scroll downwards. That is why no horizontal bar is needed.
    area_->setWidgetResizable(true);
    area_->setHorizontalScrollBarPolicy(Qt::ScrollBarAlwaysOff);
    area_->setMinimumSize(320, 260);

    auto *heading = new QHBoxLayout;
    heading->addWidget(make_label("Label7", "original raw entries", this));
    heading->addWidget(raw_count_, 1);
    auto *commands = new QHBoxLayout;
    // Selecting all passes over entries with somebody taken or picked, whereas clearing removes
    // every mark, also those set by hand.
    commands->addWidget(new SelectAll(
        [this](bool all) {
            if (all)
                grid_->mark_all();
            else
                grid_->unmark([](const RawEntry &) { return true; });
        },
        this));
    commands->addWidget(raw_menu_);
    commands->addStretch();
    commands->addWidget(make_main_button("Command1", "resolve", this, [this] { resolve(); }));

    auto *column = new QVBoxLayout;
    column->addLayout(heading);
    column->addWidget(area_, 1);
    column->addLayout(commands);
    column->addWidget(progress_);
    column->addWidget(by_hand_);
    return column;
}

// The buttons and the selection ask shown_teams() at the moment of the click, so one set of
// controls serves both pages.
QLayout *ResolveDoubles::arrange_teams()
{
    auto *commands = new QHBoxLayout;
    commands->addWidget(
        new SelectAll([this](bool all) { shown_teams()->select_all(all); }, this, "Label6", "Label3"));
    commands->addWidget(team_menu_);
    commands->addStretch();
    commands->addWidget(make_button("Command3", "restore", this, [this] { restore(); }));
    commands->addWidget(make_button("Command4", "toggle", this, [this] { toggle(); }));

    auto *column = new QVBoxLayout;
    column->addWidget(team_pages_, 1);
    column->addLayout(commands);
    return column;
}

// Each call appends a page to team_pages_, so the order of calls fixes the page numbers. The
// right-click handler outlives this call and therefore holds its own copy of text_name.
ResolveDoubles::TeamList ResolveDoubles::add_team_list(const char *name, QLabel *heading, const char *count,
                                                       const QString &text_name)
{
    auto *page = new QWidget;
    const TeamList teams{new LineList(name, page, LineList::Selection::Multiple),
                         make_label(count, {}, page)};
    show_lines_on_right_click(teams.list, [text_name] {
        return ListTexts{text_name, text_name + ".txt", text_name};
    });
    auto *above = new QHBoxLayout;
    above->addWidget(heading);
    above->addStretch();
    above->addWidget(teams.count);
    auto *column = new QVBoxLayout(page);
    column->setContentsMargins({});
    column->addLayout(above);
    column->addWidget(teams.list, 1);
    team_pages_->addWidget(page);
    return teams;
}

void ResolveDoubles::fill_menus()
{
    raw_menu_->add_command("resolve", [this] { resolve(); });
    raw_menu_->add_command("remove", [this] { remove(); });
    // Takes away the highlight that search_call() left on a row.
    raw_menu_->add_command("clr", [this] { grid_->show_as_found(-1); });
    raw_menu_->add_command("scrape text", [this] { scrape_text(); });
    raw_menu_->add_command("search", [this] { search_raw_entries(*this); });

    team_menu_->add_command("restore", [this] { restore(); });
    team_menu_->add_command("toggle", [this] { toggle(); });
    // Unlike its neighbours this command returns a value, which tells the menu what to do
    // afterwards.
    team_menu_->add_command("pd", [this] { return show_details(); });
    team_menu_->add_command("search", [this] { search(this, *shown_teams()); });
    team_menu_->add_command("key", [] {
        show_message("backcolor=grey=player taken\n"
                     "backcolor=white=player free\n"
                     "textcolor=blue=male player\n"
                     "textcolor=red=female player\n");
    });
}

// Answers false, with event_ untouched and nothing loaded, if the event can't be read.
bool ResolveDoubles::init(qint64 eid)
{
    const std::optional<Event> event = read_event(program().db, eid);
    if (!event) {
        show_message("event not found,stale data");
        return false;
    }
    event_ = *event;
    setWindowTitle("resolve doubles: " + event_.eventname);
    by_hand_->set_event(eid);
    load_rawdoubles();
    load_evententries();
    return true;
}

// Fresh entries come without marks, and the grid forgets its found row, so a reload drops the
// user's choice. The view goes back to the top.
void ResolveDoubles::load_rawdoubles()
{
    grid_->show_entries(read_raw_entries(program().db, event_.eid));
    raw_count_->setNum(static_cast<int>(grid_->entries().size()));
    area_->verticalScrollBar()->setValue(0);
}

// Both lists are read together because making or restoring a team can change either; the counts
// are taken from the lists and so come last.
void ResolveDoubles::load_evententries()
{
    teams_.list->set_lines(teams_of_event(program().db, event_.eid));
    restorable_.list->set_lines(restorable_teams(program().db, event_.eid));
    show_team_counts();
}

void ResolveDoubles::show_team_counts()
{
    for (const TeamList &teams : {teams_, restorable_})
        teams.count->setNum(teams.list->count());
}

// --- what is done with the raw entries -------------------------------------------------------------------

void ResolveDoubles::resolve()
{
    // The marks are copied before anything else, as a reload would lose them.
    const std::vector<qint64> marked = grid_->marked();
    if (marked.empty())
        return show_message("select teams to resolve");
    // Picks refer to rows by position, and load_rawdoubles() may replace those rows below.
    by_hand_->clear();
    TeamBatch batch;
    {
        // The block ends the busy pointer and the running count before report() opens a message
        // that waits for the user.
        const BusyPointer busy;
        const RunningCount progress(progress_);
        batch = resolve_raw_entries(program().db, event_.eid, marked, [&](int tried, const QString &players) {
            // The players are appended after the numbers are filled in, so a percent sign in a
            // name can't be taken for a place marker. The third of 12 entries reads "3/12-" and
            // then the names.
            progress.show(QString("%1/%2-").arg(tried).arg(marked.size()) + players);
        });
        // If no team came about, the rows stay and just the marked entries that lack a partner
        // keep their marks.
        if (batch.done > 0)
            load_rawdoubles();
        else
            grid_->unmark([](const RawEntry &entry) { return !entry.requires_partner(); });
    }
    report(batch, "resolve", as_reserves(program().db, event_.eid, program().shown_draw));
}

void ResolveDoubles::remove()
{
    const std::vector<qint64> marked = grid_->marked();
    if (marked.empty())
        return show_message("select teams to delete");
    by_hand_->clear();
    // Counts with the same test that delete_raw_entries() applies, so the question names the
    // requests that will really go. A marked entry can fail it once both its players have been
    // taken since.
    const Losses losses = Losses().add(
        std::ranges::count_if(grid_->entries(),
                              [](const RawEntry &entry) { return entry.marked && entry.can_be_marked(); }),
        "request");
    if (!losses.nothing() && !confirm("This will delete " + losses.text() + ",continue?"))
        return;
    // Entries that leave a teamed player behind count as deleted too, so the number may exceed the
    // rows that disappear from the grid.
    const int deleted = delete_raw_entries(program().db, event_.eid, marked);
    load_rawdoubles();
    emit program().changes.entries_changed(event_.eid);
    deleted > 0 ? show_done(QString("%1 entries deleted").arg(deleted)) : show_message("no entries deleted");
}

void ResolveDoubles::scrape_text()
{
    QStringList lines;
    // Each entry becomes one line, with a star before a taken player: a taken A without a partner
    // gives "*A,partner required".
    for (const RawEntry &entry : grid_->entries()) {
        QStringList names;
        for (const RawPlayer &player : entry.players)
            names << (player.state == RawPlayer::Taken ? "*" : "") + player.shown_name();
        lines << names.join(',');
    }
    const QString caption = "doubles resolve for " + event_.eventname;
    keep_report(lines, "scrape.txt");
    view_lines(this, lines, caption, caption);
}

// --- and with the teams ----------------------------------------------------------------------------------

void ResolveDoubles::restore()
{
    // Teams are handed on by their text, which is also how they are found in the other list below.
    QStringList teams;
    for (const int line : shown_teams()->selected())
        teams << shown_teams()->text(line);
    if (teams.isEmpty())
        return show_message("select at least 1 team to restore");
    // Asked before any question to the user, so that nobody confirms something that is then
    // refused.
    if (const QString refusal = program().shown_draw.refuse_removal(event_.eid); !refusal.isEmpty())
        return show_message(refusal);
    // The selection may come from the list of all resolved teams; just those that are also in the
    // restorable list count as losses. With three selected and one of them restorable, the count
    // passed on is 1.
    const QStringList restorable = restorable_.list->texts();
    const Losses losses = Losses().add(
        std::ranges::count_if(teams, [&](const QString &team) { return restorable.contains(team); }), "team");
    if (losses.things() > 1 && !confirm("This will take apart " + losses.text() + ",continue?"))
        return;
    by_hand_->clear();
    TeamBatch batch;
    {
        const BusyPointer busy;
        batch = restore_teams(program().db, event_.eid, teams);
        // Restoring changes the states of raw entries, so the grid is read again, but its marks
        // survive if nothing was restored.
        if (batch.done > 0)
            load_rawdoubles();
    }
    report(batch, "restore");
}

void ResolveDoubles::report(const TeamBatch &batch, const QString &what, const QString &reserves)
{
    // Tested apart from the number of teams, because players may have been added even though no
    // team was completed.
    if (batch.players_added > 0)
        emit program().changes.players_changed();
    if (batch.done > 0) {
        // This window's lists are refreshed before others hear of the change.
        load_evententries();
        emit program().changes.entries_changed(event_.eid);
    }

    keep_report(batch.refusals);
    const auto errors = batch.refusals.size();
    // The letter d is added to the command's name: 3 and "resolve" give "3 teams resolved", and
    // none gives "no teams resolved".
    const QString done = batch.done > 0 ? QString("%1 teams %2d").arg(batch.done).arg(what) + reserves
                                        : "no teams " + what + "d";
    // With 2 errors the text goes on ",2 errors,view the errors?", or in the longer form if no
    // team succeeded. Without errors, a text about reserves calls for a message instead of the
    // plain notice. With neither teams nor errors nothing is shown.
    if (errors > 0)
        offer_errors(this, batch.refusals,
                     batch.done > 0
                         ? done + QString(",%1 errors,view the errors?").arg(errors)
                         : done + QString(",%1 errors detected,all teams,view the errors?").arg(errors),
                     what + " errors", what + " errors");
    else if (batch.done > 0)
        reserves.isEmpty() ? show_done(done) : show_message(done);
}

LineList *ResolveDoubles::shown_teams() const
{
    return (team_pages_->currentIndex() == 0 ? teams_ : restorable_).list;
}

void ResolveDoubles::toggle()
{
    // Swaps 0 and 1, which holds as long as there are exactly two pages.
    team_pages_->setCurrentIndex(1 - team_pages_->currentIndex());
}

CommandMenu::After ResolveDoubles::show_details()
{
    const LineList *teams = shown_teams();
    if (teams->first_selected() < 0) {
        show_message("select team");
        return CommandMenu::After::Stay;
    }
    // In a multiple selection the current line wins if it is selected; otherwise the first
    // selected line is taken, as the current one may have been deselected.
    PlayersFsSmall::init1(
        teams->text(teams->is_selected(teams->current()) ? teams->current() : teams->first_selected()));
    return CommandMenu::After::Rest;
}

// --- where the window stands -----------------------------------------------------------------------------

// Placed before the desktop knows the window: later it would count the frame.
void ResolveDoubles::setVisible(bool visible)
{
    // Runs at every showing, so a place given by search_pos() doesn't outlast hiding the window.
    if (visible)
        restore_pos();
    Dialog::setVisible(visible);
}

void ResolveDoubles::search_call(int row)
{
    // Brings the row near the lower edge with some room beneath it. With rows of 20 pixels, row 29
    // ends at 599; a margin of 50 and a viewport of 260 give 389. For rows near the top the result
    // is negative, and the scroll bar limits it to its minimum.
    const int bottom = grid_->row_area(row).bottom() + pixels(50);
    area_->verticalScrollBar()->setValue(bottom - area_->viewport()->height());
    grid_->show_as_found(row);
}

// The counterpart of restore_pos(): the search window calls one or the other whenever it moves
// itself, so that the two stay matched.
void ResolveDoubles::search_pos()
{
    place_window(this, 810, 1245);
}

void ResolveDoubles::restore_pos()
{
    place_window(this, 1950, 975);
}
