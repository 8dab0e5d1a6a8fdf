#include "website/page.h"

#include <QUrl>

QStringList text_page(const QString &title, const QStringList &text)
{
    QStringList page{
        "<html>",
        "",
        "<head>",
        R"(<meta http-equiv="Content-Language" content="en-us">)",
        R"(<meta http-equiv="Content-Type" content="text/html; charset=windows-1252">)",
        "<title>" + title.toHtmlEscaped() + "</title>",
        "</head>",
        "",
        "<body>",
        "",
        R"(<p><font face="Verdana" size="1">)",
        "",
    };
    for (const QString &line : text)
        page << line.toHtmlEscaped() + "<br>";
    return page << QStringList{"", "</font></p>", "", "</body>", "", "</html>"};
}

QString file_address(const QString &file)
{
    return QString::fromLatin1(QUrl::toPercentEncoding(file));
}

QString link_line(const PageLink &link)
{
    return R"(<a href=")" + file_address(link.file) + R"(">)" + link.text.toHtmlEscaped() + "</a><br>";
}
