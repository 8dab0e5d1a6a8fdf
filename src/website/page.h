// Web pages, line by line. What comes from the tournament is shown as text, whatever characters it holds.
#pragma once

#include <QStringList>

// From "<html>" to the line before the body. With a target, links open in that frame or window.
QStringList page_head(const QString &title, const QString &target = {});

// A text as a page: each of its lines is one there.
QStringList text_page(const QString &title, const QStringList &text);

// How the lines around the links are set. Visitors see no difference.
enum class LinksFrame { OneFont, NestedFonts };

// A page of links to other pages, with its title as the heading. The lines are markup, mostly `link_line`.
QStringList links_page(const QString &title, const QStringList &lines,
                       LinksFrame frame = LinksFrame::OneFont);
QString links_heading(const QString &heading, LinksFrame frame = LinksFrame::OneFont);

struct PageLink {
    QString file, text;
};

// Where a file of the site is found, as an address beside the page.
QString file_address(const QString &file);
QString link_line(const PageLink &link);

// An address that leads out of the site, as markup. Without "http://", which people leave out, it would lead
// into it.
QString web_address(const QString &typed);
