/*
 * Builds the texts of results. By schedule they are put together here, for all chosen days or for
 * a single one, and both share one layout so that their lines look alike. The other styles come
 * finished from results(). The text of a single day also closes with its totals.
 */
#include "documents/results_by_schedule.h"
#include "website/reports.h"

static ResultsLayout layout_of(const SiteContent &content)
{
    return {.shown = content.options.in_results.shown, .blanks_before_score = 5};
}

QStringList results_report(const SiteContent &content, ResultsStyle style)
{
    if (style == ResultsStyle::BySchedule) {
        Document lines;
        add_texts(lines, {tournament_title(content.db), "results by schedule for all days"});
        add_results_of_days(lines, content.db, content.words, content.results_days, layout_of(content));
        return texts_of(lines);
    }

    QStringList lines = texts_of(
        results(content.db, content.words, style, content.results_days, content.options.in_results.shown));
    // The place is counted from the end: of ten lines the last two stay below the new one, which
    // gets index 8. The text must have at least two lines.
    if (style == ResultsStyle::ByDay)
        lines.insert(lines.size() - 2, ""); // one more above the count
    return lines;
}

QStringList results_of_day_report(const SiteContent &content, const QString &day)
{
    const Words &words = content.words;
    Document lines;
    add_texts(lines, {tournament_title(content.db), "results by schedule for " + day});
    // Adds the day's lines and answers their counts, so it has to run before the totals are
    // written.
    const CourtResults results = add_results_of_day(lines, content.db, words, day, layout_of(content));
    // With 12 matches on 4 courts, and "matches" and "courts" as the words, this gives "(total
    // matches=12,total courts=4)". All four values go into one arg call, so a percent sign in a
    // word isn't taken for a place marker.
    add_texts(lines, {"",
                      QString("(total %1=%2,total %3=%4)")
                          .arg(words.matches, QString::number(results.matches), words.courts,
                               QString::number(results.courts)),
                      "", created_text()});
    return texts_of(lines);
}
