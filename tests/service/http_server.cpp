/*
 * Answers GET requests on the loopback address, one connection after another in a single thread.
 * The constructor has the socket listening before the thread starts, so a client can connect as
 * soon as it returns. Each connection gets one answer and is closed.
 */
#include "service/http_server.h"

#include <arpa/inet.h>
#include <chrono>
#include <netinet/in.h>
#include <sys/socket.h>
#include <system_error>
#include <unistd.h>

namespace {

void require(bool done, const char *what)
{
    if (!done)
        throw std::system_error(errno, std::generic_category(), what);
}

// Empty: the client hung up or stayed silent, as a browser's spare connection does.
QByteArray read_target(int connection)
{
    const timeval patience{1, 0};
    setsockopt(connection, SOL_SOCKET, SO_RCVTIMEO, &patience, sizeof patience);
    QByteArray head;
    // The head may arrive in several pieces, so reading goes on to the blank line that ends it.
    while (!head.contains("\r\n\r\n")) {
        char piece[4096];
        const ssize_t count = recv(connection, piece, sizeof piece, 0);
        if (count <= 0)
            return {};
        head.append(piece, count);
    }
    const QByteArray line = head.left(head.indexOf("\r\n"));
    const qsizetype end = line.lastIndexOf(" HTTP/");
    // "GET /a HTTP/1.1" gives "/a". A request without a target gives "?", because an empty result
    // means that nobody asked.
    return line.startsWith("GET ") && end > 4 ? line.sliced(4, end - 4) : "?";
}

} // namespace

HttpServer::HttpServer(int port, Answer answer) : answer_(std::move(answer))
{
    listener_ = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    require(listener_ >= 0, "socket");
    const int yes = 1;
    setsockopt(listener_, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof yes);
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_port = htons(static_cast<uint16_t>(port));
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof place;
    require(bind(listener_, reinterpret_cast<sockaddr *>(&place), size) == 0, "bind");
    require(listen(listener_, 8) == 0, "listen");
    // With port 0 the system picks the port, so the real one has to be asked for.
    getsockname(listener_, reinterpret_cast<sockaddr *>(&place), &size);
    port_ = ntohs(place.sin_port);

    thread_ = std::jthread([this](const std::stop_token &stop) {
        while (!stop.stop_requested()) {
            const int connection = accept4(listener_, nullptr, nullptr, SOCK_CLOEXEC);
            if (connection < 0)
                return; // shut down
            serve(connection);
            close(connection);
        }
    });
}

HttpServer::~HttpServer()
{
    thread_.request_stop();
    // The shutdown wakes the thread from accept4. The socket is closed only after the join, while
    // nobody uses it any more.
    shutdown(listener_, SHUT_RDWR);
    thread_.join();
    close(listener_);
}

void HttpServer::serve(int connection) const
{
    const QByteArray target = read_target(connection);
    if (target.isEmpty())
        return;
    const auto [bytes, a_second] = answer_(target);
    // A slowed answer goes out byte by byte: 50 a second means a pause of 20 ms after each.
    const qsizetype piece = a_second ? 1 : bytes.size();
    for (qsizetype sent = 0; sent < bytes.size();) {
        // MSG_NOSIGNAL turns a client that has hung up into an error here, instead of a SIGPIPE
        // that would end the program.
        const ssize_t count = send(connection, bytes.constData() + sent, piece, MSG_NOSIGNAL);
        if (count < 0)
            return;
        sent += count;
        if (a_second)
            std::this_thread::sleep_for(std::chrono::milliseconds(1000 / a_second));
    }
}
