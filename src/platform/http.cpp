/*
 * Fetches one address with curl, blocking until the transfer ends. curl calls back with pieces of
 * the body and before each request; both callbacks share one Transfer on the stack of get_http,
 * which notes whether bytes arrived, whether the last request was encrypted and what the taker
 * threw. Afterwards these notes and curl's result decide between an exception and one of the three
 * ends.
 */
#include "platform/http.h"

#include <curl/curl.h>
#include <exception>
#include <memory>

namespace {

struct Transfer {
    CURL *curl;
    const std::function<void(const QByteArray &)> &take;
    bool has_bytes = false, is_encrypted = false;
    std::exception_ptr error = {};
};

size_t take_piece(char *bytes, size_t, size_t count, void *data)
{
    auto &transfer = *static_cast<Transfer *>(data);
    try {
        transfer.has_bytes = true;
        transfer.take(QByteArray(bytes, static_cast<qsizetype>(count)));
        return count;
    } catch (...) {
        transfer.error = std::current_exception(); // must not pass through C
        // Fewer bytes than were given make curl stop the transfer with a write error.
        return 0;
    }
}

// Called before each request of a chain of redirects: what began encrypted never goes on in the open.
int allow_request(void *data, char *, char *, int, int)
{
    auto &transfer = *static_cast<Transfer *>(data);
    const char *address = nullptr;
    curl_easy_getinfo(transfer.curl, CURLINFO_EFFECTIVE_URL, &address);
    const bool encrypted = QByteArray(address).toLower().startsWith("https:");
    if (transfer.is_encrypted && !encrypted)
        return CURL_PREREQFUNC_ABORT;
    // From http to https the flag turns true; a further step back to http then finds it true and
    // the address unencrypted, and is aborted.
    transfer.is_encrypted = encrypted;
    return CURL_PREREQFUNC_OK;
}

} // namespace

HttpEnd get_http(const QByteArray &address, const std::function<void(const QByteArray &piece)> &take,
                 const HttpLimits &limits)
{
    // A handle of its own for each address: no connection is kept, and none is used again.
    const std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> handle(curl_easy_init(), curl_easy_cleanup);
    CURL *curl = handle.get();
    if (!curl)
        throw std::bad_alloc();
    Transfer transfer{curl, take};
    curl_easy_setopt(curl, CURLOPT_URL, address.constData());
    curl_easy_setopt(curl, CURLOPT_PROTOCOLS_STR, "http,https");
    curl_easy_setopt(curl, CURLOPT_DEFAULT_PROTOCOL, "http");
    curl_easy_setopt(curl, CURLOPT_USERAGENT, "Vellomark");
    curl_easy_setopt(curl, CURLOPT_FOLLOWLOCATION, 1L);
    curl_easy_setopt(curl, CURLOPT_MAXREDIRS, 10L);
    curl_easy_setopt(curl, CURLOPT_PREREQFUNCTION, allow_request);
    curl_easy_setopt(curl, CURLOPT_PREREQDATA, &transfer);
    curl_easy_setopt(curl, CURLOPT_WRITEFUNCTION, take_piece);
    curl_easy_setopt(curl, CURLOPT_WRITEDATA, &transfer);
    curl_easy_setopt(curl, CURLOPT_CONNECTTIMEOUT, static_cast<long>(limits.to_connect.count()));
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_LIMIT, 1L); // bytes a second
    // With the default 120 seconds a stalled transfer ends, but a slow steady one may last as long
    // as it needs.
    curl_easy_setopt(curl, CURLOPT_LOW_SPEED_TIME, static_cast<long>(limits.of_silence.count()));
    curl_easy_setopt(curl, CURLOPT_NOSIGNAL, 1L);

    const CURLcode result = curl_easy_perform(curl);
    // Asked first, because curl's result would show only a write error.
    if (transfer.error)
        std::rethrow_exception(transfer.error);
    // Also where the request succeeded but the body was empty.
    if (!transfer.has_bytes)
        return HttpEnd::WithoutAByte;
    return result == CURLE_OK ? HttpEnd::Complete : HttpEnd::BrokenOff;
}
