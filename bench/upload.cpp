/*
 * Times the sending of 100 small files to an FTP server that runs in the same program. Logging in
 * and entering the folder come first and are not timed.
 */
#include "figures.h"

#include "platform/ftp.h"
#include "support/ftp_server.h"

#include <QTemporaryDir>

void measure_upload()
{
    const QTemporaryDir folder;
    const QString page = folder.filePath("page.htm");
    QFile file(page);
    // The file stays open, so flush() is needed to hand its 5,000 bytes to the system before they
    // are read by path.
    if (!file.open(QFile::WriteOnly) || file.write(QByteArray(5000, 'x')) < 0 || !file.flush())
        throw std::runtime_error("cannot write a page");
    const FtpServer server(folder.path(), "club", "secret");
    FtpSession session;
    if (session.log_in(server.address(), "club", "secret") != FtpLogin::Done ||
        session.enter("site") != FtpFolder::Entered)
        throw std::runtime_error("refused");

    figure("upload 100 files to the loopback address", 300, [&] {
        for (int number = 0; number < 100; ++number)
            if (!session.store(page, QString("page%1.htm").arg(number)))
                throw std::runtime_error("refused");
    });
}
