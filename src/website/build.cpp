/*
 * Runs a website build in a fixed order: empty the folder, write the chosen groups of pages, then
 * the index. The writers get the same content and site and return nothing; a failure travels as an
 * exception that nothing here catches, so it skips the remaining steps.
 */
#include "website/build.h"

#include "core/file_names.h"
#include "platform/files.h"
#include "website/alias_pages.h"
#include "website/draw_pages.h"
#include "website/index_pages.h"
#include "website/list_pages.h"
#include "website/report_pages.h"

#include <QFile>

namespace {

// The index goes first: a folder that can't be emptied whole must not pass for a site.
void clear(const Site &site)
{
    const QString index = site.folder() + "index.htm";
    // Removing a file that doesn't exist also returns false, so without the first test a build
    // into an empty folder would fail.
    if (file_exists(index) && !QFile::remove(index))
        throw FileError("cannot delete " + index);
    empty_folder(site.folder());
}

} // namespace

void build_website(const SiteContent &content, const SiteAddresses &addresses, const Site &site)
{
    const WebsiteOptions &chosen = content.options;
    clear(site);
    if (chosen.draws)
        write_draw_pages(content, site);
    if (chosen.alias)
        write_alias_pages(content, site);
    if (chosen.schedules)
        write_schedule_pages(content, site);
    if (chosen.player_times)
        write_player_times_page(content, site);
    if (chosen.results)
        write_results_pages(content, site);
    if (chosen.vm4_file)
        write_results_file(content, addresses.homepage, site);
    // Entries and players take two settings: a list may be chosen but only linked at the online
    // service, and then no page is made.
    if (chosen.entries && chosen.entries_made)
        write_entries_page(content, site);
    if (chosen.players && chosen.players_made)
        write_players_page(content, site);
    write_index(content, addresses, site);
}
