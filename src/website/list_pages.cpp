/*
 * Writes the results file with a page that explains and links it, and the lists of entries and
 * players as text pages. The name of the results file is derived from the tournament's title in
 * one place, so that whoever stores the file elsewhere uses the same name.
 */
#include "website/list_pages.h"

#include "archive/results_file.h"
#include "core/file_names.h"
#include "documents/reference_lists.h"
#include "interchange/entries_texts.h"
#include "platform/files.h"
#include "website/page.h"

namespace {

QStringList download_page(const QString &file, const QString &homepage)
{
    // The address is both the link and its visible text, so it is converted once for the two.
    const QString address = web_address(homepage);
    return page_head("vm4 file")
           << R"(<body link="#000080" vlink="#000080" alink="#000080">)"
           << ""
           << R"(<p><font face="Verdana" size="1">vm4 file<br>)"
           << "<br>"
           << "1) the vm4 file/archived vm4 files can be read and<br>"
           << "analysed with vellomark,without an account<br>"
           << "ie those features of vellomark are free,download vellomark from<br>"
           << R"(<a href=")" + address + R"(">)" + address + "</a><br>"
           << "<br>"
           << "2) Some browsers will append a .txt extension to the vm4 file on download<br>"
           << "you will have to change the extension of the file to .vm4 to have vellomark recognize it<br>"
           << "<br>" << link_line({file, file}) << "</body>"
           << ""
           << "</html>";
}

} // namespace

QString results_file_name(Database &db)
{
    // A title of which nothing is left as a file name gives vm4file.vm4.
    const QString name = to_safe_filename(tournament_title(db));
    return (name.isEmpty() ? "vm4file" : name) + ".vm4";
}

void write_results_file(const SiteContent &content, const QString &homepage, const Site &site)
{
    const QString file = results_file_name(content.db);
    // The writer reports failure by its result. It is turned into an exception here, so that the
    // build stops before a page links to a file that isn't there.
    if (!write_vm4_file(content.db, site.folder() + file))
        throw FileError("cannot write " + file);
    // The file was written straight into the folder, so it is noted by hand; the pages go through
    // site.write.
    site.note(file);
    site.write("file_vm4.htm", download_page(file, homepage));
}

void write_entries_page(const SiteContent &content, const Site &site)
{
    site.write("entries.htm", text_page("entries", brief_entries(content.db)));
}

void write_players_page(const SiteContent &content, const Site &site)
{
    // The site's list of players shows all three of these columns.
    const PlayerColumns all{.rating = true, .ranking = true, .country = true};
    site.write("players.htm", text_page("players", texts_of(player_list(content.db, all))));
}
