/*
 * Drives the window of the tournament's details as a user would: fields are filled and buttons
 * clicked, then messages, database columns and the program's state are compared. open() runs the
 * given steps inside the window and returns after it has closed, so a check behind it also sees
 * what closing said. said() empties the list of messages, which makes a check cover just what came
 * since the last one. Uploads reach the local service once use_as_default has named it.
 */
#include "online/register.h"
#include "platform/controls/text_boxes.h"
#include "service/default_account.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

struct TournamentDetails : testing::Test {
    TestShell running{register_online};
    stand_in::Service service;

    void open(const std::function<void(QWidget *window)> &steps)
    {
        // The steps have to be waiting before the command runs, because the window opens within
        // run_command.
        when_window_opens(steps);
        shell().run_command(CommandId::Details);
    }
    static QString text(QWidget *window, const char *name)
    {
        return dynamic_cast<TextField *>(find<QWidget>(window, name))->value();
    }
    QString stored(const QString &column)
    {
        return program().db.text("select " + column + " from tournament where idx=1");
    }
    QStringList said() { return running.messages.take(); }
};

TEST_F(TournamentDetails, SavesTheHeaderAndTellsWhoShowsIt)
{
    program().db.run("update tournament set dates='fri05oct07'");
    int told = 0;
    // Counts the announcements: the refused save must not send one, the good save sends it once.
    QObject::connect(&program().changes, &Changes::tournament_changed, [&] { ++told; });
    open([&](QWidget *window) {
        type(find<QWidget>(window, "tname"), " Open ");
        type(find<QWidget>(window, "currencycode"), "e%");
        click(window, "Command1");
        EXPECT_EQ(said(), QStringList("illegal character \"%\""));
        // The name was valid, but the refused currency code keeps the whole header out of the
        // database.
        EXPECT_EQ(stored("tournament"), "");

        type(find<QWidget>(window, "currencycode"), "eu ");
        click(window, "Command1");
        EXPECT_EQ(said(), QStringList("ok"));
    });
    // The name loses its outer blanks, the currency code keeps its trailing one, and the dates
    // that were not touched survive.
    EXPECT_EQ(stored("tournament || '|' || dates || '|' || currencycode"), "Open|fri05oct07|eu ");
    EXPECT_EQ(program().tournament_name, "Open");
    EXPECT_EQ(told, 1);
}

TEST_F(TournamentDetails, ANameThatCannotBeStoredIsNotTheTournaments)
{
    // The trigger makes an update that sets dates fail with "disk full", so the save breaks off in
    // the database after the input was accepted.
    program().db.run("create trigger full before update of dates on tournament"
                     " begin select raise(abort, 'disk full'); end");
    open([](QWidget *window) {
        type(find<QWidget>(window, "tname"), "Open");
        click(window, "Command1");
    });
    // The failed save leaves changes unsaved, hence the question on closing.
    EXPECT_EQ(said(), QStringList({"disk full", "save changes?"}));
    EXPECT_EQ(program().tournament_name, "");
}

TEST_F(TournamentDetails, ShowsTheDatesThatWereSetMeanwhile)
{
    // Takes the place of the command that edits the dates: it changes the program's value while
    // the details are open, and the save must store that value.
    shell().add_command(CommandId::Days, [](qint64) { program().tournament_dates = "sat12dec26"; });
    open([&](QWidget *window) {
        click(window, "Command12");
        click(window, "Command1");
    });
    EXPECT_EQ(stored("dates"), "sat12dec26");
}

TEST_F(TournamentDetails, KeepsACountryThatTheListLacks)
{
    program().db.run("update tournament set country='Atlantis'");
    open([&](QWidget *window) {
        choose_tab(window, 8);
        type(find<QWidget>(window, "Text10"), "clay");
        click(window, "Command8");
    });
    EXPECT_EQ(said(), QStringList("ok"));
    // The two columns are joined: the unknown country stands unchanged before the new surface.
    EXPECT_EQ(stored("country || surface"), "Atlantisclay");
}

TEST_F(TournamentDetails, TheMenuOfTheDetailsActsOnThePageOnShow)
{
    program().db.run("update tournament set tdetails='one', tdetails2='two'");
    open([&](QWidget *window) {
        choose_tab(window, 1);
        auto *menu = find<QComboBox>(window, "Combo2");
        choose(menu, "add name/dates");
        EXPECT_EQ(text(window, "Text5"), "tournament name: \r\ndates: \r\n\r\none");
        // From here the second text is on show, so "clear text" must leave the first one, with its
        // added lines, as it is.
        click(window, "Command7");
        choose(menu, "clear text");
        // Clearing changes the field alone; the column follows with "save locally", which stores
        // both texts.
        EXPECT_EQ(stored("tdetails2"), "two");
        choose(menu, "save locally");
    });
    EXPECT_EQ(said(), QStringList("ok"));
    EXPECT_EQ(stored("tdetails"), "tournament name: \r\ndates: \r\n\r\none");
    EXPECT_EQ(stored("tdetails2"), "");
}

TEST_F(TournamentDetails, LimitsAreNumbersAndShownAsOnlineWhenAccepted)
{
    use_as_default(program(), service, "club");
    open([&](QWidget *window) {
        choose_tab(window, 5);
        // An empty limit becomes 0, and the minus sign stops the upload before a request goes out.
        type(find<QWidget>(window, "maxevents"), "");
        type(find<QWidget>(window, "scnti"), "-1");
        click(window, "Command26");
        EXPECT_EQ(said(), QStringList("invalid character for integer \"-\""));
        EXPECT_EQ(text(window, "maxevents"), "0");
        EXPECT_TRUE(service.take_requests().isEmpty());

        // Ten digits are cut to nine, 007123456. The online field shows them with their zeros, the
        // database holds the number 7123456.
        type(find<QWidget>(window, "scnti"), "0071234567");
        click(window, "Command26");
        EXPECT_EQ(said(), QStringList("ok"));
        EXPECT_EQ(text(window, "iscnti"), "007123456");
        EXPECT_EQ(stored("scnti"), "7123456");
    });
}

// Else a limit of 0 would become 50.
TEST_F(TournamentDetails, ALimitTypedAfterAClickOnTheTabReplacesTheOldOne)
{
    open([&](QWidget *window) {
        choose_tab(window, 5);
        // The key goes to whatever has the focus, so choosing the tab must focus maxevents in a
        // way that lets typing replace its content.
        QTest::keyClicks(window->focusWidget(), "5");
        EXPECT_EQ(text(window, "maxevents"), "5");
    });
}

// What was to be published stays in the tournament, and nothing says "ok".
TEST_F(TournamentDetails, EachUploadSaysWhatWentWrong)
{
    const struct {
        const char *path, *said;
    } cases[] = {
        {"/refuse", "server response: refused"},
        {"/cut", "an error occurred"},
        {"/empty", "webserver@ %1 not responding"},
    };
    const auto upload_all = [&](QWidget *window, const QString &expected) {
        // The list must hold exactly this message, so an additional "ok" fails the check, too.
        const auto expect_only = [&](const char *what) { EXPECT_EQ(said(), QStringList(expected)) << what; };
        click(window, "Command2");
        expect_only("header");
        choose_tab(window, 3);
        // The expected message doubles as the text to upload, which gives each round its own value
        // to find in the database.
        type(find<QWidget>(window, "Text4"), expected);
        choose(find<QComboBox>(window, "Combo4"), "upload");
        expect_only("text");
        choose_tab(window, 5);
        for (const char *button : {"Command26", "Command28"}) {
            click(window, button);
            expect_only(button);
        }
        choose_tab(window, 6);
        for (const char *button : {"iCommand4", "iCommand5"}) {
            click(window, button);
            expect_only(button);
        }
    };
    open([&](QWidget *window) {
        upload_all(window, "no default account set,update in control panel");
        EXPECT_EQ(stored("paymentinstructions"), "");
    });
    // Without an account the text was not stored, so closing asks. In the rounds below a leftover
    // question would fail the first check of the next round.
    EXPECT_EQ(said(), QStringList("save changes?"));
    for (const auto &c : cases) {
        use_as_default(program(), service, QString(c.path).mid(1), c.path);
        const QString expected = QString(c.said).replace("%1", service.address(c.path));
        open([&](QWidget *window) { upload_all(window, expected); });
        EXPECT_EQ(stored("paymentinstructions"), expected);
    }
}

} // namespace
