/*
 * Checks how get_http() judges a reply and what it passes on of the body. A local HttpServer
 * answers each path with raw bytes from a table, broken ones among them, and get() gathers the
 * pieces and the verdict in a Got to compare. A bare socket stands in for a server that accepts a
 * connection but never speaks.
 */
#include "platform/http.h"

#include "service/http_server.h"

#include <QMap>
#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

namespace {

// The broken replies promise more than they send: /cut announces 9 bytes and sends 3, /cut_chunks
// announces a chunk of 5 and sends 1, and /headers stops before the body.
const QMap<QByteArray, QByteArray> pages = {
    {"/whole", "HTTP/1.1 200 OK\r\nContent-Length: 3\r\n\r\nabc"},
    {"/chunks", "HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n2\r\nab\r\n1\r\nc\r\n0\r\n\r\n"},
    {"/cut_chunks", "HTTP/1.1 200 OK\r\nTransfer-Encoding: chunked\r\n\r\n2\r\nab\r\n5\r\nc"},
    {"/cut", "HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nabc"},
    {"/error", "HTTP/1.1 404 Not Found\r\nContent-Length: 3\r\n\r\nabc"},
    {"/moved", "HTTP/1.1 302 Found\r\nLocation: /whole\r\nContent-Length: 3\r\n\r\nxyz"},
    {"/file", "HTTP/1.1 302 Found\r\nLocation: file:///etc/passwd\r\nContent-Length: 0\r\n\r\n"},
    {"/nothing", ""},
    {"/headers", "HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\n"},
};

struct Got {
    HttpEnd end;
    QByteArray body;
    bool operator==(const Got &) const = default;
};

// The pieces are kept even when the reply breaks off, so a test can see what had arrived until
// then.
Got get(const QByteArray &address, const HttpLimits &limits = {})
{
    QByteArray body;
    const HttpEnd end = get_http(
        address, [&](const QByteArray &piece) { body += piece; }, limits);
    return {end, body};
}

} // namespace

TEST(Http, TellsAWholeReplyFromABrokenOne)
{
    // Port 0 lets the system choose a free one, which is asked for below.
    const HttpServer server(0, [](const QByteArray &target) { return HttpResponse{pages[target]}; });
    const QByteArray address = "127.0.0.1:" + QByteArray::number(server.port());
    // An error page is still a whole reply. The body of a redirection is dropped, so /moved gives
    // abc and not xyz, and a redirection to a file is not followed. Headers without a byte of the
    // body count as nothing received.
    struct {
        const char *page;
        Got expected;
    } cases[] = {
        {"/whole", {HttpEnd::Complete, "abc"}},       {"/chunks", {HttpEnd::Complete, "abc"}},
        {"/cut_chunks", {HttpEnd::BrokenOff, "abc"}}, {"/cut", {HttpEnd::BrokenOff, "abc"}},
        {"/error", {HttpEnd::Complete, "abc"}},       {"/moved", {HttpEnd::Complete, "abc"}},
        {"/file", {HttpEnd::WithoutAByte, ""}},       {"/nothing", {HttpEnd::WithoutAByte, ""}},
        {"/headers", {HttpEnd::WithoutAByte, ""}},
    };
    for (const auto &c : cases)
        EXPECT_EQ(get(address + c.page), c.expected) << c.page;
    EXPECT_EQ(get("file:///etc/passwd"), (Got{HttpEnd::WithoutAByte, ""}));
    // An exception from the receiver must come out of get_http() unchanged.
    EXPECT_THROW(get_http(address + "/whole", [](const QByteArray &) { throw std::runtime_error("full"); }),
                 std::runtime_error);
}

TEST(Http, GivesUpOnAServerThatStaysSilent)
{
    // Nobody calls accept(): the system completes the connection by itself, so the client connects
    // and then waits in vain.
    const int listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in place{};
    place.sin_family = AF_INET;
    place.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof place;
    ASSERT_EQ(bind(listener, reinterpret_cast<sockaddr *>(&place), size), 0);
    ASSERT_EQ(listen(listener, 1), 0);
    // The port was left at 0 for bind(), so the one chosen has to be read back.
    getsockname(listener, reinterpret_cast<sockaddr *>(&place), &size);
    const HttpLimits limits{std::chrono::seconds(1), std::chrono::seconds(1)};
    EXPECT_EQ(get("127.0.0.1:" + QByteArray::number(ntohs(place.sin_port)), limits),
              (Got{HttpEnd::WithoutAByte, ""}));
    close(listener);
}
