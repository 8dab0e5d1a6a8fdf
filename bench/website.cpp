#include "figures.h"

#include "filling.h"
#include "website/report_pages.h"

void measure_website()
{
    QTemporaryDir folder;
    FilledTournament filled(folder, 5000, 200, 20000);
    Database &db = filled.program.db;
    spread_over_days(db);
    db.run("update schedule set match_state='3', mwttt=mbttt, matchscore='6-4 3-6 7-6' where sid/200%2=0");

    SiteContent content{db, filled.program.config.words(), {}, {}, {}, {}, {}};
    for (int idx = 1; idx <= filled_days; ++idx)
        content.schedule_days << filled_day(idx);
    content.player_times_days = content.results_days = content.schedule_days;
    constexpr ShownDetails every_detail = {true, true, true, true};
    content.options.in_schedules = {every_detail, true, true, true};
    content.options.in_player_times = {TimeFilter::Either, true};
    content.options.in_results = {every_detail, true, true, true, true};

    const Site site(folder.path() + "/", [](const QString &) {});
    figure("write the schedules, player times and results of 20,000 matches", 2000, [&] {
        write_schedule_pages(content, site);
        write_player_times_page(content, site);
        write_results_pages(content, site);
    });
}
