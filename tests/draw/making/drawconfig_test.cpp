/*
 * Drives the draw config window as a user would, through clicks, keys and list selections, and
 * checks its labels, messages and stored rows. Each test hands its steps to open, which runs the
 * command for an event; the steps then work on the widgets found by name. Saving, removing,
 * refusing and the state with an existing draw are covered. Messages are collected rather than
 * answered by hand: a test queues answers beforehand and takes the messages afterwards.
 */
#include "draw/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QLineEdit>
#include <QSignalSpy>

namespace {

struct DrawConfigTest : testing::Test, TestShell {
    // Listens to the program made by TestShell, which exists by now because a base class is
    // constructed before the members.
    QSignalSpy announced{&program().changes, &Changes::entries_changed};

    DrawConfigTest() : TestShell(register_draw)
    {
        add_event("mens singles");
        for (const char *name : {"Adams", "Smith (jun)", "Cole", "Dunn", "Evans"})
            add_entry(1, name);
        add_entry(1, "Young", true);
    }

    void open(std::function<void(QWidget *window)> steps, qint64 eid = 1)
    {
        // Set before the command runs, since the command is what opens the window that the steps
        // work on.
        when_window_opens(std::move(steps));
        shell().run_command(CommandId::DrawConfig, eid);
    }

    static QStringList lines(QWidget *window, const char *list)
    {
        return find<LineList>(window, list)->texts();
    }
    static QString drawsize(QWidget *window) { return find<QLabel>(window, "thedrawsize")->text(); }
    // Each entry as name, seed and reserve flag, then the event as type and scoring mode,
    // wildcards, qualifiers: "ko0 0 3" is a knock-out draw with three qualifiers.
    QString stored()
    {
        return db.text("select group_concat(player || ' ' || seeding || reserve) from evententries") + ' ' +
               db.text("select drawtype || pts || ' ' || wildcards || ' ' || qualifiers from events");
    }
};

TEST_F(DrawConfigTest, seeds_players_and_reserves_are_chosen_and_saved)
{
    open([&](QWidget *window) {
        EXPECT_EQ(window->windowTitle(), "draw config: mens singles");
        EXPECT_EQ(drawsize(window), "8");
        auto *seeds = find<LineList>(window, "dList1"), *players = find<LineList>(window, "dlist2");
        click_line(players, 4);
        // The lines are sorted by name, so this adds Cole to Smith (jun). Seeds are given in the
        // order of the list and not of the clicks, which is why Cole becomes the first.
        click_line(players, 1, Qt::ControlModifier);
        click(window, "Command3");
        EXPECT_EQ(seeds->texts(), (QStringList{"(1)Cole", "(2)Smith (jun)"}));

        click_line(seeds, 1);
        click(window, "Command24");
        // Smith (jun) is already at the top, so the second click must change nothing, and the
        // selection has to stay with him.
        click(window, "Command24");
        EXPECT_EQ(seeds->texts(), (QStringList{"(1)Smith (jun)", "(2)Cole"}));
        EXPECT_EQ(seeds->selected(), std::vector<int>{0});

        click_line(players, 0);
        click(window, "Command19");
        EXPECT_EQ(lines(window, "dlist3"), (QStringList{"Adams", "Young"}));
        EXPECT_EQ(find<QLabel>(window, "numberofplayers")->text(), "2");
        // Two seeds and two players are left, and the reserves do not count.
        EXPECT_EQ(drawsize(window), "4");

        // Set before the click that opens the details. Their list must have the name without its
        // seed number but with its own "(jun)", so not everything in parentheses may be cut off.
        when_window_opens(
            [](QWidget *details) { EXPECT_EQ(lines(details, "List1"), QStringList("Smith (jun)")); });
        click(window, "list4click1");
        EXPECT_EQ(messages.take(), QStringList("player not found"));

        type(find<QWidget>(window, "Text2"), "3"); // counts without being set
        click(window, "Command1");
        EXPECT_FALSE(window->isVisible());
    });
    EXPECT_EQ(stored(), "Adams 01,Smith (jun) 10,Cole 20,Dunn 00,Evans 00,Young 01 ko0 0 3");
    EXPECT_EQ(announced.count(), 1);
}

TEST_F(DrawConfigTest, places_and_type_decide_the_size)
{
    open([&](QWidget *window) {
        auto *wildcards = find<QLineEdit>(window, "Text1");
        // Thirty digits fit no 64-bit integer, and the answer must be the same as for 129, which
        // is merely too large.
        const QString endless(30, '9');
        for (const QString &refused : {QString("1x"), QString("0129"), endless}) {
            type(wildcards, refused);
            QTest::keyClick(wildcards, Qt::Key_Return);
        }
        EXPECT_EQ(messages.take(),
                  (QStringList{"invalid character for integer \"x\"", "max value=128", "max value=128"}));
        type(wildcards, "012");
        QTest::keyClick(wildcards, Qt::Key_Return);
        // The text stays as typed, with its zero, but counts as 12: with 5 players that makes 17,
        // so the size is 32.
        EXPECT_EQ(find<QLabel>(window, "Label1")->text(), "012");
        EXPECT_EQ(drawsize(window), "32");
        EXPECT_TRUE(window->isVisible());

        choose(find<QComboBox>(window, "Combo4"), "rr-a win is a point,scores open");
        // A round robin shows its 5 players alone. Saving is still refused, because the 12
        // wildcards make it 17 and more than 8.
        EXPECT_EQ(drawsize(window), "5");
        click(window, "Command1");
        type(wildcards, endless);
        click(window, "Command1");
        choose(find<QComboBox>(window, "Combo4"), "ko");
        click(window, "Command1");
        EXPECT_EQ(messages.take(), (QStringList{"round robin for 2-8 players", "round robin for 2-8 players",
                                                "max drawsize is 128"}));
        // A refused save must not tell the rest of the program that entries have changed.
        EXPECT_EQ(announced.count(), 0);

        click(window, "Command6");
        // The wildcards are gone again, so 5 players give 8, and the round robin chosen next can
        // be saved.
        EXPECT_EQ(drawsize(window), "8");
        choose(find<QComboBox>(window, "Combo4"), "rr-a win is a point,scores open");
        click(window, "Command1");
    });
    EXPECT_TRUE(stored().endsWith("rr2 0 0"));
    open([](QWidget *window) {
        // The line is found again from the stored type and scoring mode, "rr" and 2.
        EXPECT_EQ(find<QComboBox>(window, "Combo4")->currentText(), "rr-a win is a point,scores open");
    });
}

TEST_F(DrawConfigTest, entries_are_removed_after_a_question)
{
    open([&](QWidget *window) {
        click(window, "Command11");
        EXPECT_EQ(messages.take(), QStringList("select player(s)"));
        click(window, "star");
        // No answer was queued, which must not pass for a yes.
        click(window, "Command11"); // not confirmed
        EXPECT_EQ(messages.take(), QStringList("This will remove 5 players from this event,continue?"));
        EXPECT_EQ(lines(window, "dlist2").size(), 5);

        messages.answers = {QMessageBox::Yes};
        click_line(find<LineList>(window, "dlist2"), 0);
        click(window, "Command11");
        EXPECT_EQ(find<QLabel>(window, "numberofplayers")->text(), "4");
        EXPECT_EQ(drawsize(window), "4");
        // Removing takes effect at once, without the save button, and is therefore announced here
        // already.
        EXPECT_EQ(announced.count(), 1);
    });
    // Empties the collected messages, so that the next check sees nothing but its own.
    messages.take();
    EXPECT_FALSE(db.exists("select 1 from evententries where player='Adams'"));

    program().shown_draw = {.eid = 1, .is_shown = true}; // its first round may have the reserve
    open([&](QWidget *window) {
        click_line(find<LineList>(window, "dlist3"), 0);
        click(window, "Command14");
        EXPECT_EQ(messages.take(), QStringList("save or delete the draw first"));
    });
    EXPECT_TRUE(db.exists("select 1 from evententries where player='Young'"));
}

TEST_F(DrawConfigTest, entries_without_a_name_are_shown_and_removed_but_not_counted)
{
    add_nameless_entries(1);
    open([&](QWidget *window) {
        auto *players = find<LineList>(window, "dlist2");
        // Five named entries and three from add_nameless_entries. The blank ones sort to the top,
        // so Cole is at 4 and the two lines removed below are at 0 and 1.
        EXPECT_EQ(players->count(), 8);
        click_line(players, 4); // Cole
        click(window, "Command19");
        // Adams, Dunn, Evans and Smith (jun) make four. If "Ann Lee/", a pair without its second
        // name, counted as well, the size would be 8.
        EXPECT_EQ(drawsize(window), "4");
        messages.answers = {QMessageBox::Yes, QMessageBox::No}; // to remove, and not to save the reserve
        click_line(players, 0);
        click_line(players, 1, Qt::ControlModifier);
        click(window, "Command11");
        EXPECT_EQ(players->texts().join(','), "Adams,Ann Lee/,Dunn,Evans,Smith (jun)");
    });
    messages.take();
}

TEST_F(DrawConfigTest, a_draw_leaves_only_reserves_to_be_removed)
{
    // Opens the window anew each time, since the state is looked at for a fresh window. The named
    // widgets must be enabled exactly when the window is not read-only.
    const auto expect_read_only = [&](bool read_only) {
        open([&](QWidget *window) {
            for (const char *name :
                 {"Command1", "Command11", "Command3", "Command23", "Command17", "Command19", "Command24",
                  "Command22", "Command4", "Command5", "Command6", "Command7", "Combo4"})
                EXPECT_NE(find<QWidget>(window, name)->isEnabled(), read_only) << name;
            EXPECT_EQ(find<QWidget>(window, "Label10")->isVisible(), read_only);
            // Removing a reserve stays possible in either state. For a draw that is shown but not
            // saved, the click itself is refused with a message, as tested above.
            EXPECT_TRUE(find<QWidget>(window, "Command14")->isEnabled());
        });
    };
    expect_read_only(false);
    // The draw of another event must not lock this one.
    program().shown_draw = {.eid = 2, .is_shown = true};
    expect_read_only(false);
    program().shown_draw.eid = 1;
    expect_read_only(true);
    // Takes away the shown draw, so that what locks the window next is the stored mark alone.
    program().shown_draw = {};
    db.run("update events set drawdone=1");
    expect_read_only(true);

    // The new event is an argument and so is added before open runs, but after the update above,
    // which therefore does not touch it. It has no entries, and both buttons for removing are off
    // while seeding is not.
    open(
        [](QWidget *window) {
            EXPECT_FALSE(find<QWidget>(window, "Command11")->isEnabled());
            EXPECT_FALSE(find<QWidget>(window, "Command14")->isEnabled());
            EXPECT_TRUE(find<QWidget>(window, "Command3")->isEnabled());
        },
        add_event("doubles", "doubles"));
}

} // namespace
