// Web pages, line by line. What comes from the tournament is shown as text, whatever characters it holds.
#pragma once

#include <QStringList>
#include <vector>

// A text as a page: each of its lines is one there.
QStringList text_page(const QString &title, const QStringList &text);

struct PageLink {
    QString file, text;
};

// Where a file of the site is found, as an address beside the page.
QString file_address(const QString &file);
QString link_line(const PageLink &link);
