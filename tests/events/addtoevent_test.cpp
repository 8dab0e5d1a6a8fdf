/*
 * Checks the window that enters players into an event, working it through its controls as a user
 * would. Its tabs load a list from a folder, a set of players, another event or a collection of
 * single players; the lines selected there are entered into the target event chosen beside them.
 * What came of it is read from the messages, from the file of errors and from the tables. Taking
 * the messages also empties them, so each check sees just what was said since the one before.
 */
#include "events/register.h"
#include "platform/text_files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QLabel>
#include <QPlainTextEdit>
#include <QSignalSpy>

namespace {

struct AddToEventTest : testing::Test, TestShell {
    qint64 configured = 0; // the event whose draw configuration was opened

    // Opening the draw configuration is replaced by a note of the event id. The base class is
    // built before configured gets its 0, so the command may be registered here but must not run
    // yet.
    AddToEventTest()
        : TestShell([this](Shell &shell) {
              register_events(shell);
              shell.add_command(CommandId::DrawConfig, [this](qint64 eid) { configured = eid; });
          })
    {
        db.run("insert into folders (fid, nm) values (4, 'club')");
        // Ann is the one woman among the three, and so the one who is refused by both events for
        // men.
        add_player("Ann", "Lee", "female", 4);
        add_player("Bob", "Ray", "male", 4);
        add_player("Carl", "Dunn", "male", 4);
        add_event("mens singles", "singles", "male", "p");
        add_event("mens doubles", "doubles", "male", "p");
    }

    void open(std::function<void(QWidget *window)> steps)
    {
        // The steps have to be waiting before the command opens the window in which they are
        // carried out.
        when_window_opens(std::move(steps));
        shell().run_command(CommandId::AddToEvent);
    }

    // The line is found by its whole text, so a drawn event has to be given with its star, as in
    // "(1)mens singles*".
    static void choose_target(QWidget *window, const QString &line)
    {
        auto *targets = find<LineList>(window, "List2");
        click_line(targets, targets->line_of_text(line));
    }

    static QStringList names(QWidget *window, const char *list)
    {
        return find<LineList>(window, list)->texts();
    }

    // The result is used without a check, so the file must exist by then; after a run without
    // errors it is there but empty.
    QString errors() { return *read_text(program().working_path + "temp.txt"); }
    QString entries(qint64 eid)
    {
        // The digit behind the name is the mark for a reserve: "Carl Dunn1" is one and "Bob Ray0"
        // is not.
        return db.text("select group_concat(player || reserve) from evententries where eid=?", {eid});
    }
};

TEST_F(AddToEventTest, players_of_a_folder)
{
    open([&](QWidget *window) {
        QSignalSpy announced(&program().changes, &Changes::entries_changed);
        auto *list = find<LineList>(window, "List4");
        choose_tab(window, 2);
        // With nothing chosen, each of the three buttons says what it lacks.
        click(window, "Command19");
        click(window, "Command12");
        click(window, "Command26");
        EXPECT_EQ(messages.take(), (QStringList{"select criteria", "select players", "select player"}));

        choose(find<QComboBox>(window, "Combo6"), "club");
        click(window, "Command19");
        EXPECT_EQ(list->texts(), (QStringList{"Ann Lee", "Bob Ray", "Carl Dunn"}));
        EXPECT_EQ(find<QLabel>(window, "Label4")->text(), "3");

        click_line(list, 1);
        click(window, "Command12");
        // The player is selected by now, so the target is the next thing missed.
        EXPECT_EQ(messages.take(), QStringList("choose target event"));

        choose_target(window, "(1)mens singles");
        click(window, "Command12");
        EXPECT_EQ(messages.take(), QStringList("all players added,1 in total"));
        EXPECT_EQ(errors(), "");
        // One announcement for the whole run, and the refused attempts before it made none.
        EXPECT_EQ(announced.count(), 1);

        // All three are selected now, with the mark for reserves set: Ann is refused for her sex,
        // Bob is entered already, and Carl alone is added.
        click(window, "Label14");
        click(window, "Check3");
        messages.answers = {QMessageBox::Yes};
        // The viewer opens during the click below because the question is answered with yes, so
        // its checks have to be set up first.
        when_window_opens([&](QWidget *viewer) {
            EXPECT_EQ(viewer->windowTitle(), "add to event errors");
            EXPECT_EQ(find<QPlainTextEdit>(viewer, "text")->toPlainText(),
                      "Ann Lee to mens singles:sexes dont match\nBob Ray already entered into mens singles");
        });
        click(window, "Command12");
        EXPECT_EQ(
            messages.take(),
            QStringList("1 players added ,as reserves,2 errors detected, would you like to view the errors"));
        EXPECT_EQ(messages.last_title, "add to event errors");

        // Carl is entered by now as well, which makes three errors. Nobody is added, and so the
        // number of announcements stays at 2.
        click(window, "Command12");
        EXPECT_EQ(messages.take(),
                  QStringList("No players added,3 errors detected, would you like to view the errors"));
        EXPECT_EQ(errors().count("\r\n"), 3);
        EXPECT_EQ(announced.count(), 2);
    });
    EXPECT_EQ(entries(1), "Bob Ray0,Carl Dunn1");
}

TEST_F(AddToEventTest, whoever_comes_after_the_draw_is_told_to_be_a_reserve)
{
    db.run("update events set drawdone=1 where eid=1");
    open([&](QWidget *window) {
        choose_tab(window, 2);
        choose(find<QComboBox>(window, "Combo6"), "club");
        click(window, "Command19");
        choose_target(window, "(1)mens singles*");
        click_line(find<LineList>(window, "List4"), 1);
        click(window, "Command12");
        // The mark for reserves was not set; the finished draw alone makes him one, and the
        // message has to say so.
        EXPECT_EQ(messages.take(), QStringList("all players added,1 in total,as reserves (draw done)"));
        click(window, "Label14");
        click(window, "Command12");
        EXPECT_EQ(messages.take(), QStringList("1 players added ,as reserves (draw done),2 errors detected, "
                                               "would you like to view the errors"));
    });
    EXPECT_EQ(entries(1), "Bob Ray1,Carl Dunn1");
}

TEST_F(AddToEventTest, entries_of_another_event)
{
    const qint64 group = add_event("group", "doubles", "neutral", "p");
    const qint64 ladies = add_event("ladies", "singles", "female", "p");
    add_entry(group, "Bob Ray/Ann Lee");
    db.run("update events set drawdone=1, drawtype='rr' where eid=?", {group});
    // The second pair has no points, which are shown as 0, and a name with brackets in it. The
    // points behind a pair must be taken off without cutting "(jr)" from the name.
    db.run("insert into schedule (eid, mtttt, points1, mbttt) values (?, 'Bob Ray/Ann Lee', 4.5, 'Carl Dunn/"
           "Al (jr) Day')",
           {group});
    add_player("Al", "(jr) Day");

    open([&](QWidget *window) {
        auto *list = find<LineList>(window, "List3");
        click(window, "Command5");
        EXPECT_EQ(messages.take(), QStringList("select all criteria"));
        choose(find<QComboBox>(window, "Combo5"), "(3)group*");
        EXPECT_EQ(find<QLabel>(window, "Label8")->text(), "rr");
        choose(find<QComboBox>(window, "Combo4"), "all players in draw");
        click(window, "Command5");
        EXPECT_EQ(list->texts(), (QStringList{"Bob Ray/Ann Lee(4.5)", "Carl Dunn/Al (jr) Day(0)"}));

        click_line(list, 1);
        when_window_opens([](QWidget *details) {
            // The pair is split into its two players, and the "(0)" behind it is gone.
            EXPECT_EQ(names(details, "List1"), (QStringList{"Carl Dunn", "Al (jr) Day"}));
        });
        click(window, "Command24");

        choose_target(window, "(2)mens doubles");
        click(window, "star");
        // With no as the answer the viewer stays closed, but the errors are in the file all the
        // same.
        messages.answers = {QMessageBox::No};
        click(window, "Command1");
        // Two entries and not two people: Carl with Al, and Bob, whose partner was refused. Bob is
        // kept with "preq preq" in place of her, as the table shows at the end.
        EXPECT_EQ(messages.take(),
                  QStringList("2 players added ,1 errors detected, would you like to view the errors"));
        EXPECT_EQ(errors(), "Ann Lee,sex=female,cannot add to male doubles\r\n");
        EXPECT_EQ(list->count(), 2);

        click(window, "Command16");
        EXPECT_EQ(find<QTabWidget>(window, "SSTab1")->currentIndex(), 3);
        // The two pairs arrive on the last tab as four single players, so that Ann can go into an
        // event for ladies by herself.
        EXPECT_EQ(names(window, "List5"), (QStringList{"Bob Ray", "Ann Lee", "Carl Dunn", "Al (jr) Day"}));
        click_line(find<LineList>(window, "List5"), 1);
        choose_target(window, "(4)ladies");
        click(window, "Command14");
        EXPECT_EQ(messages.take(), QStringList("all players added,1 in total"));
        EXPECT_EQ(list->count(), 0);
        click(window, "Command17");
        EXPECT_EQ(names(window, "List5"), QStringList());

        choose_tab(window, 0);
        choose(find<QComboBox>(window, "Combo5"), "(4)ladies");
        choose(find<QComboBox>(window, "Combo4"), "all players entered");
        click(window, "Command5");
        click(window, "star");
        choose_target(window, "(1)mens singles");
        click(window, "Command1");
        // Here the two events do not fit together, so the whole list is refused in one message and
        // no player is written to the file of errors.
        EXPECT_EQ(messages.take(), QStringList(" cannot add female singles to male singles"));
        EXPECT_EQ(errors(), "");
        choose(find<QComboBox>(window, "Combo4"), "all reserves");
        // Another choice empties the list at once, before anything is loaded for it.
        EXPECT_EQ(list->count(), 0);
    });
    // Doubles are collected in a table of their own, while the singles below go straight to
    // evententries.
    EXPECT_EQ(db.text("select group_concat(player || '+' || partnername) from rawdoublesentries"),
              "Bob Ray+preq preq,Carl Dunn+Al (jr) Day");
    EXPECT_EQ(entries(ladies), "Ann Lee0");
}

TEST_F(AddToEventTest, a_player_set_through_its_filter)
{
    open([&](QWidget *window) {
        choose_tab(window, 1);
        click(window, "Command6");
        EXPECT_EQ(messages.take(), QStringList("select player set"));
        choose(find<QComboBox>(window, "Combo1"), "all players NOT in a draw");
        click(window, "Command6");
        EXPECT_EQ(names(window, "List1"), (QStringList{"Ann Lee", "Bob Ray", "Carl Dunn"}));

        auto *filter = find<CommandMenu>(window, "Combo2");
        // The steps for the dialog are set up before the menu entry that opens it is chosen.
        // Unticking one box takes the women out of the list.
        when_window_opens([](QWidget *dialog) {
            click(dialog, "Check2");
            click(dialog, "Command14");
        });
        choose(filter, "set filter...");
        EXPECT_EQ(names(window, "List1"), (QStringList{"Bob Ray", "Carl Dunn"}));
        EXPECT_EQ(filter->itemText(2), "female: 0");

        // With the second box unticked as well nobody would pass; the list then keeps the two men
        // it had.
        when_window_opens([](QWidget *dialog) {
            click(dialog, "Check1");
            click(dialog, "Command14");
        });
        choose(filter, "set filter...");
        EXPECT_EQ(find<QLabel>(window, "Label2")->text(),
                  "2 (1 hidden by filter)"); // a filter that nobody passes loads nothing
        choose_target(window, "(1)mens singles");
        click_line(find<LineList>(window, "List1"), 0);
        click(window, "Command10");
        EXPECT_EQ(messages.take(), QStringList("all players added,1 in total (1 hidden by filter)"));
        choose(find<QComboBox>(window, "Combo1"), "all players in an draw");
        // The set has changed but has not been loaded yet.
        EXPECT_EQ(names(window, "List1"), QStringList()) << "nobody of the set before is entered by mistake";

        when_window_opens([](QWidget *dialog) {
            click(dialog, "Label6");
            click(dialog, "Command1");
        });
        choose(filter, "set filter...");
    });
    // Read after the window has closed, so the filter is kept beyond it.
    EXPECT_EQ(program().config.text("players_addtoevent_filter"), "0^0^1^1^1^1^0^");
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(AddToEventTest, the_keyboard_passes_the_controls_as_they_stand)
{
    // A name of 300 letters would stretch a box that grows with its contents.
    db.run("update folders set nm=?", {QString(300, 'w')});
    open([&](QWidget *window) {
        EXPECT_LT(window->width(), 800) << "a long name must not widen the window";
        // These controls stand beside the tabs and are shared by them, so they follow after the
        // last control of whichever tab is open.
        const QStringList targets{"Combo9", "Combo8", "List2", "Command2", "Command4"};
        const QStringList tabs[] = {
            {"Combo7", "Combo5", "Combo4", "Command5", "List3", "star", "nostar", "Command8", "Command24",
             "Command16", "Check1", "Command1"},
            {"Combo2", "Combo1", "Command6", "List1", "Label12", "Label11", "Command3", "Command25", "Check2",
             "Command10"},
            {"Combo3", "Combo6", "Command19", "List4", "Label14", "Label13", "Command7", "Command26",
             "Check3", "Command12"},
            {"List5", "Label5", "Label7", "Command15", "Command13", "Command17", "Check4", "Command14"},
        };
        for (int tab = 0; tab < 4; ++tab) {
            choose_tab(window, tab);
            // Starting from the row of tabs, the first press of Tab must enter the page itself.
            window->findChild<QTabBar *>()->setFocus();
            for (const QString &next : tabs[tab] + targets) {
                QTest::keyClick(window->focusWidget(), Qt::Key_Tab);
                EXPECT_EQ(window->focusWidget()->objectName(), next);
            }
        }
    });
}

TEST_F(AddToEventTest, the_target_and_its_commands)
{
    open([&](QWidget *window) {
        auto *commands = find<CommandMenu>(window, "Combo8");
        EXPECT_EQ(commands->count(), 3);
        // The entry is in the menu but disabled, because the fixture registers no command for it.
        EXPECT_FALSE(commands->is_command_enabled(2)); // nobody resolves doubles here

        // Without a target the command is refused and its name stays in the box; after the
        // successful call below the box goes back to "select..".
        choose(commands, "draw config");
        EXPECT_EQ(messages.take(), QStringList("select event"));
        EXPECT_EQ(commands->currentText(), "draw config");

        choose_target(window, "(2)mens doubles");
        EXPECT_EQ(commands->count(), 3);
        choose_target(window, "(1)mens singles");
        // The third entry is for doubles and goes away when a singles event is chosen.
        EXPECT_EQ(commands->count(), 2);
        choose(commands, "draw config");
        EXPECT_EQ(configured, 1);
        EXPECT_EQ(commands->currentText(), "select..");

        // Both changes are made in the database alone, so the window learns of them through the
        // two refresh commands, one for the targets and one for the events to take players from.
        add_event("late");
        db.run("update events set drawdone=1 where eid=1");
        choose(find<CommandMenu>(window, "Combo9"), "refresh");
        choose(find<CommandMenu>(window, "Combo7"), "refresh");
        EXPECT_EQ(names(window, "List2"), (QStringList{"(1)mens singles*", "(2)mens doubles", "(3)late"}));
        EXPECT_EQ(find<QLabel>(window, "Label17")->text(), "3");
        EXPECT_EQ(find<QComboBox>(window, "Combo5")->count(), 3);
        // The refresh leaves no event chosen as the source.
        EXPECT_EQ(find<QComboBox>(window, "Combo5")->currentIndex(), -1);
    });
}

} // namespace
