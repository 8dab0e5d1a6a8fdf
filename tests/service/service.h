// Stands in for the online entry service: a strict peer that keeps what it is sent and answers from it. A
// handle it doesn't know becomes an account with the password of its first request.
//
// The path in the address makes it fail: "/refuse" answers with an error word, "/batch" so to the second
// batch alone, "/page" as a web server without the service, "/empty" without a byte, "/cut" with half of the
// bytes announced, "/slow" with ten bytes a second.
//
// It has no FTP server of its own, but names one, 127.0.0.1:2121. By hand:
// /usr/bin/python3 -m pyftpdlib -i 127.0.0.1 -p 2121 -w -d FOLDER -u HANDLE -P PASSWORD
#pragma once

#include "service/http_server.h"
#include "service/online_account.h"

#include <QByteArrayList>
#include <map>
#include <mutex>

namespace stand_in {

class Service {
public:
    explicit Service(int port = 0, const QString &entries_file = {});

    QString address(const QString &path = {}) const;
    QByteArrayList take_requests(); // since the last call, as they were sent
    void set_web_space(const QString &ftp_server, const QString &allowance); // of all accounts

private:
    HttpResponse answer(const QByteArray &target);
    HttpResponse answer_page(const Query &query);
    OnlineAccount &account(const Query &query);

    const EntriesFile file_;
    std::map<QString, OnlineAccount> accounts_;
    QByteArrayList requests_;
    QString ftp_server_ = "127.0.0.1:2121", ftp_allowance_ = "10485760";
    std::mutex mutex_; // for what both threads use
    HttpServer server_;
};

} // namespace stand_in
