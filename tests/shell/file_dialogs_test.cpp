/*
 * Tests the file dialogs by working them as the director would: typing names, pressing keys and
 * clicking lines. Each test hands its steps to when_window_opens() and then calls a dialog, which
 * returns an answer or nothing. All of them start in a fresh folder, noted in the settings as the
 * last one opened, so relative names are looked up there.
 */
#include "shell/file_dialogs.h"

#include "support/hands.h"
#include "support/messages.h"
#include "support/print.h"
#include "support/tournament.h"

#include <QClipboard>
#include <QDir>
#include <QFile>
#include <QLineEdit>
#include <QListView>

namespace {

struct FileDialogsTest : testing::Test, TestProgram {
    ScriptedMessages messages;
    // Canonical, because the temporary folder may be reached through a link and the answers are
    // compared as text. The slash at the end lets names be appended directly.
    QString folder_ = QDir(folder.path()).canonicalPath() + "/files/";

    FileDialogsTest()
    {
        QDir().mkpath(folder_);
        program.config.set("app.last_dir_opened", folder_);
    }

    // Makes an empty file. A failed ASSERT leaves only this function, not the test that called it.
    void make_file(const QString &name)
    {
        QFile file(folder_ + name);
        ASSERT_TRUE(file.open(QFile::WriteOnly));
    }

    // What the dialog answers when the director types the name and presses "save".
    std::optional<FileAnswer> save_as(const QString &typed, const QStringList &extensions = {"txt"})
    {
        when_window_opens([&](QWidget *window) {
            type(find<QLineEdit>(window, "fileNameEdit"), typed);
            click(window, "save");
        });
        return file_dialogs().save_as(nullptr, {"save", extensions, "old", "context"});
    }
};

} // namespace

TEST_F(FileDialogsTest, SaveAsProposesANameThatCanBeAFile)
{
    // A slash can't be part of a file name and becomes "_". Only an extension on the list is cut
    // off, in capitals or not, so the dot in "J. Smith" stays.
    const struct {
        QString default_name, proposed;
    } cases[] = {
        {"results for A/B.txt", "results for A_B"},
        {"J. Smith", "J. Smith"},
        {"list.CSV", "list"},
        {"", ""},
    };
    for (const auto &c : cases) {
        QString proposed;
        when_window_opens(
            [&](QWidget *window) { proposed = find<QLineEdit>(window, "fileNameEdit")->text(); });
        // Nobody presses "save" here, so there is no answer.
        EXPECT_FALSE(file_dialogs().save_as(nullptr, {"save", {"txt", "csv"}, c.default_name, {}}));
        EXPECT_EQ(proposed, c.proposed);
    }
}

TEST_F(FileDialogsTest, SaveAsAddsTheExtensionOnce)
{
    // The dialog only names a file and makes none, so the same name three times brings up no
    // question about replacing it.
    for (const QString typed : {"x", "x.txt", " x "}) {
        const auto answer = save_as(typed);
        ASSERT_TRUE(answer) << typed.toStdString();
        EXPECT_EQ(answer->path, folder_ + "x.txt");
        EXPECT_EQ(answer->name, "x.txt");
        EXPECT_EQ(answer->folder, folder_);
        EXPECT_EQ(answer->context, "context");
    }
    // The extension is recognised in capitals and kept as typed, not added again.
    EXPECT_EQ(save_as("x.TXT")->name, "x.TXT");
    QDir(folder_).mkdir("x");
    EXPECT_EQ(save_as("x")->name, "x.txt") << "a folder of that name isn't meant";
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(FileDialogsTest, SaveAsStaysOpenWithoutAUsableName)
{
    EXPECT_FALSE(save_as(" "));
    EXPECT_EQ(messages.take(), QStringList("enter filename"));
    EXPECT_FALSE(save_as("no such folder/x"));
    // The message names the missing folder, not the file.
    EXPECT_EQ(messages.take(), QStringList(folder_ + "no such folder not found"));
}

TEST_F(FileDialogsTest, SaveAsEntersATypedFolder)
{
    QDir(folder_).mkdir("other");
    when_window_opens([](QWidget *window) {
        auto *name = find<QLineEdit>(window, "fileNameEdit");
        // Three folders and then a name. Return on a folder only goes there; if ".." didn't lead
        // back, the second "other/" would be looked for inside the first.
        for (const QString typed : {"other/", "..", "other/", "x"}) {
            type(name, typed);
            QTest::keyClick(name, Qt::Key_Return);
        }
    });
    const auto answer = file_dialogs().save_as(nullptr, {"save", {"txt"}, "old", {}});
    ASSERT_TRUE(answer);
    EXPECT_EQ(answer->path, folder_ + "other/x.txt");
}

TEST_F(FileDialogsTest, SaveAsAsksBeforeAFileIsReplaced)
{
    make_file("x.txt");
    messages.answers = {QMessageBox::No};
    EXPECT_FALSE(save_as("x"));
    EXPECT_EQ(messages.take(), QStringList("file already exists,do you want to replace file: x.txt"));
    EXPECT_EQ(messages.last_title, "save as");
    // The start button is "yes" for an ordinary file, but "no" for a tournament, as the end of
    // this test shows.
    EXPECT_EQ(messages.last_start, QMessageBox::Yes);
    messages.answers = {QMessageBox::Yes};
    EXPECT_TRUE(save_as("x"));

    make_file("x.vmd");
    EXPECT_FALSE(save_as("x", {"vmd"}));
    EXPECT_EQ(messages.last_start, QMessageBox::No) << "a whole tournament";
}

TEST_F(FileDialogsTest, OnlyOkKeepsTheFolder)
{
    QDir(folder_).mkdir("other");
    // An empty name gives no answer, so the noted folder must stay as it was.
    EXPECT_FALSE(save_as(""));
    EXPECT_EQ(program.config.text("app.last_dir_opened"), folder_);
    EXPECT_TRUE(save_as("other/x"));
    EXPECT_EQ(program.config.text("app.last_dir_opened"), folder_ + "other/");
}

TEST_F(FileDialogsTest, AFolderThatCannotBeNotedStopsNothing)
{
    // From here on every update of a row in disk_vars fails, so the folder can't be noted. The
    // director still gets the file, and no message.
    program.init_db.run(
        "create trigger full before update on disk_vars begin select raise(abort, 'full'); end");
    EXPECT_TRUE(save_as("x"));
    EXPECT_EQ(messages.take(), QStringList());
}

TEST_F(FileDialogsTest, OpensAFileOrAFolder)
{
    make_file("a.VM4");
    const auto choose = [](const QString &typed) {
        // Captures "typed" by value: the steps run after this lambda has returned, when the string
        // it refers to may be gone.
        when_window_opens([typed](QWidget *window) {
            ASSERT_TRUE(QTest::qWaitForWindowActive(window)); // the box only keeps the text with the focus
            auto *name = find<QLineEdit>(window, "fileNameEdit");
            type(name, typed);
            QTest::keyClick(name, Qt::Key_Return);
        });
    };
    choose("a.VM4");
    const auto file = file_dialogs().open(nullptr, {"open", {"vm4"}, "context"});
    ASSERT_TRUE(file);
    EXPECT_EQ(file->path, folder_ + "a.VM4");
    EXPECT_EQ(file->context, "context");

    choose("a"); // as "save as" takes it
    // value_or() turns a missing answer into an empty name, which fails the check instead of
    // reading an empty optional.
    EXPECT_EQ(file_dialogs().open(nullptr, {"open", {"vm4"}, {}}).value_or(FileAnswer()).name, "a.VM4");
    choose("b");
    EXPECT_FALSE(file_dialogs().open(nullptr, {"open", {"vm4"}, {}}));
    EXPECT_EQ(messages.take(), QStringList(folder_ + "b not found"));

    choose(folder_);
    const auto chosen = file_dialogs().choose_folder(nullptr, "folder", "context");
    ASSERT_TRUE(chosen);
    EXPECT_EQ(chosen->folder, folder_);
}

TEST_F(FileDialogsTest, ImportsSeveralFilesOfTheWantedKind)
{
    for (const char *name : {"a.VM4", "b.vm4", "c.txt"})
        make_file(name);
    when_window_opens([](QWidget *window) {
        auto *list = find<QListView>(window, "listView");
        // Asks the model anew at each call, since the lines may still be moving while the folder
        // is read.
        const auto row = [&](int at) { return list->model()->index(at, 0, list->rootIndex()); };
        // The dialog reads the folder in a thread of its own, which a busy machine may keep waiting.
        constexpr int most_patience = 60000;
        ASSERT_TRUE(QTest::qWaitFor([&] { return row(1).isValid(); }, most_patience));
        // Two lines and no third: "c.txt" is filtered out, while "a.VM4" counts as "vm4".
        EXPECT_FALSE(row(2).isValid());
        for (const int at : {0, 1})
            QTest::mouseClick(list->viewport(), Qt::LeftButton, Qt::ControlModifier,
                              list->visualRect(row(at)).center());
        QTest::keyClick(list, Qt::Key_Return);
    });
    QStringList paths; // in the order of the clicks, while the dialog may still be sorting its lines
    for (const FileAnswer &file : file_dialogs().import_files(nullptr, {"import", {"vm4"}, {}}))
        paths.append(file.path);
    paths.sort();
    EXPECT_EQ(paths, QStringList({folder_ + "a.VM4", folder_ + "b.vm4"}));
}

TEST_F(FileDialogsTest, TheDeleteKeyDeletesNoFile)
{
    make_file("x.vmd");
    when_window_opens([&](QWidget *window) {
        auto *files = find<QAbstractItemView>(window, "treeView");
        // The folder is read in the background, so the click has to wait for the line.
        ASSERT_TRUE(QTest::qWaitFor([&] { return files->model()->rowCount(files->rootIndex()) == 1; }));
        QApplication::setActiveWindow(window); // else no shortcut works
        const QRect file = files->visualRect(files->model()->index(0, 0, files->rootIndex()));
        QTest::mouseClick(files->viewport(), Qt::LeftButton, {}, file.center());
        // Without a selected file the key would have nothing to delete, and the test would prove
        // nothing.
        EXPECT_TRUE(files->selectionModel()->hasSelection());
        // These steps should not run: they are there to report a question about deleting and to
        // close it, so that the test doesn't hang.
        when_window_opens([](QWidget *question) {
            ADD_FAILURE() << "asks " << question->windowTitle().toStdString();
            QTest::keyClick(question, Qt::Key_Escape);
        });
        QTest::keyClick(files, Qt::Key_Delete);
    });
    file_dialogs().open(nullptr, {"open", {"vmd"}, {}});
}

TEST_F(FileDialogsTest, APastedNameIsOneLine)
{
    QGuiApplication::clipboard()->setText("spring\tcup\r\n");
    when_window_opens([](QWidget *window) {
        auto *name = find<QLineEdit>(window, "fileNameEdit");
        // Removes the proposed "old", so that the name consists of the pasted text alone.
        name->clear();
        QTest::keyClick(name, Qt::Key_V, Qt::ControlModifier);
        click(window, "save");
    });
    const auto answer = file_dialogs().save_as(nullptr, {"save", {"vmd"}, "old", {}});
    ASSERT_TRUE(answer);
    // The tab has become a blank and the line break at the end is gone.
    EXPECT_EQ(answer->name, "spring cup.vmd");
}
