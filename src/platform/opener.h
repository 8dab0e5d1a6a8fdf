// Opens a file in its default program, or an address in the web browser.
#pragma once

#include "platform/replaceable.h"

#include <QUrl>

class Opener {
public:
    virtual ~Opener() = default;
    virtual bool open(const QUrl &url);
};

// A local file made or chosen here.
bool open_with_shell(const QString &path);

// Only http and https; an address without a scheme gets "http://". Anything else is not opened.
bool open_in_browser(const QString &address);
