// An FTP server that others wrote, on a free port of the loopback address.
#pragma once

#include <QProcess>
#include <csignal>
#include <stdexcept>
#include <sys/prctl.h>

class FtpServer {
public:
    // Permissions: "e" enters folders, "l" lists, "d" deletes, "w" stores, "m" makes folders. `habits` is
    // Python that makes it behave like another kind of server.
    FtpServer(const QString &folder, const QString &user, const QString &password,
              const QString &permissions = "eldwm", const QString &habits = {})
    {
        static const QString script = R"(
import logging, sys
from pyftpdlib.authorizers import DummyAuthorizer
from pyftpdlib.handlers import FTPHandler
from pyftpdlib.servers import FTPServer
logging.basicConfig(level=logging.ERROR)
folder, user, password, permissions, habits = sys.argv[1:]
FTPHandler.authorizer = DummyAuthorizer()
FTPHandler.authorizer.add_user(user, password, folder, perm=permissions)
FTPHandler.auth_failed_timeout = 0
exec(habits)
server = FTPServer(("127.0.0.1", 0), FTPHandler)
print(server.address[1], flush=True)
server.serve_forever()
)";
        process_.setChildProcessModifier([] { prctl(PR_SET_PDEATHSIG, SIGKILL); });
        process_.setProcessChannelMode(QProcess::ForwardedErrorChannel);
        process_.start("/usr/bin/python3",
                       {"-W", "ignore", "-c", script, folder, user, password, permissions, habits});
        if (!process_.waitForReadyRead())
            throw std::runtime_error("no FTP server: is python3-pyftpdlib installed?");
        address_ = "127.0.0.1:" + QString::fromLatin1(process_.readLine().trimmed());
    }
    ~FtpServer() { end(); }
    FtpServer(const FtpServer &) = delete;
    FtpServer &operator=(const FtpServer &) = delete;

    const QString &address() const { return address_; }
    void end()
    {
        process_.kill();
        process_.waitForFinished();
    }

private:
    QProcess process_;
    QString address_;
};
