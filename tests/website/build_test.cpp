/*
 * Builds whole websites into a temporary folder and reads them back as a browser would. The
 * fixture turns on the options and gives the tournament a title full of markup; each test then
 * adds draws, calls build and compares the files on disk with the names that the builder reported.
 * Between them the tests follow the links among the pages, the links to outside services, and what
 * is left when a file cannot be written.
 */
#include "website/build.h"

#include "platform/files.h"
#include "platform/text_files.h"
#include "support/drawn_events.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QRegularExpression>
#include <QTextDocumentFragment>
#include <QUrl>

namespace {

const QStringList days{"sat12dec26", "sun13dec26"};

struct WebsiteTest : testing::Test, DrawnEvents {
    QDir site{program.website_path};
    QStringList written;
    SiteAddresses addresses{"entries.example/a b", "7&8", "vellomark.example", "20261212"};
    WebsiteOptions options;

    WebsiteTest()
    {
        // The settings must be in place before website_options reads them below.
        for (int box = 1; box <= 33; ++box)
            program.config.set("ca.check" + QString::number(box), "1");
        for (const char *key : {"entries_online", "entries_make", "players_online", "players_make"})
            program.config.set(key, "1");
        program.config.set("alias_page", "0");
        options = website_options(program.config);
        // Markup and an ampersand in the title and dates would show up in the pages if they were
        // not escaped.
        db.run("update tournament set tournament='Cup <i>26</i>', dates='12 & 13 Dec'");
    }

    // The events are read anew for each build, so a test may add some first. `written` is cleared,
    // so it holds the names from the latest build only.
    void build()
    {
        SiteContent content{.db = db,
                            .words = program.config.words(),
                            .options = options,
                            .events = {},
                            .schedule_days = days,
                            .player_times_days = days,
                            .results_days = days};
        db.each("select eid from events order by eid", {},
                [&](const Row &row) { content.events.push_back(row.number("eid")); });
        written.clear();
        build_website(content, addresses,
                      {program.website_path, [&](const QString &file) { written << file; }});
    }
    QString page(const QString &file) { return read_text(site.filePath(file)).value(); }

    // The addresses of all links and frames, as a browser reads them.
    QStringList addresses_in(const QString &file)
    {
        static const QRegularExpression address(R"re((?:href|src)="([^"]*)")re");
        QStringList found;
        // The captured text is still HTML, where "&amp;" stands for "&", so it is decoded before
        // anyone compares it.
        for (const QRegularExpressionMatch &match : address.globalMatch(page(file)))
            found << QTextDocumentFragment::fromHtml(match.captured(1)).toPlainText();
        return found;
    }
};

TEST_F(WebsiteTest, has_a_file_behind_every_link)
{
    knockout(8, "Mens A");
    // Without its space "Mens A" has the same file name as this event, so one of the two must get
    // a number: draw_MensA_2.gif is expected below.
    knockout(4, "MensA");
    knockout(128, "Boys & Girls #1");
    group(4, "Women's group");
    add_event("never drawn");
    db.run("update events set singdobs='doubles' where eventname='MensA'");
    db.run("update schedule set mtttt='<b>Bo</b> Kim', mtfrn=mtttt where mtttt='P1'");
    db.run("update schedule set mtttt='Jiří', mtfrn=mtttt where mtttt='P3'");
    // Spreads the matches that have a bottom player over states and days: match 6 gets state '3'
    // and Saturday, match 7 state '2' and Sunday.
    db.run("update schedule set match_state=case match%3 when 0 then '3' else '2' end, cid=1,"
           " scheduledate=case match%2 when 0 then ? else ? end where mbttt<>''",
           {days[0], days[1]});
    add_player("<script>alert(1)</script>", "Kim");

    // The second round builds over the files of the first, so the comparison with the folder also
    // finds files left behind from the first.
    for (const bool in_frames : {true, false}) {
        options.message = in_frames;
        build();
        QStringList reported = written;
        reported.sort();
        EXPECT_EQ(reported, site.entryList(QDir::Files, QDir::Name));
        EXPECT_EQ(written.last(), "index.htm");

        QSet<QString> linked;
        for (const QString &file : site.entryList({"*.htm"}, QDir::Files)) {
            // The names and the title hold these tags as plain text, so a raw one means that
            // something was not escaped.
            EXPECT_FALSE(page(file).contains(QRegularExpression("<(b>|i>|script)"))) << file.toStdString();
            for (const QString &address : addresses_in(file)) {
                if (address.startsWith("http://"))
                    continue;
                // File names are percent-encoded in links: "draw_Boys%26Girls%231.gif" must lead
                // to draw_Boys&Girls#1.gif.
                const QString target = QUrl::fromPercentEncoding(address.toUtf8());
                EXPECT_TRUE(site.exists(target)) << (file + ": " + address).toStdString();
                linked << target;
            }
        }
        // The other direction: each written file must be reached from some page, save the index,
        // where a visitor starts.
        for (const QString &file : written)
            EXPECT_TRUE(linked.contains(file) || file == "index.htm") << file.toStdString();
    }
    EXPECT_TRUE(page("textdraw_Boys&Girls#1.htm").contains("Jiří"));
    EXPECT_TRUE(addresses_in("file_draws.htm").contains("draw_MensA_2.gif"));
    EXPECT_FALSE(page("file_draws.htm").contains("draw_neverdrawn"));
    EXPECT_EQ(site.entryList({"draw_Boys*"}), QStringList("draw_Boys&Girls#1.gif"));
}

TEST_F(WebsiteTest, links_to_the_service_and_to_the_program)
{
    build();
    const QString service = "http://entries.example/a b?idx=";
    // The "&" in the customer "7&8" must become %26, or it would begin a new parameter.
    EXPECT_TRUE(addresses_in("leftindex.htm").contains(service + "get_tdetails&custid=7%268"));
    EXPECT_TRUE(
        addresses_in("index.htm").contains(service + "get_messagetoplayers&sequence=20261212&custid=7%268"));
    EXPECT_TRUE(addresses_in("file_vm4.htm").contains("http://vellomark.example"));
}

TEST_F(WebsiteTest, has_no_index_after_a_failure)
{
    knockout(2);
    // The third name comes from the title "Cup <i>26</i>", without the signs that markup needs.
    for (const char *file : {"draw_Open.gif", "textdraw_Open.htm", "cup_i26i.vm4", "players.htm"}) {
        // This build succeeds and leaves an index.htm, so the check below shows that the failing
        // build removes an old index and does not merely omit a new one.
        build();
        site.remove(file);
        site.mkdir(file); // nothing can be written there
        try {
            build();
            // Reached only when the build did not throw.
            ADD_FAILURE() << file;
        } catch (const FileError &error) {
            EXPECT_EQ(error.text(), QString("cannot write ") + file);
        }
        EXPECT_FALSE(site.exists("index.htm")) << file;
        // The folder must go, or the first build of the next round would fail.
        site.rmdir(file);
    }
}

} // namespace
