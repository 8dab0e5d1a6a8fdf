#include "online/accounts.h"
#include "online/register.h"
#include "platform/controls/text_boxes.h"
#include "service/service.h"
#include "shell/controlpanel.h"
#include "support/hands.h"
#include "support/shell.h"

namespace {

struct AccountPages : testing::Test {
    TestShell running{register_online};
    stand_in::Service service;
    Database &db = program().init_db;

    qint64 add(const QString &custid, const QString &path = {})
    {
        return *add_account(program(), {service.address(path), custid, "secret"});
    }
    void open(const std::function<void(QWidget *panel)> &steps)
    {
        when_window_opens(steps);
        shell().run_command(CommandId::Panel);
    }
    static QString text(QWidget *panel, const char *name)
    {
        return dynamic_cast<TextField *>(find<QWidget>(panel, name))->value();
    }
    QStringList said() { return running.messages.take(); }
    QString stored(const QString &column, const QString &custid = "club")
    {
        return db.text("select " + column + " from acct_accountdata where custid=?", {custid});
    }
};

TEST_F(AccountPages, OpenOnTheDefaultAccountAndActOnTheChosenOne)
{
    add("club");
    add("other");
    toggle_default_account(program(), *find_account(db, 2));
    open([&](QWidget *panel) {
        EXPECT_EQ(panel->windowTitle(), "Control panel (other)");
        EXPECT_EQ(text(panel, "Text29"), "other");
        EXPECT_TRUE(find<QWidget>(panel, "List1")->isVisible());

        auto *list = find<LineList>(panel, "List1");
        click_line(list, 0);
        EXPECT_EQ(text(panel, "Text6"), service.address());
        click(panel, "Command13");
        EXPECT_EQ(list->texts(), QStringList({"default\tclub", "\tother"}));
        EXPECT_EQ(program().config.text("app.custid"), "club");

        click(panel, "Command16");
        EXPECT_EQ(program().config.text("app.custid"), "");
        EXPECT_EQ(text(panel, "Text2"), "other");
        click(panel, "Command16");
        EXPECT_EQ(text(panel, "Text2"), "");
        EXPECT_TRUE(said().isEmpty());
        click(panel, "Command16");
        EXPECT_EQ(said(), QStringList("select account"));
    });
}

TEST_F(AccountPages, ANewAccountIsCheckedAndShown)
{
    const struct {
        const char *servlet, *custid, *password;
        QStringList said;
    } cases[] = {
        {"", "", "", {"need server"}},
        {"http://a", " ", "", {"need login"}},
        {"http://a", " Default", "", {"cannot have login named 'default'"}},
        {"http://a", "club1", "", {"need password"}},
        {"http://a?b&c", "club1", "x", {"illegal character \"&\"", "invalid server url"}},
        {"http://a", "club 1", "x", {"illegal character \" \"", "invalid login, alphanumeric only"}},
        {"http://a", "club1", "x-y", {"illegal character \"-\"", "invalid password, alphanumeric only"}},
        {"HTTP://a", "Club1 ", "Secret", {}},
        {"http://b", "club1", "x", {"already have a login=club1"}},
    };
    open([&](QWidget *panel) {
        when_window_opens([&](QWidget *dialog) {
            for (const auto &c : cases) {
                type(find<QWidget>(dialog, "Text6"), c.servlet);
                type(find<QWidget>(dialog, "Text2"), c.custid);
                type(find<QWidget>(dialog, "Text3"), c.password);
                click(dialog, "Command6");
                EXPECT_EQ(said(), c.said);
            }
        });
        click(panel, "Command12");
        EXPECT_EQ(text(panel, "Text2"), "club1");
        EXPECT_EQ(text(panel, "Text3"), "********");
        EXPECT_EQ(stored("servlet||' '||password", "club1"), "http://a Secret");
    });
}

TEST_F(AccountPages, AskTheServiceAndStoreWhatItConfirms)
{
    add("club");
    open([&](QWidget *panel) {
        click_line(find<LineList>(panel, "List1"), 0);
        click(panel, "Command6");
        EXPECT_EQ(said(), QStringList("ok"));
        EXPECT_TRUE(text(panel, "Text12").contains("max website storage: 10.00 MB"));

        choose_tab(panel, ControlPanel::Updates);
        type(find<QWidget>(panel, "txtoldpwd"), "wrong");
        type(find<QWidget>(panel, "txtnewpwd"), "New1");
        click(panel, "Command4");
        EXPECT_EQ(said(), QStringList("server response: wrong password"));
        EXPECT_EQ(stored("password"), "secret");
        running.keychain.is_open = true;
        type(find<QWidget>(panel, "txtoldpwd"), "secret");
        QTest::keyClick(find<QWidget>(panel, "txtnewpwd"), Qt::Key_Return);
        EXPECT_EQ(said(), QStringList("ok"));
        EXPECT_EQ(stored("password"), "");

        type(find<QWidget>(panel, "txtaccountemail"), "new@club.example");
        click(panel, "Command1");
        EXPECT_EQ(stored("signupemail"), "new@club.example");

        choose_tab(panel, ControlPanel::IpAddress);
        click(panel, "Command15");
        EXPECT_EQ(text(panel, "Text1"), "127.0.0.1");

        choose_tab(panel, ControlPanel::User);
        EXPECT_EQ(text(panel, "Text24"), "Your experience with vellomark.");
        choose(find<QComboBox>(panel, "Combo3"), "request a feature");
        find<TextArea>(panel, "Text24")->setPlainText("&%");
        click(panel, "Command17");
        find<TextArea>(panel, "Text24")->setPlainText("hi & you");
        service.take_requests();
        click(panel, "Command17");
        EXPECT_EQ(said(), QStringList({"ok", "ok", "no text?", "ok"}));
        EXPECT_TRUE(service.take_requests().first().startsWith(
            "/?idx=user_feedback&feedback_type=feature_request&feedback_text=hi%20%20you&driveserial="));
    });
}

TEST_F(AccountPages, NeverSayOkToWhatFailed)
{
    add("club", "/cut");
    open([&](QWidget *panel) {
        click(panel, "Command6");
        click_line(find<LineList>(panel, "List1"), 0);
        click(panel, "Command6");
        EXPECT_EQ(said(), QStringList({"select account", "an error occurred"}));
        EXPECT_EQ(stored("last_refresh"), "");
        db.run("update acct_accountdata set password=''");
        service.take_requests();
        click(panel, "Command6");
        EXPECT_EQ(said(), QStringList("no password set for current account"));
        EXPECT_TRUE(service.take_requests().isEmpty());
    });
}

TEST_F(AccountPages, ALinkIsStoredByUpdateAlone)
{
    open([&](QWidget *panel) {
        choose_tab(panel, ControlPanel::Updates);
        click_line(find<LineList>(panel, "List2"), 1);
        click(panel, "Command20");
        EXPECT_EQ(text(panel, "Text22"), "https://vellomark.example/signup");
        type(find<QWidget>(panel, "Text22"), "http://club.example ");
        const QString before = program().config.text("signup_url");
        click_line(find<LineList>(panel, "List2"), 0);
        EXPECT_EQ(program().config.text("signup_url"), before);
        click_line(find<LineList>(panel, "List2"), 1);
        type(find<QWidget>(panel, "Text22"), "http://club.example ");
        click(panel, "Command18");
        EXPECT_EQ(program().config.text("signup_url"), "http://club.example");
        EXPECT_EQ(said(), QStringList("ok"));
    });
}

} // namespace
