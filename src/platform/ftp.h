// A session with an FTP server: passive, in binary, over one connection from file to file.
#pragma once

#include "platform/http.h"

#include <QString>
#include <QStringList>
#include <memory>
#include <optional>

enum class FtpLogin { Done, Failed, TimedOut };
enum class FtpFolder { Entered, NotCreated, NotEntered };

// A name with a control character never reaches the server: a line break would begin another command.
class FtpSession {
public:
    explicit FtpSession(const HttpLimits &limits = {});

    // The server may name its port: "ftp.club.example:2121".
    FtpLogin log_in(const QString &server, const QString &user, const QString &password);
    FtpFolder enter(const QString &folder); // from where the login led; creates it where it is missing

    // In the folder entered:
    std::optional<QStringList> list();                          // names without a path; none: it failed
    bool remove(const QString &file);                           // true also where the server refused
    bool store(const QString &local_path, const QString &file); // replaces one of that name

private:
    enum class Place { Start, Folder };
    enum class ListForm { Names, Long };
    void prepare(Place place, const QString &file = {});
    int run_command(Place place, const QString &command);
    std::optional<QByteArray> read_list(ListForm form);
    int transfer(); // what was prepared
    int transfer_once();
    long reply() const; // the server's last

    using Handle = std::unique_ptr<void, void (*)(void *)>;
    Handle connections_; // outlives the transfers, and the handle for them
    Handle curl_;
    HttpLimits limits_;
    QByteArray server_, user_, password_, folder_;
};
