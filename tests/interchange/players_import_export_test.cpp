#include "interchange/players_import_export.h"

#include "interchange/register.h"
#include "platform/text_files.h"
#include "players/folders.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/shell.h"

#include <QPlainTextEdit>

namespace {

struct PlayersImportExportTest : testing::Test, TestShell {
    ScriptedFileDialogs files;
    PlayersImportExportTest() : TestShell(register_interchange) {}

    void open(std::function<void(QWidget *window, CommandMenu *menu, LineList *players)> steps)
    {
        when_window_opens([=](QWidget *window) {
            steps(window, find<CommandMenu>(window, "Combo4"), find<LineList>(window, "List3"));
        });
        shell().run_command(CommandId::PlayersFiles);
    }
};

TEST_F(PlayersImportExportTest, brings_players_into_a_folder)
{
    add_folder(db, "juniors");
    const QString file = folder.filePath("a.VM2"), log = program().working_path + "feedback.txt";
    ASSERT_TRUE(listbox_to_file({"Ann^Lee^female^^1^", QStringLiteral(u"Jiří^Novák^male^cze^1^")}, file));
    open([&](QWidget *window, CommandMenu *menu, LineList *players) {
        choose(find<QComboBox>(window, "Combo7"), "(1) juniors");
        files.paths = {file, file, folder.filePath("a.txt")};
        choose(menu, "import vm1 file"); // the file's name says what it is
        EXPECT_EQ(messages.take(), QStringList("2 records imported"));
        EXPECT_EQ(players->texts(), (QStringList{"Ann Lee", QStringLiteral(u"Jiří Novák")}));
        EXPECT_EQ(db.number("select count(*) from players where fid=1"), 2);
        EXPECT_EQ(read_text(log), "vm2 file import errors\r\nfile: " + file + "\r\n\r\n");

        messages.answers = {QMessageBox::Yes};
        when_window_opens([](QWidget *viewer) {
            EXPECT_EQ(viewer->windowTitle(), "import players errors");
            EXPECT_TRUE(find<QPlainTextEdit>(viewer, "text")->toPlainText().endsWith(" already in db"));
        });
        choose(menu, "import vm2 file");
        EXPECT_EQ(messages.take(),
                  QStringList("no records imported,2 errors detected,all lines,view the errors?"));
        choose(menu, "import vm2 file");
        EXPECT_TRUE(messages.take().isEmpty());
    });
}

TEST_F(PlayersImportExportTest, writes_the_selected_players)
{
    for (const char *name : {"Ann", "Bob", "Cid"})
        add_player(name, "Lee");
    add_player("Dee", "Lee", "female");
    program().config.set("players_import_export_filter", "1^0^1^0^1^1^1^1^0^");
    db.run("update players set email=fname || '@b.org'");
    const QString file = folder.filePath("a");
    open([&](QWidget *, CommandMenu *menu, LineList *players) {
        choose(menu, "export emails only");
        EXPECT_EQ(messages.take(), QStringList("select at least 1 player"));
        EXPECT_EQ(menu->currentText(), "select...");

        click_ids(players, {1, 3});
        files.paths = {file, file};
        choose(menu, "export emails only");
        EXPECT_EQ(read_text(file), "Ann@b.org\r\nCid@b.org\r\n");
        messages.take();
        choose(menu, "export players vm2 format");
        EXPECT_EQ(read_text(file), "Ann^Lee^male^^1^\r\nCid^Lee^male^^1^\r\n");
        EXPECT_EQ(messages.take(), QStringList("vm2 file exported (1 hidden by filter)"));
        EXPECT_EQ(files.offered_names, (QStringList{"export emails only.txt", "players.vm2"}));
    });
}

} // namespace
