#include "online/browser/browse_commands.h"
#include "online/browser/entries_sample.h"
#include "online/register.h"
#include "platform/text_files.h"
#include "service/default_account.h"
#include "support/files.h"
#include "support/hands.h"
#include "support/printer.h"
#include "support/shell.h"

#include <QFile>

namespace {

struct PeekBrowseTest : testing::Test, TestShell {
    ScriptedFileDialogs files;
    const QString path = folder.filePath("entries.vm5");

    PeekBrowseTest() : TestShell(register_online)
    {
        program().config.set("on_file_save", "1");
        put(entries_sample);
    }

    void put(const QStringList &lines) { EXPECT_TRUE(listbox_to_file(lines, path)); }
    static LineList *players(QWidget *window) { return find<LineList>(window, "List1"); }
    static QComboBox *menu(QWidget *window) { return find<QComboBox>(window, "Combo1"); }
    static QString heading(QWidget *window, const char *label) { return find<QLabel>(window, label)->text(); }
};

TEST_F(PeekBrowseTest, ShowsAFileWithoutATournament)
{
    running.close_tournament();
    PdfPrinter printer;
    bool opened = false;
    when_window_opens([&](QWidget *window) {
        opened = true;
        EXPECT_EQ(heading(window, "Label12"), "Spring Open");
        EXPECT_EQ(heading(window, "Label11"), "entries.vm5");
        EXPECT_EQ(menu(window)->findText("withdraw player"), -1);

        click_line(players(window), 1);
        EXPECT_EQ(heading(window, "Label2"), "events for Ann Lee");
        when_window_opens([&](QWidget *details) {
            click(details, "Command2");
            EXPECT_TRUE(printer.text(0).contains("password: secret2")); // not her namesake's
        });
        choose(menu(window), "forgot password");

        click_line(find<LineList>(window, "List2"), 0);
        EXPECT_EQ(heading(window, "Label3"), "entries for: mixed doubles");
        click(window, "Command1");
        EXPECT_EQ(players(window)->current(), -1);
        click(window, "Label8");
        EXPECT_EQ(heading(window, "Label4"), "2");
        EXPECT_EQ(heading(window, "Label3"), "entries for");
    });
    files.paths = {path};
    choose_from_menu_bar(running.main_window(), "tournament", "browse entries (vm5) file");
    EXPECT_TRUE(opened);
    EXPECT_TRUE(QFile::exists(path));
}

TEST_F(PeekBrowseTest, WritesEveryExport)
{
    when_window_opens([&](QWidget *window) {
        const QString written = folder.filePath("written");
        for (int entry = 0; entry < menu(window)->count(); ++entry) {
            const QString text = menu(window)->itemText(entry);
            if (!text.startsWith("export"))
                continue;
            files.paths = {"/nowhere/" + text, written};
            choose(menu(window), text);
            choose(menu(window), text);
            EXPECT_EQ(messages.take(), QStringList({"cannot write /nowhere/" + text, "ok"}));
            EXPECT_FALSE(read_text(written)->isEmpty()) << text.toStdString();
        }
        EXPECT_EQ(files.offered_names.size(), 22);
        files.paths = {written};
        choose(menu(window), "export entries (brief)");
        EXPECT_TRUE(read_text(written)->endsWith(
            "\r\nplayers (event id's they are entered into,r=raw doubles)\r\n\r\n"
            "Ann Lee(3)\r\nAnn Lee(r7)\r\nCy Fox(3,r7)\r\n"));
    });
    browse_entries(path);
}

TEST_F(PeekBrowseTest, WithdrawsAPlayerOfANewDownload)
{
    stand_in::Service service(0, path);
    use_as_default(program(), service, "club");
    program().tournament_name = "Club Cup";
    program().db.run("insert into players (pid, player) values (1, 'Ann Lee'), (2, 'Ann Lee 2')");
    add_entry(add_event("open"), "Ann Lee 2");
    when_window_opens([&](QWidget *window) {
        choose(menu(window), "withdraw player"); // nobody is selected
        click_line(players(window), 2);
        messages.answers = {QMessageBox::No, QMessageBox::Yes, QMessageBox::Yes, QMessageBox::Yes};
        choose(menu(window), "withdraw player");
        EXPECT_EQ(messages.take(), QStringList("This will withdraw Cy Fox from ALL events he is entered into "
                                               "in this tournament.Continue?"));
        choose(menu(window), "withdraw player");
        EXPECT_EQ(messages.take().last(), "Cy Fox has been withdrawn from the tournament");
        EXPECT_EQ(heading(window, "Label2"), "events for Ann Lee");
        choose(menu(window), "withdraw player");
        choose(menu(window), "withdraw player");
        EXPECT_EQ(messages.take().filter("still entered"), // not her namesake
                  QStringList("Ann Lee has been withdrawn from the tournament\r\nbut is still entered in the "
                              "open tournament Club Cup as Ann Lee 2: remove the entries there too"));
        EXPECT_EQ(players(window)->count(), 0);
        EXPECT_EQ(heading(window, "Label2"), "events");
    });
    peek_entries(path);
    EXPECT_FALSE(QFile::exists(path));

    when_window_opens([&](QWidget *window) {
        EXPECT_EQ(heading(window, "Label12") + heading(window, "Label11"), "");
        EXPECT_EQ(menu(window)->findText("withdraw player"), -1);
    });
    show_peeked_entries();
}

TEST_F(PeekBrowseTest, KeepsAPeekedFileOnlyWhereTheDirectorWantsIt)
{
    put({"a^%^x^open^m^e^12^singles^'^"});
    program().config.set("store_peek_vm5", "1");
    peek_entries(path);
    EXPECT_TRUE(QFile::exists(path));
    program().config.set("store_peek_vm5", "0");
    peek_entries(path);
    EXPECT_FALSE(QFile::exists(path));
    EXPECT_EQ(messages.take(), QStringList(2, "invalid vm5 file,no data loaded\n"
                                              "record 2, event \"open\": the event's id cannot be \"x\""));
}

} // namespace
