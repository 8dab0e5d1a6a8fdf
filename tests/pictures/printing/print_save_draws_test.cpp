/*
 * Works the window that prints and saves several draws at once, with a PDF printer, scripted
 * dialogs and a temporary folder. The constructor makes three draws, numbered 1 to 3, opens the
 * window and announces them, which lists and selects them. The tests then follow the selection:
 * draws that were printed or saved as images lose it, while those that failed keep it and can be
 * tried again.
 */
#include "pictures/printing/print_save_draws.h"

#include "platform/text_files.h"
#include "register.h"
#include "support/drawn_events.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"

#include <QDir>

namespace {

struct PrintDraws : testing::Test, WithDraws<TestShell> {
    PdfPrinter printer;
    ScriptedFileDialogs files;
    FeatureWindow *page;
    LineList *draws;
    QString target = folder.path() + "/saved";

    PrintDraws() : WithDraws(register_all_windows)
    {
        QDir().mkpath(target);
        // Without its space this name equals the next one, so both draws want the same file name.
        knockout(4, "Mens A");
        group(3, "MensA");
        knockout(128, "Open");
        running.ishow(Feature::Prints);
        page = running.window(Feature::Prints);
        draws = find<LineList>(page, "List1");
        // The draws were made by the helpers, so the window has to be told of them.
        emit program().changes.drawn_events_changed();
    }

    // The event stays in the list but has no matches left, which makes printing or saving it fail.
    void remove_matches(qint64 eid) { db.run("delete from schedule where eid=?", {eid}); }
    QStringList saved() const { return QDir(target).entryList(QDir::Files, QDir::Name); }
};

} // namespace

TEST_F(PrintDraws, ListsAndSelectsWhatIsDrawn)
{
    // The list was filled before this event was added. Only the signal further down fills it
    // again, and the count of 3 shows that the event stays out.
    add_event("not drawn");
    EXPECT_EQ(draws->texts(), QStringList({"(1)Mens A", "(2)MensA", "(3)Open"}));
    click(page, "nostar");
    click(page, "Command21");
    EXPECT_EQ(messages.take(), QStringList("select at least 1 draw"));
    choose(find<QComboBox>(page, "Combo1"), "save images");
    EXPECT_EQ(messages.take(), QStringList("select at least 1 draw"));
    // The selection is checked first, so nobody is asked for a folder in vain.
    EXPECT_EQ(files.titles, QStringList());
    emit program().changes.drawn_events_changed();
    EXPECT_EQ(draws->selected().size(), 3);
    EXPECT_EQ(find<QLabel>(page, "Label3")->text(), "3");
}

TEST_F(PrintDraws, PrintsEachDrawAsOftenAsWanted)
{
    type(find<QWidget>(page, "Text1"), "2");
    click(page, "Command21");
    // Two copies of 1 + 1 + 2 pages. The copies of a page follow each other: jobs 0 and 1 are
    // "Mens A", 2 and 3 "MensA", 4 and 5 the upper half, 6 and 7 the lower.
    ASSERT_EQ(printer.jobs, 8); // the draw of 128 in two halves
    EXPECT_TRUE(printer.text(0).contains("Mens A"));
    EXPECT_TRUE(printer.text(3).contains("MensA"));
    EXPECT_TRUE(printer.text(5).contains("P64") && !printer.text(5).contains("P65"));
    EXPECT_TRUE(printer.text(6).contains("P65"));
    EXPECT_TRUE(draws->selected().empty());
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(PrintDraws, AfterAnErrorTheUnprintedDrawsAreStillSelected)
{
    // Leaves the group without a configuration to print by. Printing stops there, so draw 3 stays
    // selected although nothing is wrong with it.
    program().init_db.run("delete from prints where drawtype='rr'");
    click(page, "Command21");
    EXPECT_EQ(messages.take(), QStringList("print error"));
    EXPECT_EQ(draws->selected_ids(), (std::vector<qint64>{2, 3}));
    EXPECT_EQ(printer.jobs, 1);
    remove_matches(3);
    draws->select_ids({3});
    click(page, "Command21");
    EXPECT_EQ(messages.take(), QStringList("print error"));
}

TEST_F(PrintDraws, ChecksTheNumberOfCopies)
{
    const std::pair<const char *, QStringList> cases[] = {
        {" ", {"enter number of copies to print"}},
        {"2x", {"invalid character for integer \"x\""}},
        {"32768", {"max 32767 copies"}},
        {"99999999999999999999999", {"max 32767 copies"}},
        {"0", {}},
    };
    // A number too long for an integer gets the same answer as 32768, and 0 prints nothing without
    // a word.
    for (const auto &[copies, said] : cases) {
        type(find<QWidget>(page, "Text1"), copies);
        click(page, "Command21");
        EXPECT_EQ(messages.take(), said);
    }
    EXPECT_EQ(printer.jobs, 0);
}

TEST_F(PrintDraws, SavesPicturesAndTextsUnderNamesOfTheirOwn)
{
    // One folder for each of the two savings.
    files.paths = {target + "/", target + "/"};
    choose(find<QComboBox>(page, "Combo1"), "save text");
    EXPECT_EQ(messages.take(), QStringList("ok"));
    EXPECT_EQ(saved(), QStringList({"textdraw_MensA.txt", "textdraw_MensA_2.txt", "textdraw_Open.txt"}));
    EXPECT_TRUE(read_text(target + "/textdraw_MensA.txt")->startsWith("Mens A\r\n"));
    // Saving texts keeps the selection, so the images can be saved right after it.
    EXPECT_EQ(draws->selected().size(), 3);

    choose(find<QComboBox>(page, "Combo1"), "save images");
    EXPECT_EQ(messages.take(), QStringList("draw images available in " + target + "/"));
    // The text files are in the same folder but sort behind the images, hence only the first four
    // names.
    EXPECT_EQ(saved().mid(0, 4),
              QStringList({"draw_MensA.gif", "draw_MensA_2.gif", "draw_Open1.gif", "draw_Open2.gif"}));
    EXPECT_TRUE(draws->selected().empty());
}

TEST_F(PrintDraws, SaysWhichDrawsWereNotSaved)
{
    remove_matches(3);
    QDir(target).mkdir("draw_MensA_2.gif"); // no file can be put there
    files.paths = {target + "/"};
    // Yes opens the list of errors, so the step that reads it must be set before the command is
    // chosen.
    messages.answers = {QMessageBox::Yes};
    QString errors;
    when_window_opens([&](QWidget *viewer) { errors = find<QPlainTextEdit>(viewer, "text")->toPlainText(); });
    choose(find<QComboBox>(page, "Combo1"), "save images");
    EXPECT_EQ(messages.take(), QStringList("1 draws saved,2 errors,view the errors?"));
    EXPECT_EQ(errors, "(2)MensA:cannot write draw_MensA_2.gif\n(3)Open:no match records");
    // One failure does not stop the saving: draw 1 is done and loses its selection, 2 and 3 are
    // left.
    EXPECT_EQ(draws->selected_ids(), (std::vector<qint64>{2, 3}));
}

TEST_F(PrintDraws, TheDrawWindowPrintsItsStoredDraw)
{
    // Loads event 1 into the draw window, which then prints by itself, without the list of this
    // page.
    running.run_command(CommandId::DrawLoad, 1);
    running.ishow(Feature::Draw);
    choose(find<QComboBox>(running.window(Feature::Draw), "Combo1"), "print");
    ASSERT_EQ(printer.jobs, 1);
    EXPECT_TRUE(printer.text(0).contains("Mens A"));
}
