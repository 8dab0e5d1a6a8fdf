/*
 * Writes the alias lists either as a single page for the tournament or as one page for each chosen
 * draw with a page of links to them. Either way the entry is file_alias.htm, so a link to that
 * name holds for both.
 */
#include "website/alias_pages.h"

#include "core/file_names.h"
#include "draw/texts/alias_list.h"
#include "pictures/picture_files.h"
#include "website/page.h"

void write_alias_pages(const SiteContent &content, const Site &site)
{
    if (content.options.one_alias_page) {
        site.write("file_alias.htm", text_page("alias", alias_list(content.db)));
        return;
    }
    // One object serves the whole loop, so that events whose names become equal without blanks and
    // quotes still get files of their own.
    RunFileNames names;
    QStringList links;
    for (const Event &event : chosen_draws(content)) {
        const QString name = strip_blanks_and_quotes(event.eventname);
        const QString file = names.unused("file_alias_" + name + ".htm", event.eid);
        site.write(file, text_page("name map for " + name, alias_list(content.db, event.eid)));
        links << link_line({file, event.eventname});
    }
    site.write("file_alias.htm", links_page("alias", links, LinksFrame::NestedFonts));
}
