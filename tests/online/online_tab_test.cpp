/*
 * Runs the menus of the online tab against a local service and checks messages, lists and labels.
 * The tab is registered as the BackOffice feature, which the fixture shows with one event named
 * open. said_after() chooses a command with a Yes ready for its question and takes the messages
 * off the list, so a check sees those of one command. Tests that need a row in the online list,
 * List7, have to upload the events first.
 */
#include "online/online_tab.h"
#include "online/register.h"
#include "platform/text_files.h"
#include "service/default_account.h"
#include "support/hands.h"
#include "support/opener.h"
#include "support/shell.h"

#include <QDir>

namespace {

struct OnlineTabTest : testing::Test, TestShell {
    stand_in::Service service;
    QWidget *page;

    OnlineTabTest()
        : TestShell([](Shell &shell) {
              register_online(shell);
              shell.add_feature(Feature::BackOffice, [](QWidget *parent) { return new OnlineTab(parent); });
          })
    {
        add_event("open");
        emit program().changes.events_changed();
        shell().ishow(Feature::BackOffice);
        page = shell().window(Feature::BackOffice);
    }
    QStringList said_after(const char *menu, const QString &command)
    {
        messages.answers = {QMessageBox::Yes};
        choose(find<QComboBox>(page, menu), command);
        // An unused Yes would otherwise answer a question of a later step.
        messages.answers.clear();
        return messages.take();
    }
    QString text(const char *label) { return find<QLabel>(page, label)->text(); }
    QStringList lines(const char *list) { return find<LineList>(page, list)->texts(); }
};

TEST_F(OnlineTabTest, PublishesOpensAndDownloads)
{
    use_as_default(program(), service, "club");
    // The name holds both kinds of trouble: a comma, which has to go, and a letter that the
    // service lacks. The second message must name the two.
    db.run("update events set eventname='open,漢'");
    EXPECT_TRUE(said_after("Combo8", "upload events")
                    .value(1)
                    .endsWith("them: ,\nreplaced by ?,the service "
                              "doesn't know them: 漢"));
    db.run("update events set eventname='open'");
    EXPECT_EQ(said_after("Combo8", "upload events").size(), 2);
    // After the upload the online list equals the tournament's own.
    EXPECT_EQ(lines("List7"), lines("List6"));
    EXPECT_EQ(said_after("Combo1", "open entries"), QStringList("ok"));
    // Label8 shows the entries and Label14 the withdrawals; just the entries were opened.
    EXPECT_EQ(text("Label8") + text("Label14"), "OPENCLOSED");
    EXPECT_EQ(said_after("Combo1", "download entries don't load"), QStringList("ok"));
    EXPECT_EQ(lines("lstfile4").size(), 1);

    EXPECT_EQ(said_after("Combo8", "clear online events").last(), "ok");
    EXPECT_EQ(lines("List7"), QStringList());
    // Clearing the events left the entries open.
    EXPECT_EQ(text("Label10") + text("Label8"), "1OPEN");
    // The labels follow the default account without a further command: nothing is known of the new
    // one's state, so Label8 is empty.
    use_as_default(program(), service, "other");
    EXPECT_EQ(text("Label10") + text("Label8"), "0");
}

TEST_F(OnlineTabTest, NeverSaysOkToWhatFailed)
{
    // The case without an account has to come first, since the later rounds set one and do not
    // take it away.
    const struct {
        const char *path;
        QString said;
    } failures[] = {
        {nullptr, "no default account set,update in control panel"},
        {"/refuse", "server response: refused"},
        {"/cut", "an error occurred"},
        {"/empty", "webserver@ " + service.address("/empty") + " not responding"},
    };
    const std::pair<const char *, const char *> commands[] = {
        {"Combo8", "upload events"},
        {"Combo8", "clear online events"},
        {"Combo1", "clear players and entries"},
        {"Combo1", "peek entries refresh data"},
        {"Combo1", "download entries don't load"},
        {"Combo1", "download entries load"},
        {"Combo1", "refresh event list"},
        {"Combo1", "refresh ew state"},
        {"Combo1", "open entries"},
    };
    for (const auto &failure : failures) {
        if (failure.path)
            use_as_default(program(), service, QString(failure.path).mid(1), failure.path);
        for (const auto &[menu, command] : commands) {
            // A question may come before the result, so the last message counts.
            EXPECT_EQ(said_after(menu, command).last(), failure.said) << command;
            // The menu falls back to its first line, from where the same command can be chosen
            // again.
            EXPECT_EQ(find<QComboBox>(page, menu)->currentIndex(), 0);
        }
        // A failed command must not put a state on show.
        EXPECT_EQ(text("Label8") + text("Label2") + text("Label12"), "");
    }
}

TEST_F(OnlineTabTest, OpensThePagesOfTheService)
{
    NotingOpener browser;
    EXPECT_EQ(said_after("Combo1", "players"), QStringList("no default account set,update in control panel"));
    use_as_default(program(), service, "club");
    EXPECT_EQ(said_after("Combo1", "get selected event entries"), QStringList("select an event"));
    auto *online = find<LineList>(page, "List7");
    // The list is still empty, so the double click hits no row.
    QTest::mouseDClick(online->viewport(), Qt::LeftButton);
    EXPECT_EQ(messages.take(), QStringList("Select an event on the top"));

    // Puts the event into List7, which the clicks below need.
    said_after("Combo8", "upload events");
    click_line(online, 0);
    said_after("Combo1", "get selected event entries");
    double_click_line(online, 0);
    said_after("Combo1", "view withdraw page");
    const QString address = service.address() + "?idx=";
    // The addresses are joined by blanks and split again below, which works because none of them
    // contains a blank once decoded.
    const QString opened = QUrl::fromPercentEncoding(browser.opened.join(' ').toLatin1());
    // The sequence number is taken out, as its value is not known beforehand. The menu asks with
    // the plain name of the event, the double click with the text of the line, "(1)open".
    EXPECT_EQ(QString(opened).remove(QRegularExpression("sequence=[0-9]+&")).split(' '),
              QStringList(
                  {address + "get_event_entries&custid=club&event=open",
                   address + "get_event_entries&custid=club&event=(1)open&os=" + program().os + "&app_id=1.0",
                   address + "withdraw1_login_page&custid=club"}));
}

TEST_F(OnlineTabTest, KeepsTheEntriesFiles)
{
    const QDir archive(program().vm5_archive_path);
    EXPECT_EQ(said_after("Combo3", "load"), QStringList("select file"));
    // The prefix peek_ decides which of the two files "clear peeks" deletes.
    for (const char *name : {"peek_a.vm5", "b.vm5"})
        ASSERT_TRUE(listbox_to_file({"no entries"}, archive.filePath(name)));
    EXPECT_EQ(said_after("Combo3", "clear peeks"), QStringList("ok"));
    EXPECT_EQ(archive.entryList(QDir::Files), QStringList("b.vm5"));

    auto *files = find<LineList>(page, "lstfile4");
    click_line(files, 0);
    // The window opens while the command runs, so its steps are set first. The name is typed
    // without .vm5, which is added to it.
    when_window_opens([](QWidget *window) {
        type(find<QWidget>(window, "file_name"), "c");
        click(window, "ok");
    });
    said_after("Combo3", "rename");
    EXPECT_TRUE(files->text(0).endsWith("\tc.vm5"));

    // The double click does not go through said_after(), so the Yes is set here.
    messages.answers = {QMessageBox::Yes};
    double_click_line(files, 0);
    EXPECT_EQ(messages.take().last(), "invalid vm5 file,no data loaded\nit is no entries file");
    click_line(files, 0);
    // The file vanishes while its line stays selected, so the three commands have to look for it
    // again and say that it is gone.
    QFile::remove(archive.filePath("c.vm5"));
    for (const char *command : {"load", "browse", "rename"})
        EXPECT_EQ(said_after("Combo3", command).last(), archive.filePath("c.vm5") + " not found");
}

} // namespace
