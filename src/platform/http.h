// Gets what lies at a web address.
#pragma once

#include <QByteArray>
#include <chrono>
#include <functional>

enum class HttpEnd { Complete, BrokenOff, WithoutAByte };

struct HttpLimits {
    std::chrono::seconds to_connect{15}, of_silence{120};
};

// Hands the body over as it comes, also that of an error page, and returns at its end. http and https alone;
// an address that names neither is taken for http. What `take` throws ends the transfer and gets out.
HttpEnd get_http(const QByteArray &address, const std::function<void(const QByteArray &piece)> &take,
                 const HttpLimits &limits = {});
