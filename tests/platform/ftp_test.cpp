/*
 * Runs FtpSession against a Python FTP server whose handler methods are patched by code passed in
 * as text. Each test logs in with the name and password the server was started with, and those
 * that list or store files enter "club" first. What reached the server is read from the temporary
 * folder that it serves, so a command that slipped through shows up as a file or folder.
 */
#include "platform/ftp.h"

#include "support/ftp_server.h"

#include <QDir>
#include <QTemporaryDir>
#include <gtest/gtest.h>

TEST(Ftp, ReadsTheListsOfManyServers)
{
    // The Python literal b' stays open here; each case that uses it adds its listing and the
    // closing quote. NLST is refused, so the answer has to come from LIST.
    const QString refused_but_for = "self.respond('550 No names.')\n"
                                    "FTPHandler.ftp_LIST = lambda self, path: self.push_dtp_data(b'";
    // An empty optional means that the list could not be read, which is not the same as an empty
    // list. After a refused NLST, a listing with nothing but folders proves that there are no
    // files, while one that shows a.htm makes the refusal a failure. In the last case the folder
    // parts are cut off, and the name with the control character 7 is dropped.
    struct {
        QString answer;
        std::optional<QStringList> expected;
    } cases[] = {
        {"self.respond('226 Transfer complete.')", QStringList()},
        {"self.respond('450 No files found.')", QStringList()},
        {"self.respond('550 No files found.')", QStringList()},
        {"self.respond('550 Permission denied.')\nFTPHandler.ftp_LIST = FTPHandler.ftp_NLST", {}},
        {refused_but_for + "total 4\\r\\ndrwxr-xr-x 2 u u 9 Mar 05 09:07 old\\r\\n')", QStringList()},
        {refused_but_for + "03-05-24  09:07AM       <DIR>          old\\r\\n')", QStringList()},
        {refused_but_for + "total 4\\r\\n-rw-r--r-- 1 u u 9 Mar 05 09:07 a.htm\\r\\n')", {}},
        {"self.push_dtp_data(b'')", QStringList()},
        {"self.push_dtp_data(b'/club/a b.htm\\r\\n./b.gif\\r\\nc\\x07.htm\\r\\n')",
         QStringList{"a b.htm", "b.gif"}},
    };
    const QTemporaryDir folder;
    for (const auto &c : cases) {
        const FtpServer server(folder.path(), "u", "p", "eldwm",
                               "FTPHandler.ftp_NLST = lambda self, path: " + c.answer);
        FtpSession session;
        ASSERT_EQ(session.log_in(server.address(), "u", "p"), FtpLogin::Done);
        ASSERT_EQ(session.enter("club"), FtpFolder::Entered);
        EXPECT_EQ(session.list(), c.expected) << c.answer.toStdString();
    }
}

TEST(Ftp, SendsNoNameThatHoldsACommand)
{
    const QTemporaryDir folder;
    const FtpServer server(folder.path(), "u", "p");
    FtpSession session;
    ASSERT_EQ(session.log_in(server.address(), "u", "p"), FtpLogin::Done);
    // CR LF ends an FTP command, so the rest of this name would run as a command of its own.
    EXPECT_EQ(session.enter("x\r\nMKD y"), FtpFolder::NotEntered);
    ASSERT_EQ(session.enter("club"), FtpFolder::Entered);
    session.remove("x\r\nMKD y");
    EXPECT_FALSE(session.store("/dev/null", "x\r\nMKD y"));
    // The percent sign is an ordinary character here: decoded as in a URL, %0a would become a line
    // feed.
    EXPECT_TRUE(session.store("/dev/null", "%0aempty"));
    // An MKD carried out by the first enter() would have left a folder y beside club.
    EXPECT_EQ(QDir(folder.path()).entryList(QDir::AllEntries | QDir::NoDotAndDotDot), QStringList{"club"});
    EXPECT_EQ(QDir(folder.path() + "/club").entryList(QDir::Files), QStringList{"%0aempty"});
}

TEST(Ftp, GoesOnWhenTheServerEndsTheConnectionAfterEachFile)
{
    // The first ending says goodbye with a reply, the second lingers for zero seconds, which
    // resets the connection without a word. The four spaces after the line break match the
    // indentation of %1 in the Python code below.
    const char *const endings[] = {
        "self.respond('421 Timeout.')\n    self.close_when_done()",
        "self.socket.setsockopt(socket.SOL_SOCKET, socket.SO_LINGER, bytes([1] + [0] * 7))\n    self.close()",
    };
    for (const char *ending : endings) {
        const QTemporaryDir folder;
        // The mark has_opened belongs to one connection: its first EPSV works, its second ends it.
        // A new connection may open one again.
        const FtpServer server(folder.path(), "u", "p", "eldwm",
                               QString(R"(
import socket
def end(self):
    %1
open_data = FTPHandler.ftp_EPSV
def open_once(self, line):
    if hasattr(self, 'has_opened'):
        end(self)
    else:
        self.has_opened = True
        open_data(self, line)
FTPHandler.ftp_EPSV = open_once
)")
                                   .arg(ending));
        FtpSession session;
        ASSERT_EQ(session.log_in(server.address(), "u", "p"), FtpLogin::Done);
        ASSERT_EQ(session.enter("club"), FtpFolder::Entered);
        EXPECT_TRUE(session.store("/dev/null", "a.htm")) << ending;
        // This file meets the ending. It gets into club only if the session connects, logs in and
        // enters the folder once more.
        EXPECT_TRUE(session.store("/dev/null", "b.htm")) << ending;
        EXPECT_EQ(QDir(folder.path() + "/club").entryList(QDir::Files), (QStringList{"a.htm", "b.htm"}));
    }
}

TEST(Ftp, TakesNoUserOrFolderFromTheServersName)
{
    const QTemporaryDir folder;
    const FtpServer server(folder.path(), "u", "p");
    FtpSession session;
    // In a URL these additions would be read as a user, a path, a fragment and a query, so a plain
    // server name must not contain them.
    for (const QString &name :
         {"u:p@" + server.address(), server.address() + "/", server.address() + "#", server.address() + "?"})
        EXPECT_EQ(session.log_in(name, "u", "p"), FtpLogin::Failed) << name.toStdString();
}
