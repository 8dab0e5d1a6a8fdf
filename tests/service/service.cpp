/*
 * Answers HTTP requests from accounts kept in memory. The server hands each target to answer(),
 * which notes it, lets the path choose a failure, parses the query and passes it to a page or to
 * run_command(). Both work on the account that account() finds or creates by "custid". One mutex
 * guards the accounts, the noted requests and the web space: answer() holds it from start to end,
 * so the private methods it calls must not lock it again.
 */
#include "service/service.h"

#include "platform/windows_1252.h"

namespace stand_in {

namespace {

const QString marker = "vellomark-svc";

// As web servers do: "+" is a blank.
QString decoded(QByteArray value)
{
    // The plus signs go first, so that an encoded one survives: "a+b%2Bc" becomes "a b+c".
    return from_windows_1252(QByteArray::fromPercentEncoding(value.replace('+', ' ')));
}

// Splits before it decodes, so an encoded "&" or "=" stays inside its value. The lists of names
// and values grow and shrink together, which keeps each value at the index of its name. A query
// that doesn't begin with "idx" gives an empty one.
Query parse(const QByteArray &text)
{
    Query query;
    for (const QByteArray &parameter : text.split('&')) {
        const qsizetype equals = parameter.indexOf('=');
        query.names += decoded(parameter.left(equals));
        query.values += equals < 0 ? QString() : decoded(parameter.sliced(equals + 1));
    }
    if (query.names.first() != "idx")
        return {};
    query.names.removeFirst();
    query.idx = query.values.takeFirst();
    return query;
}

QByteArray response(const QByteArray &status, const QByteArray &type, const QByteArray &body)
{
    // The length counts bytes, so the body has to be encoded already.
    return "HTTP/1.1 " + status + "\r\nContent-Type: " + type +
           "; charset=windows-1252\r\nContent-Length: " + QByteArray::number(body.size()) +
           "\r\nConnection: close\r\n\r\n" + body;
}

QByteArray not_found()
{
    return response("404 Not Found", "text/html", "<html><h1>Not Found</h1></html>\r\n");
}

// An error word also travels with status 200; only the second field tells it from success.
QByteArray reply(const QString &error, const QString &data)
{
    return response("200 OK", "text/plain", nearest_windows_1252(marker + "^" + error + "^" + data));
}

} // namespace

Service::Service(int port, const QString &entries_file)
    : file_(entries_file.isEmpty() ? EntriesFile{"Spring Open", {}, {}, {}}
                                   : EntriesFile::read(entries_file)),
      server_(port, [this](const QByteArray &target) { return answer(target); })
{
}

// Takes no lock, because account() calls it while answer() holds the mutex, which isn't recursive.
QString Service::address(const QString &path) const
{
    return QString("http://127.0.0.1:%1").arg(server_.port()) + path;
}

QByteArrayList Service::take_requests()
{
    const std::scoped_lock lock(mutex_);
    return std::exchange(requests_, {});
}

void Service::set_web_space(const QString &ftp_server, const QString &allowance)
{
    const std::scoped_lock lock(mutex_);
    ftp_server_ = ftp_server;
    ftp_allowance_ = allowance;
}

OnlineAccount &Service::account(const Query &query)
{
    const QString handle = query.value("custid");
    const auto [found, is_new] = accounts_.try_emplace(handle);
    if (is_new) {
        found->second.handle = handle;
        found->second.server = address();
        found->second.file = file_;
    }
    // Set at each request, so a change by set_web_space() also reaches accounts that exist
    // already.
    found->second.ftp_server = ftp_server_;
    found->second.ftp_allowance = ftp_allowance_;
    return found->second;
}

HttpResponse Service::answer_page(const Query &query)
{
    try {
        return {response("200 OK", "text/html", nearest_windows_1252(page(account(query), query)))};
    } catch (const Fault &fault) {
        return {response("400 Bad Request", "text/plain", fault.what())};
    }
}

HttpResponse Service::answer(const QByteArray &target)
{
    const std::scoped_lock lock(mutex_);
    // Noted before the path is looked at, so requests that are made to fail are kept too.
    requests_ += target;
    const qsizetype question = target.indexOf('?');
    const QByteArray path = target.left(question);
    if (path == "/empty")
        return {};
    if (question < 0 || path == "/page")
        return {not_found()};
    const Query query = parse(target.sliced(question + 1));
    // Pages come before the failures below, so "/refuse", "/cut" and "/slow" touch commands only.
    if (is_page(query.idx))
        return answer_page(query);
    if (path == "/refuse" || (path == "/batch" && query.value("cnt") == "2"))
        return {reply("refused", {})};

    QByteArray bytes;
    try {
        bytes = reply("no_error", run_command(account(query), query));
    } catch (const Fault &fault) {
        bytes = reply(fault.what(), {});
    }
    if (path == "/cut") {
        const qsizetype body = bytes.indexOf("\r\n\r\n") + 4;
        // The header stays whole and still announces the full length: of a body of 41 bytes, 20
        // are sent.
        return {bytes.first(body + (bytes.size() - body) / 2)};
    }
    return {bytes, path == "/slow" ? 10 : 0};
}

} // namespace stand_in
