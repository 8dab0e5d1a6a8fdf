// What the program knows of the published website, and its way there.
#pragma once

#include "online/service.h"
#include "platform/ftp.h"

// The files of the default account's website, as last listed.
QStringList remote_website(Program &program);

// Where the service lets the account's website be published.
struct WebSpace {
    QString server, user, password;
    qint64 allowance = 0; // bytes
};
struct WebSpaceAnswer {
    QString refusal; // what the director is told; empty: it worked
    WebSpace space;
};
// Stores the website's address, but announces no changed account: the windows that show it are at work.
WebSpaceAnswer ask_web_space(Program &program, const Progress &progress);

// Logs in, as often as "app.ftp_timeout" says, and enters the account's folder. Answers what the director is
// told; empty: it worked.
QString enter_web_space(Program &program, const WebSpace &space, FtpSession &session,
                        const std::function<void(const QString &)> &show_status);

// False: the server didn't answer, and what was known stays.
bool list_again(Program &program, FtpSession &session);
