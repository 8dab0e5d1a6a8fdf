/*
 * Tests the window that clears tournament data, on a tournament with one player, one event, one
 * entry and one folder. clear() opens the window from the menu, clicks the named check boxes and
 * presses "ok"; the scripted message answers then decide whether anything is cleared, and the
 * tests count what is left in the tables.
 */
#include "shell/register.h"
#include "support/hands.h"
#include "support/print.h"
#include "support/shell.h"

#include <QCheckBox>

namespace {

struct ClearTournamentTest : testing::Test, TestShell {
    ClearTournamentTest() : TestShell(register_shell_windows)
    {
        add_player("Ann", "Lee");
        add_entry(add_event("Open"), "Ann Lee");
        db.run("insert into folders (fid, nm) values (1, 'Juniors')");
    }

    // The steps are handed over before the menu opens the window. Each name is a click, so a box
    // named twice ends as it began.
    void clear(const std::vector<const char *> &ticked)
    {
        when_window_opens([&](QWidget *window) {
            for (const char *name : ticked)
                find<QCheckBox>(window, name)->click();
            click(window, "ok");
        });
        choose_from_menu_bar(running.main_window(), "tournament", "clear tournament data...");
    }
    qint64 count(const char *table) { return db.number(QString("select count(*) from ") + table); }
};

} // namespace

TEST_F(ClearTournamentTest, AsksFirst)
{
    clear({"players"});
    // Only "players" was ticked, yet the question counts the entry too, and the folder, which has
    // no tick of its own here.
    EXPECT_EQ(messages.take(),
              QStringList("This will clear the current tournament file with 1 player, 1 entry, 1 folder"
                          ".Are you sure you want to do this ?"));
    EXPECT_EQ(messages.last_title, "Confirm");
    EXPECT_EQ(messages.last_start, QMessageBox::No);
    EXPECT_EQ(count("players"), 1);
    EXPECT_EQ(count("folders"), 1);
}

TEST_F(ClearTournamentTest, ClearsPaymentsAlongWithEntriesUnlessUnticked)
{
    db.run("update players set amount_player_has_paid=20");
    // One answer for each of the three calls of clear().
    messages.answers = {QMessageBox::Yes, QMessageBox::Yes, QMessageBox::Yes};
    clear({"entries", "payments"}); // ticked by the first click, unticked by the second
    // Unticking "events" has to take back the tick that it gave to "payments", or the 20 would be
    // lost here.
    clear({"events", "events"});
    EXPECT_EQ(db.number("select amount_player_has_paid from players"), 20);
    clear({"events"});
    EXPECT_EQ(db.number("select amount_player_has_paid from players"), 0);
}

TEST_F(ClearTournamentTest, ClearsWhatIsTickedAndTheDrawsAlways)
{
    messages.answers = {QMessageBox::Yes, QMessageBox::Yes};
    // With nothing ticked the folder goes all the same.
    clear({});
    EXPECT_EQ(count("players"), 1);
    EXPECT_EQ(count("events"), 1);
    EXPECT_EQ(count("folders"), 0);
    clear({"players"});
    EXPECT_EQ(count("players"), 0);
    EXPECT_EQ(count("events"), 1);
    // The pages are made anew for the cleared tournament.
    program().request_counter = 5;
    EXPECT_TRUE(QTest::qWaitFor([] { return program().request_counter == 0; }));
    EXPECT_EQ(program().current_db_path, path);
}
