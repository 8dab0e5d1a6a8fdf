/*
 * Tests the small details window by its different entrances: names, a match, a player's number and
 * the menu command. The names given become the lines of its list, and the clicked line decides
 * which record is shown and saved. Names without a record, and records from the browse database,
 * can be looked at but not saved. Calls that find nothing must report it without opening a window.
 */
#include "players/players_fs_small.h"

#include "players/register.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

struct PlayerDetails : testing::Test, TestShell {
    PlayerDetails() : TestShell(register_players) {}

    QStringList names(QWidget *window) { return find<LineList>(window, "List1")->texts(); }
    QString text(QWidget *window, const char *box) { return find<TextBox>(window, box)->text(); }
};

TEST_F(PlayerDetails, APairStandsForItsPlayersAndPlaceholdersForNobody)
{
    add_player("Ann", "Lee");
    const qint64 bob = add_player("Bob", "Ray");
    when_window_opens([&](QWidget *window) {
        EXPECT_EQ(names(window), QStringList({"Ann Lee", "Bob Ray"}));
        type(find<QWidget>(window, "pphone"), "123");
        click(window, "Command1");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        click_line(find<LineList>(window, "List1"), 1);
        // Both boxes are read as one text, so "Bob" also proves that Ann's phone number did not
        // stay behind.
        EXPECT_EQ(text(window, "fname") + text(window, "pphone"), "Bob");

        // Turns Bob's record into a team. It keeps its number, but loses the surname and gets pval
        // 0, as the last query shows.
        click(window, "Option2");
        type(find<QWidget>(window, "teamname"), "lions");
        click(window, "Command1");
        EXPECT_EQ(names(window), QStringList({"Ann Lee", "Lions"}));
    });
    // The slash separates the two players of a pair, each of whom gets a line. The placeholder
    // gets none, even with a blank in front.
    PlayersFsSmall::init1("Ann Lee/Bob Ray", " Wildcard 2");
    EXPECT_EQ(db.text("select player from players where phone='123'"), "Ann Lee");
    EXPECT_EQ(db.text("select fname||sname||pval from players where pid=?", {bob}), "Lions0");
}

TEST_F(PlayerDetails, WhoHasNoRecordIsNotSaved)
{
    add_player("Ann", "Lee");
    when_window_opens([&](QWidget *window) {
        click_line(find<LineList>(window, "List1"), 1);
        EXPECT_EQ(messages.take(), QStringList("player not found"));
        EXPECT_EQ(text(window, "fname"), "");
        // Neither saving nor the record viewer may do anything or complain while the current line
        // has no record.
        click(window, "Command1");
        find<QTabWidget>(window, "player_form")->setCurrentIndex(3);
        click(window, "Command16");
        EXPECT_TRUE(messages.take().isEmpty());
    });
    // The apostrophe would end a quoted text in SQL if the name were pasted into the query.
    PlayersFsSmall::init1("Ann Lee", "Pat O'Brien");
    EXPECT_EQ(db.text("select player from players"), "Ann Lee");
}

TEST_F(PlayerDetails, OpensForAMatch)
{
    add_player("Ann", "Lee");
    add_player("Bob", "Ray");
    db.run("insert into schedule (sid, mtttt, mbttt, p1, p3) values (4, 'Ann Lee', 'Bob Ray', 'Ann Lee', "
           "'Bob Ray')");
    for (const int tab : {0, 1}) {
        when_window_opens([&](QWidget *window) {
            EXPECT_EQ(names(window), QStringList({"Ann Lee", "Bob Ray"}));
            // The second argument is not a page number: 1 opens page 2.
            EXPECT_EQ(find<QTabWidget>(window, "player_form")->currentIndex(), tab ? 2 : 0);
        });
        PlayersFsSmall::init2(4, tab);
    }
    // Only match 4 exists and no player has number 99. No handler is queued, because both calls
    // must end with a message.
    PlayersFsSmall::init2(5);
    PlayersFsSmall::init3(99);
    EXPECT_EQ(messages.take(), QStringList({"match not found,stale data", "player not found"}));
}

TEST_F(PlayerDetails, ACopyInTheBrowseDatabaseIsOnlyShown)
{
    program().peek_db.run("insert into peek_players (pid, player, fname, sname, password) "
                          "values (9, 'Ann Lee', 'Ann', 'Lee', 'secret')");
    const qint64 pid = add_player("Ann", "Lee");
    when_window_opens([&](QWidget *window) {
        EXPECT_EQ(text(window, "fname"), "Ann");
        EXPECT_FALSE(find<QWidget>(window, "Command1")->isVisible());
        EXPECT_FALSE(find<QWidget>(window, "Option1")->isEnabled());
        // Typing must leave both boxes as they were: the phone empty and the name Ann.
        type(find<QWidget>(window, "pphone"), "123");
        type(find<QWidget>(window, "fname"), "x");
        EXPECT_EQ(text(window, "pphone") + text(window, "fname"), "Ann");

        find<QTabWidget>(window, "player_form")->setCurrentIndex(3);
        when_window_opens([](QWidget *viewer) {
            const QString shown = find<QPlainTextEdit>(viewer, "text")->toPlainText();
            EXPECT_TRUE(shown.startsWith("(1) player\nAnn Lee\n\n(2) email"));
            // The viewer lists the record field by field, but has to leave out the password.
            EXPECT_FALSE(shown.contains("secret"));
        });
        click(window, "Command16");
    });
    PlayersFsSmall::init1("ann lee", "", {program().peek_db, "peek_"});

    // The same player opened from the program's own database can be saved, so the lock belongs to
    // the source and not to the name.
    when_window_opens([&](QWidget *window) { EXPECT_TRUE(find<QWidget>(window, "Command1")->isEnabled()); });
    running.run_command(CommandId::PlayersDetails, pid);
}

} // namespace
