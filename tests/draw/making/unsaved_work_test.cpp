/*
 * Checks one rule for several windows: unsaved work is asked about whether a window is left by
 * Escape, by its button or by close(). Each row of a table gives the command that opens a window,
 * its closing button, a change to make and a query that tells whether the change was stored. The
 * loop opens each window three times, first without work, then to cancel and discard, and last to
 * save.
 */
#include "draw/making/seeding_patterns.h"
#include "draw/register.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

TEST(UnsavedWork, is_asked_about_however_a_window_is_closed)
{
    TestShell t(register_draw);
    const qint64 eid = t.add_event("mens singles");
    for (const char *name : {"Adams", "Baker"})
        t.add_entry(eid, name);
    add_seeding_pattern(program().init_db, "own", {1, 0, 0, 0});

    // The queries look for values that are not there beforehand, so they can be false after No and
    // true after Yes. Two rows use the same window, once with a change that was set and once with
    // text only typed.
    const struct {
        CommandId command;
        const char *close;
        std::function<void(QWidget *window)> work;
        std::function<bool()> is_stored;
    } windows[] = {
        {CommandId::DrawConfig, "Command2",
         [](QWidget *window) {
             click_line(find<LineList>(window, "dlist2"), 1);
             click(window, "Command3");
         },
         [&] { return t.db.exists("select 1 from evententries where player='Baker' and seeding=1"); }},
        {CommandId::DrawConfig, "Command2",
         [](QWidget *window) { type(find<QWidget>(window, "Text1"), "3"); }, // not even set
         [&] { return t.db.exists("select 1 from events where wildcards=3"); }},
        {CommandId::DrawForceConfig, "Command5",
         [](QWidget *window) {
             choose(find<QComboBox>(window, "Combo1"), "2");
             // Fills both positions from the entry list, so Baker gets one of them.
             click(window, "Command7");
         },
         [&] { return t.db.exists("select 1 from force_draw where player='Baker'"); }},
        {CommandId::Patterns, "close",
         [](QWidget *window) {
             choose(find<QComboBox>(window, "Combo1"), "4");
             click_line(find<LineList>(window, "List1"), 1);
             click_line(find<LineList>(window, "List2"), 1);
             type(find<QWidget>(window, "Text1"), "2"); // likewise
         },
         [] { return program().init_db.exists("select 1 from seedposmapping where nm='own' and seed=2"); }},
    };
    for (const auto &[command, close, work, is_stored] : windows) {
        // Names the command in the capture list because C++17 does not let a lambda capture a
        // structured binding directly.
        const auto open = [&, command = command](std::function<void(QWidget * window)> steps) {
            when_window_opens(std::move(steps));
            shell().run_command(command, eid);
        };
        // Opened and closed with nothing changed, a window must not ask.
        open([](QWidget *) {});
        EXPECT_EQ(t.messages.take(), QStringList()) << close;
        open([&, close = close, work = work](QWidget *window) {
            work(window);
            QTest::keyClick(window, Qt::Key_Escape); // answered by Cancel
            EXPECT_TRUE(window->isVisible()) << close;
            // The answer is queued before the click, since the question comes up during it.
            t.messages.answers = {QMessageBox::No};
            click(window, close);
            EXPECT_FALSE(window->isVisible()) << close;
        });
        // Has to be checked before the third opening, which stores the same change.
        EXPECT_FALSE(is_stored()) << close;
        open([&, work = work](QWidget *window) {
            work(window);
            t.messages.answers = {QMessageBox::Yes};
            window->close();
            EXPECT_FALSE(window->isVisible());
        });
        EXPECT_TRUE(is_stored()) << close;
        // One question each for Escape, the button and close().
        EXPECT_EQ(t.messages.take(), QStringList(3, "save changes?")) << close;
    }
}

} // namespace
