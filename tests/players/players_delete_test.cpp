/*
 * Drives the window that deletes players through its widgets and checks the messages, the list,
 * the error file and the database. Each test hands its steps to open, which queues them before
 * running the command, so they run while the window is up and later checks see what it left
 * behind. Of the four players in the fixture, Ann and Bob are tied to events and must be refused,
 * while Carl and Dan can go. Answers to message boxes are queued too, and must be in place before
 * the click that raises them.
 */
#include "core/filtered_list.h"
#include "platform/text_files.h"
#include "players/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QPlainTextEdit>
#include <QSignalSpy>

namespace {

const QString refusal = " is entered into 1 or more events, cannot delete, remove entry first";

struct PlayersDeleteTest : testing::Test, TestShell {
    PlayersDeleteTest() : TestShell(register_players)
    {
        for (const char *name : {"Ann", "Bob", "Carl", "Dan"})
            add_player(name, "Lee");
        // Lower case and a trailing blank on purpose: Ann Lee must still be recognised as entered.
        add_entry(add_event("cup"), "ann lee ");
        // Bob stands only as the partner in this entry, which has to block his deletion just as a
        // place of his own would.
        db.run(
            "insert into rawdoublesentries (rdidx, eid, player, partnername) values (1, 1, 'X', 'Bob Lee')");
    }

    void open(std::function<void(QWidget *window, LineList *list)> steps)
    {
        when_window_opens([=](QWidget *window) { steps(window, find<LineList>(window, "List5")); });
        shell().run_command(CommandId::PlayersDelete);
    }
    std::optional<QString> errors() { return read_text(program().working_path + "temp.txt"); }
};

TEST_F(PlayersDeleteTest, deletes_who_is_in_no_event)
{
    QSignalSpy announced(&program().changes, &Changes::players_changed);
    open([&](QWidget *window, LineList *list) {
        click(window, "Command14");
        EXPECT_EQ(messages.take(), QStringList("select player(s) to delete"));

        click(window, "star");
        // All four lines are selected, but the question counts only Carl and Dan, who can go.
        // Cancel must leave the selection as it was.
        messages.answers = {QMessageBox::Cancel};
        click(window, "Command14");
        EXPECT_EQ(messages.take(), QStringList("Confirm player delete,2 players"));
        EXPECT_EQ(list->selected().size(), 4u);

        // Takes Dan out of the selection. Ann, Bob and Carl remain, which gives one deletion and
        // two errors.
        click_line(list, 3, Qt::ControlModifier);
        // The second answer declines to view the errors, so no viewer has to be expected here.
        messages.answers = {QMessageBox::Yes, QMessageBox::No};
        click(window, "Command14");
        EXPECT_EQ(messages.take().last(), "1 records deleted,2 errors,view the errors?");
        EXPECT_EQ(messages.last_title, "delete errors");
        EXPECT_EQ(list->texts(), (QStringList{"Ann Lee", "Bob Lee", "Dan Lee"}));
        EXPECT_EQ(find<QLabel>(window, "Label38")->text(), "3");
        EXPECT_EQ(errors(), "Ann Lee" + refusal + "\r\nBob Lee" + refusal + "\r\n");
        EXPECT_EQ(announced.count(), 1);

        // Ann alone cannot go, so this run deletes nobody and must not announce a change: the
        // count goes from 1 here to only 2 after Dan's deletion.
        click_line(list, 0);
        messages.answers = {QMessageBox::Yes, QMessageBox::Yes};
        when_window_opens([](QWidget *viewer) {
            EXPECT_EQ(viewer->windowTitle(), "delete players errors");
            EXPECT_EQ(find<QPlainTextEdit>(viewer, "text")->toPlainText(), "Ann Lee" + refusal);
        });
        click(window, "Command14");
        EXPECT_EQ(messages.take().last(),
                  "no players deleted,1 errors detected,all players,view the errors?");
        EXPECT_TRUE(list->selected().empty());

        click_line(list, 2);
        messages.answers = {QMessageBox::Yes};
        click(window, "Command14");
        EXPECT_EQ(messages.take().last(), "1 players deleted");
        // A run without errors leaves an empty file, so refusals of the run before are not taken
        // for new ones.
        EXPECT_EQ(errors(), "");
        EXPECT_EQ(announced.count(), 2);
    });
    EXPECT_EQ(db.text("select group_concat(player) from (select player from players order by pid)"),
              "Ann Lee,Bob Lee");
}

TEST_F(PlayersDeleteTest, names_the_money_that_would_go)
{
    // Selects the lines from first to last in a fresh window and returns what was asked. No answer
    // is queued, and the players must still be there for the next call.
    const auto question = [&](int first, int last) {
        open([=](QWidget *window, LineList *list) {
            click_line(list, first);
            click_line(list, last, Qt::ShiftModifier);
            click(window, "Command14");
        });
        return messages.take().join(' ');
    };
    // Ann, Bob and Carl have now paid 10.5 each, but only Carl's money is named, because the other
    // two stay.
    db.run("update players set amount_player_has_paid=10.5 where fname<>'Dan'");
    EXPECT_EQ(question(3, 3), "Confirm player delete");
    EXPECT_EQ(question(0, 3), "Confirm player delete,2 players,Carl Lee has paid 10.5"); // of two who can go
    db.run("update players set amount_player_has_paid=20 where fname='Dan'");
    // 10.5 from Carl and 20 from Dan make 30.5. With more than one payer the question gives their
    // number and the sum instead of a name.
    EXPECT_EQ(question(0, 3), "Confirm player delete,2 players,of whom 2 have paid 30.5");
}

TEST_F(PlayersDeleteTest, keeps_its_filter)
{
    add_player("Eva", "Lee", "female");
    open([&](QWidget *window, LineList *list) {
        auto *menu = find<CommandMenu>(window, "Combo2");
        // Label1 widens the filter to everybody, then the click on Check1 takes the men out again,
        // which is the 0 in the third field of the stored text.
        when_window_opens([](QWidget *dialog) {
            click(dialog, "Label1");
            click(dialog, "Check1");
            click(dialog, "Command14");
        });
        choose(menu, "set filter...");
        EXPECT_EQ(list->texts(), QStringList("Eva Lee"));
        EXPECT_EQ(menu->currentText(), "set filter...");
        EXPECT_EQ(menu->itemText(1), "all players 0");
        EXPECT_EQ(menu->itemText(2), "male: 0");
        EXPECT_EQ(menu->count(), 9);
    });
    EXPECT_EQ(program().config.text("players_delete_filter"), "1^0^0^1^1^1^1^1^0^");
    // The second window gets no dialog: its list can be this short only if the stored filter was
    // read back.
    open([&](QWidget *, LineList *list) { EXPECT_EQ(list->texts(), QStringList("Eva Lee")); });
}

TEST_F(PlayersDeleteTest, does_not_use_a_filter_that_cannot_be_stored)
{
    open([&](QWidget *window, LineList *list) {
        auto *menu = find<CommandMenu>(window, "Combo2");
        const QString line = menu->itemText(1);
        when_window_opens([](QWidget *dialog) {
            click(dialog, "Check9");
            click(dialog, "Command14");
        });
        // Makes SQLite refuse writes to the database that holds the settings, so storing the new
        // filter fails.
        program().init_db.run("pragma query_only=1");
        choose(menu, "set filter...");
        program().init_db.run("pragma query_only=0");
        EXPECT_EQ(messages.take().size(), 1);
        EXPECT_EQ(menu->itemText(1), line);
        // Reloading shows whether the refused filter was kept in memory after all. It must still
        // list all four players.
        window->findChild<FilteredList *>()->load();
        EXPECT_EQ(list->count(), 4);
    });
}

} // namespace
