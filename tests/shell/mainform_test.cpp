/*
 * Writes rows into a tournament's database, announces them through program().changes and reads
 * back what the lists, counters and menus of the overview window show. The menu commands are
 * replaced by ones that note their id and record in runs, so a test can compare what was run, in
 * which order and for which record. A row written with plain SQL is not on the screen until a
 * signal is raised, which is why the tests call reload() or emit entries_changed() before they
 * look.
 */
#include "shell/mainform.h"

#include "support/hands.h"
#include "support/shell.h"

namespace {

using Ids = std::vector<qint64>;

// The order of the members matters: the lists and menus are looked up in window, window comes from
// the shell that tournament starts, and runs stands first so that it outlives the commands that
// write to it.
struct Overview : testing::Test {
    // Commands that note what they were given.
    std::vector<std::pair<CommandId, qint64>> runs;
    // The callback adds exactly these eight commands. The last test depends on that, since a menu
    // entry whose command was not added has to be disabled.
    TestShell tournament{[this](Shell &shell) {
        for (CommandId id :
             {CommandId::Details, CommandId::Days, CommandId::Players, CommandId::PlayersDetails,
              CommandId::Events, CommandId::DrawConfig, CommandId::Doubles, CommandId::Patterns})
            shell.add_command(id, [this, id](qint64 record) { runs.emplace_back(id, record); });
    }};
    Database &db = tournament.db;
    ScriptedMessages &messages = tournament.messages;
    MainForm *window = dynamic_cast<MainForm *>(shell().window(Feature::Overview));
    LineList *players = find<LineList>(window, "players");
    LineList *events = find<LineList>(window, "events");
    LineList *entries = find<LineList>(window, "entries");
    LineList *events_of_player = find<LineList>(window, "List5");
    CommandMenu *players_menu = find<CommandMenu>(window, "Combo5");
    CommandMenu *events_menu = find<CommandMenu>(window, "Combo2");

    // Stores a request for a doubles event under the next free rdidx. The state goes into p1: a
    // "free" request is listed among the entries, a "taken" one is not.
    void add_request(qint64 eid, const QString &player, const QString &partner, const QString &state = "free")
    {
        db.run("insert into rawdoublesentries (rdidx, eid, player, partnername, p1) values (?, ?, ?, ?, ?)",
               {db.next_id("rawdoublesentries", "rdidx"), eid, player, partner, state});
    }
    // Raises both signals, because the players and the events are announced separately and the
    // tests change either.
    void reload()
    {
        emit program().changes.players_changed();
        emit program().changes.events_changed();
    }
};

TEST_F(Overview, ShowsTheEventsOfAPlayer)
{
    tournament.add_player("Élodie", "Lee");
    tournament.add_player("Bob", "Ray");
    tournament.add_event("single");
    tournament.add_event("pair", "doubles");
    tournament.add_event("requested", "doubles");
    tournament.add_event("asked for", "doubles");
    tournament.add_event("without her");
    // The entry differs from the player's name in case and outer blanks and must still be found.
    // The accented first letter needs a comparison that folds more than ASCII.
    tournament.add_entry(1, " élodie LEE ");
    // Here she is the second name of the pair, so looking at the first name alone would miss event
    // 2.
    const qint64 pair = tournament.add_entry(2, "Bob Ray/Élodie Lee");
    db.run("update evententries set p1name='Bob Ray', partner='Élodie Lee' where ent_idx=?", {pair});
    // She asks for a partner in event 3 and is the one asked for in event 4; both count as her
    // events.
    add_request(3, "Élodie Lee", "preq preq");
    add_request(4, "Bob Ray", "Élodie Lee");
    // Bob alone plays in event 5, which therefore has to be missing from her list.
    tournament.add_entry(5, "Bob Ray");
    // A finished draw is what puts the star behind "(1)single*".
    db.run("update events set drawdone=1 where eid=1");
    reload();

    EXPECT_EQ(players->texts(), QStringList({"Bob Ray", "Élodie Lee"}));
    EXPECT_EQ(find<QLabel>(window, "player_count")->text(), "2");
    click_line(players, 1);
    EXPECT_EQ(events_of_player->texts(),
              QStringList({"(1)single*", "(2)pair", "(3)requested", "(4)asked for"}));
    QTest::mouseDClick(players->viewport(), Qt::LeftButton, {},
                       players->visualRect(players->model()->index(1, 0)).center());
    EXPECT_EQ(runs.back(), std::pair(CommandId::PlayersDetails, qint64(1)));
}

TEST_F(Overview, ShowsEntriesAndThenTheRequestsThatWaitForAPair)
{
    tournament.add_event("open", "doubles");
    tournament.add_entry(1, "Ann Lee/Bob Ray");
    tournament.add_entry(1, "Cy Fox/Di Orr", true);
    // This pair is already shown through its entry. As the request is taken, it must not add a
    // second line.
    add_request(1, "Ann Lee", "Bob Ray", "taken");
    add_request(1, "Eva Kim", "preq preq");
    add_request(1, "Flo Day", "Gus Hill");
    reload();
    // No event is selected yet, so there is nothing to list.
    EXPECT_EQ(entries->count(), 0);

    click_line(events, 0);
    const QStringList shown = {"Ann Lee/Bob Ray", "Cy Fox/Di Orr (reserve)", "Eva Kim/partner required",
                               "Flo Day/Gus Hill"};
    EXPECT_EQ(entries->texts(), shown);
    // Two entries and the two requests that are still free make 4.
    EXPECT_EQ(find<QLabel>(window, "entry_count")->text(), "4");

    // The new row is in the database from here on, but the list must stay as it is until the
    // signal names event 1, the selected one.
    add_request(1, "Hal Ives", "preq preq");
    emit program().changes.entries_changed(2);
    EXPECT_EQ(entries->texts(), shown) << "another event's entries are no reason to reload";
    emit program().changes.entries_changed(1);
    EXPECT_EQ(entries->texts(), shown + QStringList{"Hal Ives/partner required"});
}

TEST_F(Overview, KeepsTheSelectedRecordWhileItExists)
{
    tournament.add_player("Bob", "Ray");
    tournament.add_event("open");
    tournament.add_event("closed");
    tournament.add_entry(2, "Bob Ray");
    reload();
    click_line(players, 0);
    click_line(events, 1);

    tournament.add_player("Ann", "Lee");
    db.run("delete from events where eid=1");
    reload();
    EXPECT_EQ(players->current(), 1);
    EXPECT_EQ(events->current(), 0);
    EXPECT_EQ(events_of_player->texts(), QStringList{"(2)closed"});
    EXPECT_EQ(entries->texts(), QStringList{"Bob Ray"});

    // With the selected records gone there is no current line, and the two lists that depend on
    // them must be emptied and not keep their old lines.
    db.run("delete from players where pid=1");
    db.run("delete from events where eid=2");
    reload();
    EXPECT_EQ(players->current(), -1);
    EXPECT_EQ(events->current(), -1);
    EXPECT_EQ(events_of_player->count(), 0);
    EXPECT_EQ(entries->count(), 0);
}

TEST_F(Overview, MenusRunTheirCommandsWithTheSelectedRecord)
{
    tournament.add_player("Bob", "Ray");
    tournament.add_event("singles");
    tournament.add_event("pairs", "doubles");
    reload();

    // With nothing selected, three of these four choices still run, "players" with -1 and the two
    // event commands with 0. "draw config" needs an event and gives a message instead.
    choose(players_menu, "players");
    choose(events_menu, "events");
    choose(events_menu, "seeding patterns");
    choose(events_menu, "draw config");
    EXPECT_EQ(messages.take(), QStringList{"select event"});

    click_line(players, 0);
    click_line(events, 0);
    choose(players_menu, "players");
    choose(events_menu, "events");
    choose(events_menu, "draw config");
    // Event 1 is no doubles event, so the command is refused and leaves no trace in runs; with
    // event 2 it runs.
    choose(events_menu, "resolve doubles");
    EXPECT_EQ(messages.take(), QStringList{"select doubles event"});
    click_line(events, 1);
    choose(events_menu, "resolve doubles");

    const decltype(runs) expected = {{CommandId::Players, -1}, {CommandId::Events, 0},
                                     {CommandId::Patterns, 0}, {CommandId::Players, 1},
                                     {CommandId::Events, 1},   {CommandId::DrawConfig, 1},
                                     {CommandId::Doubles, 2}};
    EXPECT_EQ(runs, expected);
}

TEST_F(Overview, EntriesOfWindowsThatAreNotThereAreDisabled)
{
    const auto enabled = [](CommandMenu *menu) {
        QStringList texts;
        for (int entry = 1; entry < menu->count(); ++entry)
            if (menu->is_command_enabled(entry))
                texts += menu->itemText(entry);
        return texts;
    };
    // Seven entries are enabled in the three menus for the eight commands added. The eighth,
    // PlayersDetails, is run by a double click on a player.
    EXPECT_EQ(enabled(find<CommandMenu>(window, "tournament_menu")),
              QStringList({"tournament", "set dates/courts"}));
    EXPECT_EQ(enabled(players_menu), QStringList{"players"});
    EXPECT_EQ(enabled(events_menu),
              QStringList({"events", "draw config", "resolve doubles", "seeding patterns"}));
}

} // namespace
