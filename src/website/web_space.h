// Where the service lets the account's website be published, and the way there.
#pragma once

#include "online/service.h"
#include "platform/ftp.h"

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
