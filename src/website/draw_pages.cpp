/*
 * Turns the chosen draws into pictures and, if wanted, text pages, and links them all from
 * file_draws.htm. The events are fetched once and handed to both helpers; each writes its files
 * and returns its lines of links, from which the linking page is made at the end. The settings for
 * both kinds are translated from the site's options in functions of their own, so that other pages
 * can show draws alike.
 */
#include "website/draw_pages.h"

#include "core/file_names.h"
#include "documents/document.h"
#include "pictures/picture_files.h"
#include "website/page.h"

#include <QFileInfo>

namespace {

// Of each event with a picture.
QStringList write_pictures(const SiteContent &content, const std::vector<Event> &events, const Site &site)
{
    const PictureOptions options = site_picture_options(content);
    RunFileNames names;
    QStringList links;
    // A draw may give several pictures; each gets its own link, all with the name of the event.
    for (const Event &event : events)
        for (const QString &path : save_draw_pictures(content.db, event.eid, options, site.folder(), names)) {
            const QString file = QFileInfo(path).fileName();
            // The picture is already in the folder and didn't pass through site.write, so the site
            // has to be told of it.
            site.note(file);
            links << link_line({file, event.eventname});
        }
    return links;
}

QStringList write_texts(const SiteContent &content, const std::vector<Event> &events, const Site &site)
{
    RunFileNames names;
    QStringList links;
    for (const Event &event : events) {
        const QString name = "textdraw_" + strip_blanks_and_quotes(event.eventname) + ".htm";
        // The event's id goes along to tell apart two events whose stripped names are the same.
        const QString file = names.unused(name, event.eid);
        const QStringList text = draw_text(content.db, event.eid, site_text_options(content));
        site.write(file, text_page(event.eventname, text));
        links << link_line({file, event.eventname});
    }
    return links;
}

} // namespace

PictureOptions site_picture_options(const SiteContent &content)
{
    const auto &chosen = content.options.in_draws;
    return {.with_countries = chosen.countries,
            .in_halves = false, // a visitor wants the whole draw
            .with_times = chosen.times,
            .with_shades = chosen.shades,
            .words = content.words,
            .tournament_name = tournament_title(content.db)};
}

DrawTextOptions site_text_options(const SiteContent &content)
{
    const auto &chosen = content.options.in_draws;
    return {.with_countries = chosen.countries, .with_pointers = chosen.next_round_pointers};
}

void write_draw_pages(const SiteContent &content, const Site &site)
{
    const std::vector<Event> events = chosen_draws(content);
    QStringList lines = write_pictures(content, events, site);
    // The links to the texts follow those to the pictures on the same page, under their own
    // heading.
    if (content.options.in_draws.text_draws)
        lines << "" << links_heading("text draws", LinksFrame::NestedFonts) << "<br>"
              << write_texts(content, events, site);
    site.write("file_draws.htm", links_page("draws", lines, LinksFrame::NestedFonts));
}
