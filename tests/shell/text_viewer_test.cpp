#include "shell/text_viewer.h"

#include "platform/text_files.h"
#include "shell/file_dialogs.h"
#include "shell/notices.h"
#include "support/hands.h"
#include "support/messages.h"
#include "support/print.h"
#include "support/printer.h"
#include "support/tournament.h"

#include <QClipboard>
#include <QFile>
#include <QPlainTextEdit>
#include <QPushButton>

namespace {

struct ScriptedNames : FileDialogs {
    QString path;
    SaveRequest asked;
    std::optional<FileAnswer> save_as(QWidget *, const SaveRequest &request) override
    {
        asked = request;
        return FileAnswer{{}, {}, path, request.context};
    }
};

struct TextViewerTest : testing::Test, TestProgram {
    ScriptedMessages messages;
    ScriptedNames names;
    Replaceable<FileDialogs>::StandIn stand_in{names};

    TextViewerTest() { names.path = folder.path() + "/saved.txt"; }
};

QString shown_text(QWidget *window)
{
    return find<QPlainTextEdit>(window, "text")->toPlainText();
}

} // namespace

TEST_F(TextViewerTest, ShowsAFileThatIsDeletedMeanwhile)
{
    const QString path = folder.path() + "/key.txt";
    ASSERT_TRUE(listbox_to_file({"Élodie", "", "b"}, path));
    when_window_opens([&](QWidget *window) {
        // From here on the window can only show what it had read before. The second view_file
        // finds no file and leaves the one message.
        QFile::remove(path);
        EXPECT_EQ(window->windowTitle(), "key");
        EXPECT_EQ(shown_text(window), "Élodie\n\nb");
    });
    view_file(nullptr, path, "key", "key.txt");
    view_file(nullptr, path, "key", "key.txt");
    EXPECT_EQ(messages.take(), QStringList(path + " not found"));
}

TEST_F(TextViewerTest, SavesItsLinesAndOpensAgainFromTheNotice)
{
    program.config.set("on_file_save", "2");
    messages.answers = {QMessageBox::Yes};
    QString shown_again;
    when_window_opens([&](QWidget *window) {
        // Queued before the click, since the answer Yes opens the second viewer inside it, and the
        // click returns only when that one is closed.
        when_window_opens([&](QWidget *second) { shown_again = shown_text(second); });
        click(window, "save");
        EXPECT_TRUE(window->isVisible());
    });
    view_lines(nullptr, {{"a\tb", "c"}, {25, 50}}, "events", "events.txt", "heading");
    EXPECT_EQ(names.asked.title, "save text as..");
    EXPECT_EQ(names.asked.default_name, "events.txt");
    EXPECT_EQ(read_text(names.path), "heading\r\n\r\na\tb\r\nc\r\n");
    // Each line end takes two bytes: 7+2 for the heading, 2 for the empty line, 3+2 and 1+2 for
    // the lines make 19.
    EXPECT_EQ(messages.take(), QStringList("file size=19 Bytes,view?"));
    EXPECT_EQ(shown_again, "heading\n\na\tb\nc");
}

TEST_F(TextViewerTest, SaysSavedOnlyOfAWrittenFile)
{
    names.path = folder.path() + "/no such folder/x.txt";
    when_window_opens([](QWidget *window) { click(window, "save"); });
    view_lines(nullptr, QStringList{"a"}, "events", "events.txt");
    EXPECT_EQ(messages.take(), QStringList("cannot write " + names.path));
}

TEST_F(TextViewerTest, PrintsItsLinesInBothOrientations)
{
    const PdfPrinter printer;
    when_window_opens([](QWidget *window) {
        click(window, "print_landscape");
        click(window, "print_portrait");
    });
    view_lines(nullptr, {{"1\tAnn"}, {100}}, "events", "events.txt", "heading");
    ASSERT_EQ(printer.jobs, 2);
    EXPECT_GT(printer.page(0).width(), printer.page(0).height());
    EXPECT_LT(printer.page(1).width(), printer.page(1).height());
    EXPECT_EQ(printer.text(1).simplified(), "heading 1 Ann");
    // The 100 given with the lines keeps the columns apart: "Ann" begins more than that to the
    // right of "1".
    EXPECT_GT(printer.place_of(1, "Ann").left(), printer.place_of(1, "1").left() + 100);
}

TEST_F(TextViewerTest, ARightClickShowsAListWhileThatIsWanted)
{
    LineList list("List1");
    list.set_lines({{"Ann", 1}, {"Bob", 2}});
    show_lines_on_right_click(&list, [] { return ListTexts{"players", "players.txt", {}}; });
    list.show();
    // The handler is installed already, so the setting has to be read at each click. No steps are
    // queued here: a viewer that opened now would have nobody to close it.
    program.config.set("app.screenscrape", "0");
    QTest::mouseClick(list.viewport(), Qt::RightButton);

    program.config.set("app.screenscrape", "1");
    QString shown;
    when_window_opens([&](QWidget *window) { shown = shown_text(window); });
    QTest::mouseClick(list.viewport(), Qt::RightButton);
    EXPECT_EQ(shown, "Ann\nBob");
}

TEST_F(TextViewerTest, ASavedFileIsReportedAsTheDirectorWants)
{
    const QString path = folder.path() + "/a.txt";
    ASSERT_TRUE(listbox_to_file({"text"}, path));

    program.config.set("on_file_save", "0");
    notify_file_saved(nullptr, path);
    EXPECT_EQ(messages.beeps, 1);

    program.config.set("on_file_save", "1");
    notify_file_saved(nullptr, path);
    // The list holds nothing else, so the setting 0 before it beeped without showing a text.
    EXPECT_EQ(messages.take(), QStringList("ok"));

    program.config.set("on_file_save", "2");
    messages.answers = {QMessageBox::No};
    notify_file_saved(nullptr, path);
    EXPECT_EQ(messages.take(), QStringList("file size=6 Bytes,view?"));
    EXPECT_EQ(messages.last_title, "File saved");

    program.config.set("on_file_save", "3");
    QString shown;
    when_window_opens([&](QWidget *window) {
        EXPECT_EQ(window->windowTitle(), "saved file");
        click(window, "copy");
        when_window_opens([&](QWidget *viewer) { shown = shown_text(viewer); });
        click(window, "view");
    });
    notify_file_saved(nullptr, path);
    EXPECT_EQ(QGuiApplication::clipboard()->text(), path);
    EXPECT_EQ(shown, "text");
}
