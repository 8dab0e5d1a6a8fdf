/*
 * Times the website in two ways: the report pages of a large schedule alone, and a whole site of
 * 40 draws with its switches on. Each measurement fills a tournament of its own, then the content,
 * and times just the writing.
 */
#include "figures.h"

#include "filling.h"
#include "website/build.h"
#include "website/report_pages.h"

namespace {

void measure_reports()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Database &db = filled.program.db;
    spread_over_days(db);
    // Blocks of 200 ids take turns: 400 to 599 get a result, as 450/200%2 is 0, while 200 to 399
    // stay without one.
    db.run("update schedule set match_state='3', mwttt=mbttt, matchscore='6-4 3-6 7-6' where sid/200%2=0");

    SiteContent content{db, filled.program.config.words()};
    for (int idx = 1; idx <= filled_days; ++idx)
        content.schedule_days << filled_day(idx);
    content.player_times_days = content.results_days = content.schedule_days;
    constexpr ShownDetails every_detail = {true, true, true, true};
    content.options.in_schedules = {every_detail, true, true, true};
    content.options.in_player_times = {TimeFilter::Either, true};
    content.options.in_results = {every_detail, true, true, true, true};

    // The callback ignores the text it is given.
    const Site site(folder.path() + "/", [](const QString &) {});
    figure("write the schedules, player times and results of 20,000 matches", 2000, [&] {
        write_schedule_pages(content, site);
        write_player_times_page(content, site);
        write_results_pages(content, site);
    });
}

void measure_build()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 1000, 0, 0);
    Program &program = filled.program;
    // The switches have to be set before website_options reads them for the content below.
    for (int box = 1; box <= 33; ++box)
        program.config.set("ca.check" + QString::number(box), "1");
    for (const char *key : {"entries_make", "players_make"})
        program.config.set(key, "1");

    SiteContent content{program.db, program.config.words(), website_options(program.config)};
    for (int number = 1; number <= 40; ++number)
        content.events.push_back(add_played_draw(program.db, "event " + QString::number(number), 32).eid);
    // Comes after the draws, as the tournament was filled without matches and these are the ones
    // to spread.
    spread_over_days(program.db);
    program.db.run("update schedule set match_state='3' where sid/200%2=0");
    for (int idx = 1; idx <= filled_days; ++idx)
        content.schedule_days << filled_day(idx);
    content.player_times_days = content.results_days = content.schedule_days;
    const SiteAddresses addresses{"entries.example", "7", "vellomark.example", "1"};
    const Site site(program.website_path, [](const QString &) {});
    figure("build a website of 40 draws of 32, every switch on", 2000,
           [&] { build_website(content, addresses, site); });
}

} // namespace

void measure_website()
{
    measure_reports();
    measure_build();
}
