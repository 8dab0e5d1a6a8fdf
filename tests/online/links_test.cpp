/*
 * Opens the window with the links of the service and checks the ways a link leaves it: copied to
 * the clipboard, printed or opened. NotingOpener notes the addresses instead of showing them,
 * which lets the test count what was opened.
 */
#include "online/register.h"
#include "support/hands.h"
#include "support/opener.h"
#include "support/printer.h"
#include "support/shell.h"

#include <QApplication>
#include <QClipboard>

namespace {

TEST(LinksTest, OpenByClickOrEnterButNotOnTheWay)
{
    TestShell running(register_online);
    NotingOpener browser;
    PdfPrinter printer;
    program().config.set("app.servlet", "http://service.example/svc");
    program().config.set("app.custid", "club one");
    // The blank in "club one" has to arrive as %20.
    const QString entries = "http://service.example/svc?idx=entries&custid=club%20one";
    when_window_opens([&](QWidget *window) {
        click(window, "Command9");
        const QStringList lines = QApplication::clipboard()->text().split("\r\n");
        EXPECT_EQ(lines.size(), 28); // the last line is ended, too
        EXPECT_EQ(lines.mid(0, 4), QStringList({"entries", entries, "", "enterpage"}));

        click(window, "Command7");
        click(window, "Command8");
        EXPECT_TRUE(printer.text(1).contains(entries));

        choose_tab(window, 1);
        // With no row selected the button asks for one; below, the same button copies the link of
        // the selected row.
        click(window, "Command1");
        EXPECT_EQ(running.messages.take(), QStringList("select link"));
        auto *list = find<LineList>(window, "List1");
        click_line(list, 0);
        QTest::keyClick(list, Qt::Key_Down);
        click(window, "Command1");
        EXPECT_EQ(QApplication::clipboard()->text(), entries);
        // Neither the click on row 0 nor the arrow key's move to row 1 may open an address. Return
        // and a click on row 1 do, hence the two entries below.
        EXPECT_TRUE(browser.opened.isEmpty());
        QTest::keyClick(list, Qt::Key_Return);
        click_line(list, 1);
        EXPECT_EQ(browser.opened, QStringList({entries, entries}));
    });
    shell().run_command(CommandId::Links);
}

} // namespace
