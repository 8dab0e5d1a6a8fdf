/*
 * Works the archive window through its tabs, menus, lists and buttons, found by their control
 * names, and checks the messages and lists that follow. A test puts files into the archive folder,
 * opens the window and compiles them; the lists of players and draws then come from that build.
 * Messages pile up until they are taken, so take() is also called just to drop what a compile has
 * said.
 */
#include "archive/vm4_multiple.h"

#include "platform/text_files.h"
#include "register.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"
#include "vm4_texts.h"

namespace {

struct ArchiveWindow : testing::Test, TestShell {
    PdfPrinter printer;
    ScriptedFileDialogs files;
    QString archive = program().vm4_archive_path;

    ArchiveWindow() : TestShell(register_all_windows) {}

    // Files made here differ only in the tournament's name; event and match are the same in each.
    void add(const QString &name, const QString &tournament)
    {
        write_text(archive + name, header_of(tournament) + mixed_event + mixed_match);
    }
    // The steps are handed over first, because run_command is what opens the window they act on.
    void open(const std::function<void(QWidget *)> &steps)
    {
        when_window_opens(steps);
        running.run_command(CommandId::Vm4Multiple);
    }
    // The star selects all files in the list, and choosing a line of the menu carries it out at
    // once.
    void compile_all(QWidget *window)
    {
        choose_tab(window, 0);
        click(window, "star");
        choose(find<QComboBox>(window, "Combo6"), "compile");
    }
};

} // namespace

TEST_F(ArchiveWindow, CompilesWhatIsSelectedAndKeepsIt)
{
    open([&](QWidget *window) {
        // The archive is still empty, so nothing can be selected and each choice only asks for a
        // selection.
        auto *menu = find<QComboBox>(window, "Combo6");
        choose(menu, "file details");
        EXPECT_EQ(messages.take(), QStringList("select file"));
        EXPECT_EQ(menu->currentText(), "file details");
        choose(menu, "compile");
        choose(menu, "delete");
        choose(menu, "open vm4 single...");
        EXPECT_EQ(messages.take(), QStringList({"select vm4 file(s) to compile",
                                                "select vm4 file(s) to delete", "select vm4 file"}));
    });
    add("a.vm4", "Spring");
    write_text(archive + "bad.vm4", "x" + mixed_match);
    open([&](QWidget *window) {
        compile_all(window);
        EXPECT_EQ(messages.take(), QStringList("1 files compiled,1 errors,view the errors?"));
        EXPECT_EQ(messages.last_title, "compile errors");
    });
    // The build outlives the window that made it: a.vm4 and its four players are listed without
    // another compile.
    open([&](QWidget *window) {
        EXPECT_EQ(find<LineList>(window, "List1")->texts(), QStringList("a.vm4"));
        EXPECT_EQ(find<LineList>(window, "List3")->count(), 4);

        // The answer has to be waiting before delete asks its question.
        messages.answers = {QMessageBox::Yes};
        click(window, "star");
        choose(find<QComboBox>(window, "Combo6"), "delete");
        EXPECT_EQ(messages.take(), QStringList({"This will delete 2 vm4 files?", "ok"}));
        EXPECT_EQ(find<LineList>(window, "List4")->count(), 0);
        // Deleting takes the files out of the folder, not out of the build, so a.vm4 is still
        // listed as compiled.
        EXPECT_EQ(find<LineList>(window, "List1")->count(), 1);
    });
}

TEST_F(ArchiveWindow, ComparesTwoPlayers)
{
    add("a.vm4", "Spring");
    open([&](QWidget *window) {
        compile_all(window);
        messages.take();
        choose_tab(window, 2);
        auto *left = find<LineList>(window, "List2"), *right = find<LineList>(window, "List3");
        // The left side is asked for first. Once Bo Kim is chosen there, the same button asks for
        // the right side.
        click(window, "Command4");
        click_line(left, 1);
        click(window, "Command4");
        EXPECT_EQ(messages.take(), QStringList({"select player on left", "select player on right"}));
        choose(find<QComboBox>(window, "Combo1"), "players opponents");
        EXPECT_EQ(right->texts(), QStringList({"Cy Day", "Zir Lee"}));
        click_line(right, 0);
        click(window, "Command4");
        EXPECT_EQ(find<QLabel>(window, "Label16")->text(), "h2h Bo Kim v Cy Day");
        EXPECT_EQ(find<LineList>(window, "ilist4")->count(), 4);
    });
}

TEST_F(ArchiveWindow, TellsDrawsOfTwoFilesApart)
{
    // Both files hold an event 1 called Mixed, so a draw is known only by its event together with
    // its file.
    add("a.vm4", "Spring");
    add("b.vm4", "Autumn");
    open([&](QWidget *window) {
        compile_all(window);
        messages.take();
        auto *file_list = find<LineList>(window, "List6"), *draws = find<LineList>(window, "List5");
        auto *menu = find<QComboBox>(window, "Combo2");
        choose_tab(window, 3);
        choose(menu, "print");
        choose(menu, "view draw");
        EXPECT_EQ(messages.take(), QStringList({"select draws", "select draw"}));
        // The tab is chosen anew each time, so this works from whichever tab the last step left
        // open.
        const auto select_draw_of = [&](const QString &name) {
            choose_tab(window, 3);
            click_line(file_list, file_list->line_of_text(name));
            click_line(draws, 0);
        };
        select_draw_of("a.vm4");
        choose(menu, "view draw");
        // The draw of b.vm4 is printed from the list while that of a.vm4 stays on show. Job 0 is
        // therefore Autumn, and job 1, printed from the image tab, is Spring.
        select_draw_of("b.vm4");
        choose(menu, "print");
        EXPECT_TRUE(draws->selected().empty());
        choose_tab(window, 4);
        click(window, "Command7");
        // The test stops here unless there are two jobs, since text(1) reads the second.
        ASSERT_EQ(printer.jobs, 2);
        EXPECT_TRUE(printer.text(0).contains("Autumn"));
        EXPECT_TRUE(printer.text(1).contains("Spring"));

        choose_tab(window, 0);
        // Clearing drops the image on show along with the compiled data, so both buttons below
        // find nothing.
        choose(find<QComboBox>(window, "Combo6"), "clear");
        choose_tab(window, 4);
        click(window, "Command7");
        choose_tab(window, 1);
        click(window, "Command5");
        EXPECT_EQ(messages.take(), QStringList({"ok", "no image to print", "no data"}));
    });
}
