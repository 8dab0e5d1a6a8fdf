// Windows in which work can be typed and forgotten. Each asks before it goes.
#include "register.h"

#include "platform/controls/text_boxes.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

// Two players and two events, so that the lists have a second line to move to; the tournament row
// gets known texts for columns that must come through the tests unchanged.
struct SaveChanges : testing::Test, TestShell {
    SaveChanges() : TestShell(register_all_windows)
    {
        add_player("Ann", "Lee");
        add_player("Bob", "Ray");
        add_event("open");
        add_event("cup");
        program().config.set("players_beep_ok", "1");
        db.run("update tournament set venue='Hall', conditions='none'");
        messages.take();
    }
};

const struct {
    CommandId window;
    // The query is read before and after a save; printf('%g') makes a fee of 5 read "5", the way
    // QString::number writes it.
    const char *box, *stored; // what is typed in, and where it goes
    const char *close;
    // Empties boxes by the window's own command, which must neither store anything nor count as
    // work to be asked about.
    std::function<void(QWidget *)> clear;
} windows[] = {
    {CommandId::Players, "pphone", "select phone from players where pid=1", "close",
     [](QWidget *window) { click(window, "clear"); }},
    {CommandId::Events, "text2", "select printf('%g', fee) from events where eid=1", "Command1",
     [](QWidget *window) { click(window, "Command10"); }},
    {CommandId::Details, "Text10", "select surface from tournament", "Command4",
     [](QWidget *window) {
         choose_tab(window, 7);
         choose(find<QComboBox>(window, "Combo6"), "clear text");
     }},
};

TEST_F(SaveChanges, TypedWorkIsAskedAboutHoweverItsWindowIsClosed)
{
    const std::function<void(QWidget *, const char *)> ways[] = {
        [](QWidget *window, const char *) { QTest::keyClick(window, Qt::Key_Escape); },
        [](QWidget *window, const char *) { window->close(); },
        [](QWidget *window, const char *button) { click(window, button); },
    };
    for (const auto &[id, box, stored, close, clear] : windows) {
        SCOPED_TRACE(stored);
        // Raised only after a Yes, so the three ways store 5, 6 and 7. With one number for the
        // three, the check after the second Yes would pass on what the first had stored.
        int typed = 5;
        for (const auto &leave : ways) {
            const auto open = [&](const std::function<void(QWidget *)> &work,
                                  std::optional<QMessageBox::StandardButton> answer) {
                when_window_opens([&](QWidget *window) {
                    work(window);
                    if (answer)
                        messages.answers = {*answer};
                    leave(window, close);
                    EXPECT_EQ(messages.take(), answer ? QStringList("save changes?") : QStringList());
                    // An empty optional equals no button, so the window may stay open only after
                    // Cancel.
                    EXPECT_EQ(window->isVisible(), answer == QMessageBox::Cancel);
                });
                shell().run_command(id, 1);
                // After Cancel the window still holds the typed number when the handler ends; a
                // question asked at that point must not be counted in the next opening.
                messages.take();
            };
            const auto type_number = [&](QWidget *window) {
                type(find<QWidget>(window, box), QString::number(typed));
            };
            open([](QWidget *) {}, {});
            open(clear, {});
            const QString before = db.text(stored);
            open(type_number, QMessageBox::Cancel);
            open(type_number, QMessageBox::No);
            // Cancel and No typed the same number, so one comparison covers both: neither may have
            // stored it.
            EXPECT_EQ(db.text(stored), before);
            open(type_number, QMessageBox::Yes);
            EXPECT_EQ(db.text(stored), QString::number(typed++));
        }
    }
    // Columns that nobody typed into still hold what the fixture gave them, so neither clearing
    // nor a later Yes has emptied them.
    EXPECT_EQ(db.text("select fname || eventname || venue || conditions from players, events, tournament"
                      " where pid=1 and eid=1"),
              "AnnopenHallnone");
}

TEST_F(SaveChanges, AnotherLineWaitsForTheAnswer)
{
    // The pair names a box and a text in it that the save refuses: "bye" for a player's first
    // name, "a(b" for an event.
    for (const auto &[id, box, stored, refused, add_new] :
         {std::tuple{CommandId::Players, "pphone", "select phone from players where pid=1",
                     std::pair{"fname", "bye"}, "add_new"},
          {CommandId::Events, "text2", "select printf('%g', fee) from events where eid=1",
           std::pair{"Text1", "a(b"}, "Command9"}}) {
        SCOPED_TRACE(stored);
        when_window_opens([&](QWidget *window) {
            auto *lines = find<LineList>(window, "List1");
            const auto choose_other = [&](QMessageBox::StandardButton answer) {
                messages.answers = {answer};
                click_line(lines, 1);
                return lines->current();
            };
            const QString name = find<TextBox>(window, refused.first)->value();
            type(find<QWidget>(window, box), "7");
            EXPECT_EQ(choose_other(QMessageBox::Cancel), 0);
            EXPECT_EQ(find<TextBox>(window, box)->value(), "7");
            click_line(lines, 0); // the one that is shown
            EXPECT_EQ(find<TextBox>(window, box)->value(), "7");
            messages.answers = {QMessageBox::No};
            click_line(lines, 0);
            EXPECT_NE(find<TextBox>(window, box)->value(), "7");
            // One for the cancelled move and two for the shown line, which asks as well, because
            // No brings back its stored value.
            EXPECT_EQ(messages.take(), QStringList({"save changes?", "save changes?", "save changes?"}));
            type(find<QWidget>(window, box), "7");

            type(find<QWidget>(window, refused.first), refused.second);
            EXPECT_EQ(choose_other(QMessageBox::Yes), 0);
            // The question and one more for the refused name; the answer was Yes, but a save that
            // fails must not move the line.
            EXPECT_EQ(messages.take().size(), 2);
            type(find<QWidget>(window, refused.first), name);
            EXPECT_EQ(choose_other(QMessageBox::Yes), 1);
            EXPECT_EQ(db.text(stored), "7");
            EXPECT_NE(find<TextBox>(window, box)->value(), "7");

            click_line(lines, 0);
            messages.take();
            type(find<QWidget>(window, box), "8");
            click(window, add_new);
            EXPECT_EQ(messages.take(), QStringList("save changes?"));
            messages.answers = {QMessageBox::No};
            // After No the button goes on to open a window, which needs a handler before the
            // click.
            when_window_opens([](QWidget *) {});
            click(window, add_new);
            EXPECT_EQ(find<TextBox>(window, box)->value(), "7");
        });
        shell().run_command(id, 1);
        // This is the question of the second click on the add button; No has dropped the typed 8,
        // so closing the window adds no other.
        EXPECT_EQ(messages.take(), QStringList("save changes?"));
    }
}

// One "ok" for all: what was typed on the other pages would go with the window.
TEST_F(SaveChanges, SaveLocallyStoresEveryPageOfTheDetails)
{
    when_window_opens([&](QWidget *window) {
        choose_tab(window, 7);
        choose(find<QComboBox>(window, "Combo6"), "clear text"); // which stores nothing
        type(find<QWidget>(window, "tname"), "Spring");
        choose_tab(window, 5);
        type(find<QWidget>(window, "maxevents"), "x");
        choose_tab(window, 8);
        type(find<QWidget>(window, "Text10"), "clay");
        click(window, "Command8");
        EXPECT_EQ(messages.take(), QStringList("invalid character for integer \"x\""));
        // Page 8 was in front, so the box can be visible only if the command turned to the page
        // with the fault.
        EXPECT_TRUE(find<QWidget>(window, "maxevents")->isVisible());
        // The refused number does not hold back a valid text from another page.
        EXPECT_EQ(db.text("select surface from tournament"), "clay");
        type(find<QWidget>(window, "maxevents"), "3");
        choose_tab(window, 8);
        click(window, "Command8");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        EXPECT_TRUE(find<QWidget>(window, "Text10")->isVisible());
    });
    shell().run_command(CommandId::Details);
    // After the "ok" nothing counts as unsaved, not even the cleared text, whose column still
    // reads "none" below.
    EXPECT_EQ(messages.take(), QStringList());
    EXPECT_EQ(db.text("select tournament || maxevents || surface || conditions from tournament"),
              "Spring3claynone");
}

} // namespace
