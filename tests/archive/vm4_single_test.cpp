/*
 * Works the window that shows a single results file, and the command that saves one, with file
 * dialogs and message boxes answered by script. The constructor draws two events and saves them to
 * t.vm4, and open() loads that path through the window before the steps of a test run. A test that
 * needs other content writes over the file first. Paths and answers are set ahead of the action
 * that asks for them and are used in turn.
 */
#include "archive/vm4_single.h"

#include "archive/results_file.h"
#include "draw/draw_view.h"
#include "platform/text_files.h"
#include "register.h"
#include "support/drawn_events.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"
#include "vm4_texts.h"

#include <QDir>
#include <QFile>

namespace {

struct ResultsFileWindow : testing::Test, WithDraws<TestShell> {
    PdfPrinter printer;
    ScriptedFileDialogs files;
    QString file = folder.filePath("t.vm4"), bad = folder.filePath("bad.vm4");

    ResultsFileWindow() : WithDraws(register_all_windows)
    {
        knockout(4, "Ladies");
        group(3, "Men");
        files.paths = {file};
        running.run_command(CommandId::Vm4Save);
        // This name stays at the head of offered_names, so a later check of offered names has to
        // skip it.
        EXPECT_EQ(files.offered_names, QStringList("vm4file"));
        write_text(bad, "x" + mixed_match);
    }
    void open(const std::function<void(QWidget *)> &steps)
    {
        files.paths = {file};
        when_window_opens([&](QWidget *window) {
            click(window, "Command1");
            // Whatever loading has said is dropped, so the steps see only the messages they cause.
            messages.take();
            steps(window);
        });
        running.run_command(CommandId::Vm4Single);
    }
};

// Reads the list afresh at each call, so it gives what the last choice put there.
QStringList results(QWidget *window)
{
    return find<LineList>(window, "List4")->texts();
}

} // namespace

TEST_F(ResultsFileWindow, SavesWithTheResultThatWaitsInTheDrawWindow)
{
    running.run_command(CommandId::DrawLoad, 1);
    // The result is put into the im columns and marked as changed, like one entered but not yet
    // saved. The SQL goes past the draw window, so edited() must be emitted by hand for the window
    // to learn of it.
    db.run("update schedule set imwttt=imtttt, imatchscore='6-4 6-0', changed=1 where eid=1 and match=3");
    emit shell().window(Feature::Draw)->findChild<DrawView *>()->edited();
    // Cancel answers the first save and Yes the second, which has to store the waiting result
    // before it writes the file.
    messages.answers = {QMessageBox::Cancel, QMessageBox::Yes};
    messages.take();
    running.run_command(CommandId::Vm4Save);
    // The cancelled save ends with its question; a path is laid out only for the one that follows.
    EXPECT_EQ(messages.take(), QStringList("save changes?"));
    files.paths = {file};
    running.run_command(CommandId::Vm4Save);
    QFile saved(file);
    EXPECT_TRUE(saved.open(QFile::ReadOnly) && saved.readAll().contains("6-4 6-0"));
}

TEST_F(ResultsFileWindow, KeepsItsFileWhenAnotherCannotBeRead)
{
    open([&](QWidget *window) {
        const QString header = find<QPlainTextEdit>(window, "text2")->toPlainText();
        // The drawn events have matches without a winner, so the warning comes before the header.
        EXPECT_TRUE(header.startsWith("tournament contains 1 or more incomplete draws\n\ntournament: "));
        files.paths = {bad};
        click(window, "Command1");
        EXPECT_EQ(messages.take(),
                  QStringList(" error importing bad.vm4\nrecord 1, match \"Ann Fox/Bo Kim\" - "
                              "\"Zir Lee/Cy Day\": the match's id cannot be \"x1\""));
        // The refused file must change neither the name shown nor the data. The events listed
        // below are still those of t.vm4, whereas bad.vm4 knows only Mixed.
        EXPECT_EQ(find<QLabel>(window, "Label7")->text(), "t.vm4");
        choose_tab(window, 1);
        click_line(find<LineList>(window, "List1"), 1);
        choose(find<QComboBox>(window, "Combo2"), "players events");
        EXPECT_EQ(find<LineList>(window, "List2")->texts(), QStringList({"Ladies", "Men"}));
    });
}

TEST_F(ResultsFileWindow, PrintsAndSavesTheDrawOnShowAlone)
{
    open([&](QWidget *window) {
        choose_tab(window, 3);
        // No draw has been viewed yet, so there is nothing to print or save.
        click(window, "Command5");
        click(window, "Command8");
        EXPECT_EQ(messages.take(), QStringList({"no image to print", "no image so save"}));

        choose_tab(window, 1);
        auto *events_menu = find<QComboBox>(window, "Combo3");
        choose(events_menu, "view draw");
        EXPECT_EQ(messages.take(), QStringList("select event"));
        click_line(find<LineList>(window, "List2"), 1);
        choose(events_menu, "view draw");
        // Viewing a draw moves the window to the image tab by itself; the test stops if it has
        // not, as the rest depends on that image.
        ASSERT_EQ(find<QTabWidget>(window, "SSTab1")->currentIndex(), 3);

        choose_tab(window, 2);
        auto *draws = find<LineList>(window, "List3");
        // Selecting a line in the list of draws must not change what is printed: Men stays on show
        // and is the only job.
        click_line(draws, 0);
        choose_tab(window, 3);
        click(window, "Command5");
        EXPECT_EQ(printer.jobs, 1);
        EXPECT_TRUE(printer.text(0).contains("Men"));
        const QString target = folder.filePath("saved/");
        QDir().mkpath(target + "draw_Men.gif"); // no file can be put there
        // The first save meets the folder called draw_Men.gif and counts an error; the second goes
        // to a place where that name is free.
        files.paths = {target, folder.path() + "/"};
        click(window, "Command8");
        click(window, "Command8");
        EXPECT_EQ(messages.take(), QStringList({"0 draws saved,1 errors,view the errors?",
                                                "Draw images available in " + folder.path() + "/"}));
        // Printing and saving the draw on show leave the selection in the list as it was.
        EXPECT_EQ(draws->selected(), std::vector<int>{0});
    });
}

TEST_F(ResultsFileWindow, ShowsResultsOnceSomethingIsChosen)
{
    // Takes the place of the file saved by the constructor. With a single match the lists are
    // short enough to compare whole.
    write_text(file, mixed_event + mixed_match);
    open([&](QWidget *window) {
        choose_tab(window, 1);
        auto *players = find<QComboBox>(window, "Combo2"), *events = find<QComboBox>(window, "Combo3");
        choose(players, "players results");
        choose(events, "event results");
        EXPECT_EQ(messages.take(), QStringList({"select player", "select event"}));
        choose(players, "players male");
        // The sexes of each pair are written fm, so the second player of each side is the male
        // one.
        EXPECT_EQ(find<LineList>(window, "List1")->texts(), QStringList({"Bo Kim", "Cy Day"}));

        choose(events, "alias");
        // With no event selected, alias covers all events, where event results asked for one.
        EXPECT_EQ(find<QLabel>(window, "Label16")->text(), "alias for all events");
        EXPECT_EQ(results(window)[2], "Mixed");
        choose(events, "all results");
        // The test stops here unless there is a line, since element 0 is read below.
        ASSERT_EQ(results(window).size(), 1);
        // Used in turn: list.txt by saving the list on show, results.txt by the formatted results.
        files.paths = {folder.filePath("list.txt"), folder.filePath("results.txt")};
        choose(find<QComboBox>(window, "Combo4"), "save to file");
        messages.take(); // tells of the file as the director wants it
        choose(events, "save formatted results");
        EXPECT_EQ(messages.take(), QStringList("ok"));
        EXPECT_EQ(files.offered_names.mid(1), QStringList({"all results.txt", "results.txt"}));
        EXPECT_EQ(*read_text(folder.filePath("list.txt")), results(window)[0] + "\r\n");
    });
}
