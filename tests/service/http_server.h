// A web server on the loopback address, in a thread of its own: a request blocks the program's.
#pragma once

#include <QByteArray>
#include <functional>
#include <thread>

// All bytes to send, and how many of them there will be a second; 0: at once.
struct HttpResponse {
    QByteArray bytes;
    int bytes_a_second = 0;
};

class HttpServer {
public:
    // Gets what stands behind "GET ", as it was sent. Called in the server's thread.
    using Answer = std::function<HttpResponse(const QByteArray &target)>;

    HttpServer(int port, Answer answer); // 0: a free port. Raises std::system_error
    ~HttpServer();
    HttpServer(const HttpServer &) = delete;
    HttpServer &operator=(const HttpServer &) = delete;

    int port() const { return port_; }

private:
    void serve(int connection) const;

    Answer answer_;
    int listener_ = -1, port_ = 0;
    std::jthread thread_;
};
