/*
 * Writes the pages through which the site is entered, in one of two layouts. Without the message,
 * index.htm is the menu itself; with it, index.htm is a set of frames around a banner, the menu
 * and the message. The choice of layout also decides the targets of the links, which are passed
 * down to the menu. Local links rest on fixed file names, which must stay the same as those the
 * page writers use.
 */
#include "website/index_pages.h"

#include "documents/document.h"
#include "online/service.h"
#include "website/page.h"

namespace {

// A page of the online entry service, as markup.
QString service_page(const SiteAddresses &addresses, const QString &idx, Parameters parameters = {})
{
    // The parameters are a copy, so the caller's stay as they were. The custid comes after them: a
    // sequence passed in stands before it.
    parameters.emplace_back("custid", addresses.custid);
    return service_address(web_address(addresses.servlet), idx, parameters);
}

// The message has a target of its own because in frames it opens beside the menu, while the other
// links replace the whole window.
QStringList menu_links(const SiteContent &content, const SiteAddresses &addresses, const QString &target,
                       const QString &message_target)
{
    const WebsiteOptions &shown = content.options;
    // The address is put in as given, so this serves a full address of the online service as well
    // as a file of the site.
    const auto local = [&](const QString &address, const QString &text) {
        return R"(<a href=")" + address + R"(" target=")" + target + R"(">)" + text + "</a><br>";
    };
    const auto online = [&](const QString &idx, const QString &text, const QString &opened_in) {
        return R"(<a href=")" + service_page(addresses, idx) + R"("  target=")" + opened_in + R"(" >)" +
               text + "</a><br>";
    };
    // The order here is the order in the menu. Every line is built, shown or not, and the flags
    // are applied afterwards. Entries and players each have two rows: with both the online and the
    // made list on, the menu has two links of the same name.
    struct {
        bool is_shown;
        QString line;
    } const links[] = {
        {shown.details, online("get_tdetails", "details", target)},
        {shown.draws, local("file_draws.htm", "draws")},
        {shown.alias, local("file_alias.htm", "alias")},
        {shown.schedules, local("file_schedules.htm", "schedules")},
        {shown.player_times, local("file_playertimes.htm", "player times")},
        {shown.results, local("file_results.htm", "results")},
        {shown.vm4_file, local("file_vm4.htm", "vm4 file")},
        {shown.enter, online("enter1_enterpage", "enter", target)},
        {shown.withdraw, online("withdraw1_login_page", "withdraw", target)},
        {shown.entries && shown.entries_online, online("entries", "entries", target)},
        {shown.entries && shown.entries_made, local("entries.htm", "entries")},
        {shown.players && shown.players_online, local(service_page(addresses, "players"), "players")},
        {shown.players && shown.players_made, local("players.htm", "players")},
        {shown.message, online("get_messagetoplayers", "message", message_target)},
    };
    QStringList lines;
    for (const auto &link : links)
        if (link.is_shown)
            lines << link.line;
    return lines;
}

// The heading is plain text and is escaped here; the links are finished markup and go in
// unchanged.
QStringList menu_page(const QString &heading, const QString &target, const QStringList &links)
{
    return page_head("leftindex", target)
           << R"(<body vlink="#000080" link="#000080" alink="#000080">)"
           << R"(<p><font face="Verdana">)"
           << R"(<font color="#000000" size="1" face="Verdana">)"
           << R"(<p><font face="Verdana">)" + heading.toHtmlEscaped() + "</font>"
           << R"(<p><font face="Verdana">)" << links << "</font>"
           << ""
           << "</body>"
           << ""
           << "</html>";
}

QStringList banner_page(Database &db)
{
    const QString name = tournament_title(db);
    const QString dates = db.text("select dates from tournament where idx=1");
    return page_head(name, "contents")
           << "<body>"
           << ""
           << R"(<p><font face="Verdana" size="2">)" + name.toHtmlEscaped() + "&nbsp;<br>"
           << dates.toHtmlEscaped() + "</font></p>"
           << ""
           << "</body>"
           << ""
           << "</html>";
}

// The frame names are what links refer to: "main" must match the target that write_index gives the
// message. The address goes into the markup as it is.
QStringList frames_page(const QString &main_address)
{
    return {
        "<html>",
        "",
        "<head>",
        "<title>Index</title>",
        "</head>",
        "",
        R"(<frameset rows="64,*">)",
        R"(  <frame name="banner" scrolling="no" noresize target="contents" src="topindex.htm">)",
        R"(  <frameset cols="150,*">)",
        R"(    <frame name="contents" target="main" src="leftindex.htm">)",
        R"(    <frame name="main" src=")" + main_address + R"(">)",
        "  </frameset>",
        "  <noframes>",
        "  <body>",
        "",
        "  <p>This page uses frames, but your browser doesn't support them.</p>",
        "",
        "  </body>",
        "  </noframes>",
        "</frameset>",
        "",
        "</html>",
    };
}

} // namespace

void write_index(const SiteContent &content, const SiteAddresses &addresses, const Site &site)
{
    if (!content.options.message) {
        const QStringList links = menu_links(content, addresses, "_self", "_self");
        site.write("index.htm", menu_page(tournament_title(content.db), "_self", links));
        return;
    }
    // The heading stays empty because the banner already shows the tournament's name. "_top" lets
    // a chosen page take the place of the frames, and "main" keeps the message inside them.
    site.write("leftindex.htm", menu_page("", "_top", menu_links(content, addresses, "_top", "main")));
    site.write("topindex.htm", banner_page(content.db));
    // Only the address in the frame carries the sequence; the menu's link to the message goes
    // without it.
    const Parameters sequence{{"sequence", addresses.sequence}};
    // The index follows the two pages it frames, so a build that stops at one of them leaves no
    // index pointing to it.
    site.write("index.htm", frames_page(service_page(addresses, "get_messagetoplayers", sequence)));
}
