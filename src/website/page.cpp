/*
 * Builds web pages as lists of lines, for others to write to a file. Titles, headings, link texts
 * and the lines of a text page are escaped on their way in, but the lines given to links_page go
 * in untouched and must be markup already. links_page puts its page together from page_head and
 * links_heading, while text_page writes a head of its own that also names the language.
 */
#include "website/page.h"

#include "core/text.h"

#include <QUrl>

namespace {

// The files have to be stored in this charset too, or browsers will misread the characters beyond
// ASCII.
const QString content_type = R"(<meta http-equiv="Content-Type" content="text/html; charset=windows-1252">)";

} // namespace

QStringList page_head(const QString &title, const QString &target)
{
    QStringList head{"<html>", "", "<head>", content_type, "<title>" + title.toHtmlEscaped() + "</title>"};
    if (!target.isEmpty())
        head << R"(<base target=")" + target + R"(">)";
    return head << "</head>"
                << "";
}

QStringList text_page(const QString &title, const QStringList &text)
{
    QStringList page{
        "<html>",
        "",
        "<head>",
        R"(<meta http-equiv="Content-Language" content="en-us">)",
        content_type,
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

QStringList links_page(const QString &title, const QStringList &lines, LinksFrame frame)
{
    const QStringList end =
        frame == LinksFrame::OneFont ? QStringList{"</font></p>"} : QStringList{"</p>", ""};
    return page_head(title) << R"(<body vlink="#000080" link="#000080" alink="#000080">)"
                            << R"(<p><font face="Verdana">)"
                            << R"(<font color="#000000" size="1" face="Verdana">)"
                            << "" << links_heading(title, frame) << "<br>" << lines << end << "</body>"
                            << ""
                            << "</html>";
}

QString links_heading(const QString &heading, LinksFrame frame)
{
    const QString font = frame == LinksFrame::OneFont ? R"(<font face="Verdana" size="1">)"
                                                      : R"(<font face="Verdana"><font size="1">)";
    return "<p>" + font + heading.toHtmlEscaped() + "<br>";
}

QString file_address(const QString &file)
{
    // Everything but letters, digits and "-._~" is encoded, so "all days.htm" becomes
    // "all%20days.htm". A slash would become "%2F", so this takes a bare file name, not a path.
    // The result is plain ASCII, which Latin-1 holds without loss.
    return QString::fromLatin1(QUrl::toPercentEncoding(file));
}

QString link_line(const PageLink &link)
{
    return R"(<a href=")" + file_address(link.file) + R"(">)" + link.text.toHtmlEscaped() + "</a><br>";
}

QString web_address(const QString &typed)
{
    const QString address = trim_blanks(typed);
    const bool is_whole = address.startsWith("http://", Qt::CaseInsensitive) ||
                          address.startsWith("https://", Qt::CaseInsensitive);
    return (is_whole ? address : "http://" + address).toHtmlEscaped();
}
