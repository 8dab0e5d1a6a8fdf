/*
 * Writes the pages of schedules, player times and results into the site's folder. For schedules
 * and results, each wanted kind is written first and its link collected, and the page of links
 * goes out last. As Site::write throws on failure, that page is never written over a report that
 * failed. Results by schedule have a second level: their own page of links leads to one page for
 * all days and one for each day played.
 */
#include "website/report_pages.h"

#include "documents/results_by_schedule.h"
#include "website/page.h"
#include "website/reports.h"

namespace {

void write_schedule_pages_of(const QString &day, const SiteContent &content, const Site &site,
                             QStringList &links)
{
    const auto &options = content.options.in_schedules;
    const struct {
        bool wanted;
        ScheduleOrder order;
        QString prefix, word;
    } kinds[] = {{options.by_court, ScheduleOrder::ByCourt, "file_sbc_", "court"},
                 {options.by_time, ScheduleOrder::ByTime, "file_sbt_", "time"},
                 {options.by_event, ScheduleOrder::ByEvent, "file_sbe_", "event"}};
    // The order of the table is the order of the links. For the day "wed05mar08" the first kind
    // gives "file_sbc_wed05mar08.htm", with the link text "schedule_by_court_wed05mar08".
    for (const auto &[wanted, order, prefix, word] : kinds) {
        if (!wanted)
            continue;
        const QString file = prefix + day + ".htm";
        site.write(file, text_page("Schedule by " + word, schedule_report(content, order, day)));
        links << link_line({file, "schedule_by_" + word + "_" + day});
    }
    // Sets the days apart on the page of links; it is added even if no kind was wanted.
    links << "<br>";
}

void write_results_by_schedule(const SiteContent &content, const Site &site)
{
    QStringList links;
    // The same words go into file name, title and link, so "all days" gives a file name with a
    // blank in it. link_line encodes that blank in the address.
    const auto write = [&](const QString &days, const QStringList &report) {
        const QString file = "file_results_for_" + days + ".htm";
        site.write(file, text_page("results by schedule for " + days, report));
        links << link_line({file, "results_by_schedule_for_" + days});
    };
    write("all days", results_report(content, ResultsStyle::BySchedule));
    for (const QString &day : days_played(content.db, content.results_days))
        write(day, results_of_day_report(content, day));
    // This name has to equal "file_" + name + ".htm" for the by-schedule kind in
    // write_results_pages, which links to it without writing it.
    site.write("file_results_by_schedule.htm", links_page("results by schedule", links));
}

} // namespace

void write_schedule_pages(const SiteContent &content, const Site &site)
{
    QStringList links;
    for (const QString &day : content.schedule_days)
        write_schedule_pages_of(day, content, site, links);
    site.write("file_schedules.htm", links_page("schedules", links));
}

void write_player_times_page(const SiteContent &content, const Site &site)
{
    site.write("file_playertimes.htm", text_page("player times", player_times_report(content)));
}

void write_results_pages(const SiteContent &content, const Site &site)
{
    const auto &options = content.options.in_results;
    const struct {
        bool wanted;
        ResultsStyle style;
        QString name;
    } kinds[] = {{options.by_event, ResultsStyle::ByEvent, "results_by_event"},
                 {options.by_schedule, ResultsStyle::BySchedule, "results_by_schedule"},
                 {options.by_day, ResultsStyle::ByDay, "results_group_by_day"},
                 {options.by_round, ResultsStyle::ByRound, "results_by_round"}};
    QStringList links;
    for (const auto &[wanted, style, name] : kinds) {
        if (!wanted)
            continue;
        const QString file = "file_" + name + ".htm";
        // By schedule there is no single text but a set of pages with links. The other kinds turn
        // their name into the title: "results_by_event" becomes "results by event". The name is
        // copied for that, since replace changes the string in place and the link below still
        // needs the underscores.
        if (style == ResultsStyle::BySchedule)
            write_results_by_schedule(content, site);
        else
            site.write(file, text_page(QString(name).replace('_', ' '), results_report(content, style)));
        links << link_line({file, name});
    }
    site.write("file_results.htm", links_page("results by day", links));
}
