/*
 * Hands local files and checked web addresses to the desktop's default programs.
 */
#include "platform/opener.h"

#include <QDesktopServices>

bool Opener::open(const QUrl &url)
{
    return QDesktopServices::openUrl(url);
}

bool open_with_shell(const QString &path)
{
    return Replaceable<Opener>::get().open(QUrl::fromLocalFile(path));
}

bool open_in_browser(const QString &address)
{
    const QString text = address.trimmed();
    const QUrl url(text.contains("://") ? text : "http://" + text, QUrl::StrictMode);
    const bool web =
        url.isValid() && !url.host().isEmpty() && (url.scheme() == "http" || url.scheme() == "https");
    return web && Replaceable<Opener>::get().open(url);
}
