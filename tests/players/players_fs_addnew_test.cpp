/*
 * Tests the window for new players and teams, which is opened from the register and works while
 * the register stays up behind it. The handlers are therefore nested: the outer one runs in the
 * register and queues the inner one before clicking add_new. The first test checks what saving,
 * refusing and clearing do to both windows, the second that records can be typed in a row without
 * touching the mouse. What was saved is read from the database at the end.
 */
#include "players/players_fs_addnew.h"

#include "players/register.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QSignalSpy>

namespace {

TEST(NewPlayer, AddsPlayersAndTeamsThatTheRegisterThenShows)
{
    TestShell test(register_players);
    test.add_player("Ann", "Lee");
    QSignalSpy changed(&program().changes, &Changes::players_changed);

    when_window_opens([&](QWidget *register_window) {
        const auto shown = [&](const char *box) { return find<TextBox>(register_window, box)->text(); };
        when_window_opens([&](QWidget *window) {
            const auto box = [&](const char *name) { return find<TextBox>(window, name); };
            EXPECT_FALSE(box("teamname")->isEnabled());
            EXPECT_EQ(window->focusWidget(), box("fname"));
            type(box("fname"), "jOHN");
            type(box("sname"), "SMITH");
            click(window, "Command13");
            // This window keeps the names in lower case, while the register behind it already
            // shows the saved record with capitals.
            EXPECT_EQ(box("fname")->text() + box("sname")->text(), "johnsmith");
            EXPECT_EQ(shown("fname") + shown("sname"), "JohnSmith");
            // Saving must leave the cursor in fname with the old text selected. The surname stays,
            // so this makes john smith once more, which is refused whatever its case.
            QTest::keyClicks(window->focusWidget(), "john"); // the next name typed at once
            click(window, "Command13");
            EXPECT_EQ(test.messages.take(), QStringList("already have a player with name=john smith"));
            QTest::keyClicks(window->focusWidget(), "jim");
            EXPECT_EQ(box("fname")->text(), "jim");

            click(window, "Option2");
            EXPECT_FALSE(box("fname")->isEnabled());
            type(box("teamname"), "a name of more than 18 characters");
            EXPECT_EQ(box("teamname")->text().size(), 18);
            // Blanks at the ends are dropped and only the first letter is raised, which gives "The
            // aces".
            type(box("teamname"), " the ACES ");
            find<QComboBox>(window, "Combo3")->setCurrentIndex(1);
            click(window, "Command13");
            EXPECT_EQ(shown("teamname"), "The aces");

            // Clearing from another page must bring the first one back, since the cursor goes to a
            // box there. The choice of team is kept, while Combo3 returns to male.
            choose_tab(window, 2);
            click(window, "Command1");
            EXPECT_EQ(box("teamname")->text() + box("fname")->text(), "");
            EXPECT_EQ(window->focusWidget(), box("teamname"));
            EXPECT_TRUE(box("teamname")->isVisible());
            EXPECT_TRUE(find<QRadioButton>(window, "Option2")->isChecked());
            EXPECT_EQ(find<QComboBox>(window, "Combo3")->currentText(), "male");
            click(window, "Option1");
            // Return on a focused button has to press that button. If it saved instead, the focus
            // and the number of changes would be wrong.
            find<QWidget>(window, "Command1")->setFocus();
            QTest::keyClick(window->focusWidget(), Qt::Key_Return);
            EXPECT_EQ(window->focusWidget(), box("fname"));
        });
        click(register_window, "add_new");
        EXPECT_EQ(find<LineList>(register_window, "List1")->texts(),
                  QStringList({"Ann Lee", "John Smith", "The aces"}));
    });
    test.running.run_command(CommandId::Players);
    // One for John Smith and one for the team. The refused name announces nothing.
    EXPECT_EQ(changed.count(), 2);
    EXPECT_TRUE(
        test.db.exists("select 1 from players where player='The aces' and pval='0' and sex='female'"));
}

TEST(NewPlayer, TakesSlipsThatAreTypedOneAfterTheOther)
{
    TestShell test(register_players);
    when_window_opens([&](QWidget *register_window) {
        when_window_opens([&](QWidget *window) {
            QApplication::setActiveWindow(window); // only then does Tab select a text
            // Each slip has ten fields in the order of the Tab key. The six empty ones are passed
            // with Tab alone, and Return after the city saves and puts the cursor back at the
            // first name.
            for (const QString slip : {"Ann,Lee,,,,,,,Mill Lane,York", "Bob,Lee,,,,,,,High Street,Bath"}) {
                const QStringList fields = slip.split(',');
                for (const QString &field : fields) {
                    QTest::keyClicks(window->focusWidget(), field);
                    QTest::keyClick(window->focusWidget(),
                                    &field == &fields.last() ? Qt::Key_Return : Qt::Key_Tab);
                }
            }
            // The first click selects the old Lee, so typing replaces it. The second must only
            // place the cursor at the end: "Webr" loses its r and becomes "Weber".
            click(window, "sname");
            type_on(window, "Webr");
            click(window, "sname"); // behind what has just been typed
            type_on(window, "\ber");
            click(window, "fname");
            type_on(window, "Cid");
            choose_tab(window, 1); // the cursor is where the last slip ended
            type_on(window, "Rome");
            // A text area takes mouse clicks on its viewport, not on the widget itself.
            click(find<TextArea>(window, "address")->viewport());
            type_on(window, "Park");
            click(window, "Command13");
        });
        click(register_window, "add_new");
    });
    test.running.run_command(CommandId::Players);
    EXPECT_EQ(test.db.text("select group_concat(player||' '||address||' '||city) from players"),
              "Ann Lee Mill Lane York,Bob Lee High Street Bath,Cid Weber Park Rome");
}

} // namespace
