/*
 * Shows players and events side by side, and beneath them the events of the chosen player and the
 * entries of the chosen event. Clicks refill the lower lists, and signals from Changes refill
 * whatever a change can affect, so the page stays current while other windows edit the tournament.
 * The three menus run shell commands, some of them for the line that is chosen at that moment.
 * Calling prepare fills the whole page, and can be done again at will.
 */
#include "shell/mainform.h"

#include "platform/controls/make.h"
#include "platform/controls/tool_tip.h"
#include "platform/message_box.h"
#include "shell/menu_items.h"
#include "shell/overview_lists.h"
#include "shell/text_viewer.h"
#include "shell/windows.h"

#include <QGridLayout>

// A list beneath its caption, which may end in a count.
static QLayout *with_caption(QWidget *parent, const QString &caption, LineList *list, QLabel *count = nullptr)
{
    auto *heading = new QHBoxLayout;
    heading->setSpacing(6);
    heading->addWidget(make_label("", caption, parent));
    if (count)
        heading->addWidget(count);
    heading->addStretch();
    auto *column = new QVBoxLayout;
    column->setSpacing(2);
    column->addLayout(heading);
    column->addWidget(list);
    // The function is called at a later right click, so it holds its own copy of the caption. For
    // "players" the viewer proposes "players.txt" as the file's name.
    show_lines_on_right_click(list, [caption] { return ListTexts{caption, caption + ".txt", caption}; });
    return column;
}

static QLayout *with_caption(QWidget *parent, const QString &caption, CommandMenu *menu)
{
    auto *row = new QHBoxLayout;
    row->addWidget(make_label("", caption, parent));
    // The menu takes the spare width; the caption keeps its own.
    row->addWidget(menu, 1);
    return row;
}

MainForm::MainForm(QWidget *parent)
    : FeatureWindow(parent),
      tournament_menu_(new CommandMenu("tournament_menu", "select...", this)),
      players_menu_(new CommandMenu("Combo5", "select...", this)),
      events_menu_(new CommandMenu("Combo2", "select...", this)),
      players_(new LineList("players", this)),
      events_(new LineList("events", this)),
      entries_(new LineList("entries", this)),
      events_of_player_(new LineList("List5", this)),
      player_count_(make_label("player_count", "", this)),
      entry_count_(make_label("entry_count", "", this)),
      status_(make_label("status", "", this))
{
    setObjectName("mainform");

    auto *menus = new QHBoxLayout;
    // Equal stretches share the spare width evenly among the three menus.
    menus->addLayout(with_caption(this, "tournament", tournament_menu_), 1);
    menus->addSpacing(12);
    menus->addLayout(with_caption(this, "players", players_menu_), 1);
    menus->addSpacing(12);
    menus->addLayout(with_caption(this, "events", events_menu_), 1);

    auto *lists = new QGridLayout;
    lists->setHorizontalSpacing(12);
    lists->addLayout(with_caption(this, "players", players_, player_count_), 0, 0);
    lists->addLayout(with_caption(this, "events of the player", events_of_player_), 1, 0);
    lists->addLayout(with_caption(this, "events", events_), 0, 1);
    lists->addLayout(with_caption(this, "entries of the event", entries_, entry_count_), 1, 1);
    // Spare height goes three to two in favour of the upper lists: of 500 spare pixels they get
    // 300, the lower ones 200.
    lists->setRowStretch(0, 3);
    lists->setRowStretch(1, 2);
    lists->setColumnStretch(0, 1);
    lists->setColumnStretch(1, 1);

    // A long address or file name must not widen the page.
    status_->setSizePolicy(QSizePolicy::Ignored, QSizePolicy::Fixed);

    auto *page = new QVBoxLayout(this);
    page->addLayout(menus);
    page->addLayout(lists, 1);
    page->addWidget(status_);

    on(players_, &LineList::line_clicked, this, [this] { load_events_of_player(); });
    // The command gets the id of the clicked line's player, not the line's number, which changes
    // when the list is sorted or filled anew.
    on(players_, &LineList::line_double_clicked, this,
       [this](int line) { shell().run_command(CommandId::PlayersDetails, players_->id(line)); });
    on(events_, &LineList::line_clicked, this, [this] { load_entries(); });

    Changes &changes = program().changes;
    on(&changes, &Changes::players_changed, this, [this] { loadplayers(); });
    on(&changes, &Changes::events_changed, this, [this] { loadevents(); });
    // A draw changes the events' lines as well, so this has the same effect as a change of the
    // events.
    on(&changes, &Changes::drawn_events_changed, this, [this] { loadevents(); });
    // The entries are refilled only if this event is the chosen one, but the player's events in
    // any case, since the chosen player may have been entered or withdrawn.
    on(&changes, &Changes::entries_changed, this, [this](qint64 eid) {
        click_event(eid);
        load_events_of_player();
    });
}

void MainForm::prepare()
{
    // Filled here and not in the constructor, because one entry contains a word from the
    // configuration.
    fill_menus();
    loadplayers();
    loadevents();
    show_status_info();
}

void MainForm::loadplayers()
{
    // The count is read from the list after the refill, so the two agree.
    players_->reload(player_lines(program().db));
    player_count_->setNum(players_->count());
    // The chosen player may have gone or changed with the refill, and the list beneath depends on
    // it.
    load_events_of_player();
}

void MainForm::loadevents()
{
    events_->reload(event_lines(program().db));
    // Both lower lists follow: the entries belong to the chosen event, and the player's list is
    // made up of events.
    load_entries();
    load_events_of_player();
}

void MainForm::click_event(qint64 eid)
{
    // If event 5 has changed while event 8 is chosen, the entries on show are not affected and
    // stay as they are.
    if (events_->current_id() == eid)
        load_entries();
}

void MainForm::load_events_of_player()
{
    events_of_player_->set_lines(player_event_lines(program().db, players_->current_id()));
}

void MainForm::load_entries()
{
    entries_->set_lines(entry_lines(program().db, events_->current_id()));
    // Blank without a chosen event, so that "0" is kept for an event that has no entries.
    entry_count_->setText(events_->current() < 0 ? "" : QString::number(entries_->count()));
}

void MainForm::show_status_info()
{
    status_->setText(status_text(program()));
    // The label may be narrower than its text, because its width is ignored in the layout; the tip
    // holds the whole text.
    status_->setToolTip(plain_tip(status_->text()));
}

void MainForm::load_draw()
{
    // The chosen event is loaded before the draw window is brought up.
    shell().run_command(CommandId::DrawLoad, events_->current_id());
    shell().ishow(Feature::Draw);
}

void MainForm::add_event_item(const QString &text, CommandId command, std::function<void(qint64)> run)
{
    // The choice is checked when the entry is used, not when the menu is filled, so these entries
    // are there without a chosen event and answer with a message. The command gets the id that is
    // current at that moment.
    add_item(events_menu_, text, command, [this, run] {
        if (events_->current() < 0)
            return show_message("select event");
        run(events_->current_id());
    });
}

void MainForm::fill_menus()
{
    // Emptied first, since each prepare comes through here and would otherwise add the entries a
    // second time.
    for (CommandMenu *menu : {tournament_menu_, players_menu_, events_menu_})
        menu->clear_entries();

    add_item(tournament_menu_, "tournament", CommandId::Details);
    add_item(tournament_menu_, "set dates/" + program().config.words().courts, CommandId::Days);
    add_item(tournament_menu_, "imports/exports", CommandId::ImportExports);
    add_item(tournament_menu_, "add results", CommandId::AddResults);

    add_item(players_menu_, "players", CommandId::Players, [this] {
        // With no line chosen, -1 is passed explicitly in place of an id.
        shell().run_command(CommandId::Players, players_->current() < 0 ? -1 : players_->current_id());
    });
    add_item(players_menu_, "   delete", CommandId::PlayersDelete);
    add_item(players_menu_, "   folders", CommandId::PlayersAssign);
    add_item(players_menu_, "   import/export", CommandId::PlayersFiles);
    add_item(players_menu_, "manage folders", CommandId::Folders);
    add_item(players_menu_, "add to event", CommandId::AddToEvent);

    add_item(events_menu_, "events", CommandId::Events,
             [this] { shell().run_command(CommandId::Events, events_->current_id()); });
    add_item(events_menu_, "manage events", CommandId::EventsManage);
    add_event_item("load draw", CommandId::DrawLoad, [this](qint64) { load_draw(); });
    add_event_item("draw config", CommandId::DrawConfig,
                   [](qint64 eid) { shell().run_command(CommandId::DrawConfig, eid); });
    add_event_item("resolve doubles", CommandId::Doubles, [](qint64 eid) {
        // Asks the database for the kind of event; one that isn't doubles gets a message, and the
        // command doesn't run.
        if (!program().db.exists("select 1 from events where eid=? and singdobs='doubles'", {eid}))
            return show_message("select doubles event");
        shell().run_command(CommandId::Doubles, eid);
    });
    add_item(events_menu_, "seeding patterns", CommandId::Patterns);
}

void register_overview(Shell &shell)
{
    // The shell receives a function that makes the form, and supplies the parent when it calls it.
    shell.add_feature(Feature::Overview, [](QWidget *parent) { return new MainForm(parent); });
}
