/*
 * Works the print setup window through its controls and checks what it shows, stores, says and
 * prints. The fixture makes a knockout and a group draw; open() then runs a command and calls the
 * test's steps while the window is up. The helpers find controls by name in the window pointer set
 * just before the steps, so they are of use inside open() alone.
 */
#include "pictures/printing/print_setup_new.h"

#include "pictures/picture_files.h"
#include "register.h"
#include "support/drawn_events.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"

namespace {

enum Tab { Sources, Configurations, SizeImage };

struct PrintSetup : testing::Test, WithDraws<TestShell> {
    PdfPrinter printer;
    ScriptedFileDialogs files;
    QWidget *window = nullptr;

    PrintSetup() : WithDraws(register_all_windows)
    {
        knockout(16);
        group(4);
        emit program().changes.drawn_events_changed();
    }

    // The hook goes in before the command, since the window opens while the command runs. It sets
    // the window before calling the steps, because list(), run() and the other helpers search in
    // it.
    void open(const std::function<void()> &steps)
    {
        when_window_opens([&](QWidget *opened) {
            window = opened;
            steps();
        });
        running.run_command(CommandId::PrintConfig);
    }
    LineList *list(const char *name) { return find<LineList>(window, name); }
    void choose_kind(const QString &kind)
    {
        choose_tab(window, Sources);
        click_line(list("combo2"), list("combo2")->line_of_text(kind));
    }
    void choose_draw(int line)
    {
        choose_tab(window, Sources);
        click_line(list("List1"), line);
        choose_tab(window, SizeImage);
    }
    void run(const QString &action) { choose(find<QComboBox>(window, "Combo1"), action); }
    // The boxes hold left, top, width and height in percent; type_percentages() takes them in the
    // same order.
    QStringList shown()
    {
        QStringList texts;
        for (const char *box : {"Text10", "Text11", "Text12", "Text13"})
            texts << find<QLineEdit>(window, box)->text();
        return texts;
    }
    void type_percentages(const QStringList &texts)
    {
        const char *boxes[] = {"Text10", "Text11", "Text12", "Text13"};
        for (int i = 0; i < 4; ++i)
            type(find<QWidget>(window, boxes[i]), texts[i]);
    }
};

} // namespace

TEST_F(PrintSetup, ADrawIsPlacedStoredMadeTheDefaultAndPrinted)
{
    open([&] {
        choose_draw(0);
        // A line has five columns parted by tabs: kind, size, orientation, default mark and name.
        // The fourth is empty unless the configuration is the default.
        EXPECT_TRUE(list("List3")->text(list("List3")->current()).contains("\tdefault\t"));
        EXPECT_FALSE(find<QWidget>(window, "Command28")->isEnabled());
        EXPECT_TRUE(find<QWidget>(window, "Label5")->isVisible());
        run("landscape");
        EXPECT_EQ(shown(), QStringList({"0", "0", "100", "100"}));
        // The width is first left blank and then typed as 70, so a blank on the way must not
        // hinder the number.
        type_percentages({"10", "20", " ", "50"});
        type(find<QWidget>(window, "Text12"), "70");
        click(window, "Command4");
        type(find<QWidget>(window, "Text14"), "small");
        click(window, "Command29");
        EXPECT_TRUE(find<QWidget>(window, "Command28")->isEnabled());
        choose_tab(window, Configurations);
        EXPECT_EQ(list("List3")->text(list("List3")->current()), "ko\t16\tlandscape\t\tsmall");
        click(window, "Command2");
        EXPECT_EQ(list("List3")->text(list("List3")->current()), "ko\t16\tlandscape\tdefault\tsmall");
        choose_tab(window, SizeImage);
        run("print");
    });
    EXPECT_EQ(messages.take(), QStringList("ok"));
    // This second print goes through another window and names no configuration, so it lands where
    // the first did only by way of the stored default.
    running.ishow(Feature::Prints);
    click(running.window(Feature::Prints), "nostar");
    click_line(find<LineList>(running.window(Feature::Prints), "List1"), 0);
    click(running.window(Feature::Prints), "Command21");
    ASSERT_EQ(printer.jobs, 2);
    for (const int job : {0, 1}) {
        const QImage page = printer.page(job);
        EXPECT_GT(page.width(), page.height());
        const QRectF player = printer.place_of(job, "P1");
        // The full area comes to about 821 by 576: 10% and 20% of it give the offsets 82 and 115,
        // 70% and 50% the size 575 by 288. Both jobs must put the player inside that part.
        EXPECT_TRUE(QRectF(10 + 82, 10 + 115, 575, 288).contains(player)) << job;
    }
}

TEST_F(PrintSetup, NudgesMoveThePictureInStepsOrWhileHeld)
{
    open([&] {
        choose_kind("ko2");
        choose_tab(window, SizeImage);
        run("expand to fit");
        click(window, "Check1");
        when_window_opens([](QWidget *steps) { click_line(find<LineList>(steps, "steps"), 99); });
        run("small steps");
        EXPECT_EQ(find<QCheckBox>(window, "Check1")->text(), "small steps(100)");
        click(window, "Command14"); // no wider than the page
        EXPECT_EQ(shown(), QStringList({"0", "0", "100", "100"}));
        click(window, "Command13");
        click(window, "Command10");
        EXPECT_EQ(shown(), QStringList({"5", "0", "95", "100"}));

        click(window, "Check1");
        auto *left = find<QWidget>(window, "Command8");
        QTest::mousePress(left, Qt::LeftButton);
        QTest::mouseMove(left, {-500, -500}); // off the button, which is still held
        // The wait runs the event loop, without which a held button could not repeat; the left
        // goes from 5 down to 3.
        EXPECT_TRUE(QTest::qWaitFor([&] { return shown()[0] == "3"; }));
        QTest::mouseRelease(left, Qt::LeftButton, {}, {-500, -500});
        const QStringList there = shown();
        run("clear pic");
        EXPECT_EQ(shown(), there);
        run("set or origin 0,0");
        EXPECT_EQ(shown(), QStringList({"0", "0", "95", "100"}));
    });
}

TEST_F(PrintSetup, ConfigurationsAreCheckedBeforeTheyAreStored)
{
    open([&] {
        click(window, "Command30");
        EXPECT_EQ(messages.take(), QStringList("select configuration"));
        choose_kind("rr4");
        choose_tab(window, SizeImage);
        // The first check to fail speaks, in this order: name missing, no integer, outside 0 to
        // 100, width or height of 0, bad character in the name. So "a'b" with "x" is told about
        // the "x". Twenty digits overflow an integer yet count as out of range. A blank counts as
        // 0, which will do for the top in the last case but not for a height.
        const struct {
            QString name;
            QStringList percentages;
            QString said;
        } cases[] = {
            {"", {"x", "0", "0", "0"}, "custom configuration requires a name"},
            {"a'b", {"x", "0", "0", "0"}, "invalid character for integer \"x\""},
            {"a'b", {"0", "101", "0", "0"}, "value is a percentage and must be between 0 and 100"},
            {"a'b",
             {"0", "0", "0", "99999999999999999999"},
             "value is a percentage and must be between 0 and 100"},
            {"a'b", {"0", "0", "0", "100"}, "width and height must be between 1 and 100"},
            {"a'b", {"0", "0", "100", " "}, "width and height must be between 1 and 100"},
            {"a'b", {"0", "0", "50", "100"}, "illegal character \"'\""},
            {"mine", {"0", " ", "50", "100"}, "ok"},
        };
        for (const auto &[name, percentages, said] : cases) {
            type(find<QWidget>(window, "Text14"), name);
            type_percentages(percentages);
            click(window, "Command29");
            EXPECT_EQ(messages.take(), QStringList(said));
        }
        // Command28 changes the stored configuration in place: one deletion later three lines are
        // left, where an added line would have made it four.
        type(find<QWidget>(window, "Text14"), "mine too");
        click(window, "Command28");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        EXPECT_EQ(list("List3")->text(3), "rr\t4\tportrait\t\tmine too");

        choose_tab(window, Configurations);
        click(window, "Command30");
        EXPECT_EQ(list("List3")->count(), 3);
        EXPECT_EQ(list("List3")->current(), list("List3")->line_of_text("rr\t4\tportrait\tdefault\t"
                                                                        "system rr4 portrait"));
        click(window, "Command30");
        EXPECT_EQ(messages.take(), QStringList("cannot delete a system configuration"));
    });
}

TEST_F(PrintSetup, PicturesComeFromDrawsAndFiles)
{
    const qint64 big = knockout(128, "Big");
    // The second half of a draw of 128 is a picture of 64, which is why it is recognised as "ko64"
    // below.
    files.paths = {save_draw_pictures(db, big, {.in_halves = true}, folder.path() + "/")[1]};
    db.run("delete from schedule where eid=2");
    open([&] {
        choose_tab(window, SizeImage);
        run("print");
        EXPECT_EQ(messages.take(), QStringList("no image to print"));
        choose_tab(window, Sources);
        click(window, "Command6");
        EXPECT_EQ(list("combo2")->text(list("combo2")->current()), "ko64");
        choose_kind("rr2"); // empties the preview alone
        choose_tab(window, SizeImage);
        // The picture from the file still prints, though its preview is empty. Choosing a draw
        // without matches drops the picture itself.
        run("print");
        EXPECT_EQ(printer.jobs, 1);
        choose_draw(1);
        EXPECT_EQ(messages.take(), QStringList("no match records"));
        run("print");
        EXPECT_EQ(messages.take(), QStringList("no image to print"));
    });
}

TEST_F(PrintSetup, KeysPassOverDrawsAndKindsUntilEnter)
{
    open([&] {
        for (const char *sources : {"combo2", "List1"}) {
            choose_tab(window, Sources);
            list(sources)->setFocus();
            QTest::keyClick(list(sources), Qt::Key_Down);
            QTest::keyClick(list(sources), Qt::Key_Down);
            EXPECT_EQ(window->focusWidget(), list(sources));
            EXPECT_EQ(list(sources)->current(), 1);
            QTest::keyClick(list(sources), Qt::Key_Return);
            EXPECT_EQ(window->focusWidget(), list("List3")); // not "delete"
        }
        EXPECT_TRUE(list("List3")->text(0).startsWith("rr\t4\t"));
        choose_kind("rr5");
        EXPECT_EQ(window->focusWidget(), list("List3"));
    });
}
