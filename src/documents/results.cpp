/*
 * Makes the document of played matches in one of four styles. By schedule is handed over to the
 * court by court document; the other three share one pass over sorted rows, which puts a gap or a
 * day title wherever the group changes. This works because the first sort key of a style is the
 * value that is compared between neighbours, so the two must be changed together.
 */
#include "documents/results.h"

#include "core/courts.h"
#include "core/dates.h"
#include "core/match_states.h"
#include "documents/result_lines.h"
#include "documents/results_by_schedule.h"
#include "draw/match_rows.h"

namespace {

constexpr int blanks_before_score = 9;

// The values of a match by which the next row can tell whether a new group starts.
struct Place {
    QString event, day;
    qint64 round = 0, day_idx = 0;
};

Place place_of(const Row &match)
{
    return {match.text("eventname"), match.text("scheduledate"), match.number("rid"),
            match.number("day_idx")};
}

QString sort_keys(ResultsStyle style)
{
    switch (style) {
    case ResultsStyle::ByDay:
        return "day_idx, eid, match";
    case ResultsStyle::ByRound:
        return "rid, eid, match";
    // By event. The schedule style doesn't come here, since results() sends it another way.
    default:
        return "eventname, match";
    }
}

// What stands between a match and the one before it.
QStringList lines_between(const std::optional<Place> &earlier, const Place &here, ResultsStyle style)
{
    const QStringList gap = {""}, none;
    // By day the first match gets a title too, while the other styles put nothing before the
    // first. Matches with day_idx 2, 2 and 3 get titles before the first and the third.
    if (style == ResultsStyle::ByDay && (!earlier || earlier->day_idx != here.day_idx))
        return {"", here.day.isEmpty() ? "unscheduled" : here.day};
    if (!earlier)
        return none;
    if (style == ResultsStyle::ByRound)
        return earlier->round != here.round ? gap : none;
    return earlier->event != here.event ? gap : none;
}

Document grouped_results(Database &db, const Words &words, ResultsStyle style, const QStringList &days,
                         const ShownDetails &shown)
{
    Document lines;
    // The style serves as an index, so the titles must stay in the order of the enum.
    add_texts(lines, {tournament_title(db), "", results_styles()[static_cast<int>(style)]});
    add_texts(lines, live_days_text(days).split("\r\n"));
    add_texts(lines, {""});

    Conditions played = matches_of_results(style, days);
    played.add("match_state=?", {match_played});

    int matches = 0;
    std::optional<Place> earlier;
    db.each(matches_where + played.all() + " order by " + sort_keys(style), played.values,
            [&](const Row &match) {
                const Place here = place_of(match);
                add_texts(lines, lines_between(earlier, here, style));
                lines.push_back(
                    {winner_first(result_texts(match, shown), blanks_before_score), match.number("sid")});
                // Must follow the comparison above: set earlier, the match would be compared with
                // itself and no later group would start.
                earlier = here;
                ++matches;
            });
    add_texts(lines, {"", counted(matches, words), created_text()});
    return lines;
}

Document results_by_schedule(Database &db, const Words &words, const QStringList &days,
                             const ShownDetails &shown)
{
    Document lines;
    add_texts(lines, {tournament_title(db), "results (by schedule)", ""});
    add_results_of_days(lines, db, words, days, {shown});
    return lines;
}

} // namespace

const QStringList &results_styles()
{
    static const QStringList styles = {"results by event", "results by schedule", "results by day",
                                       "results by round"};
    return styles;
}

Document results(Database &db, const Words &words, ResultsStyle style, const QStringList &days,
                 const ShownDetails &shown)
{
    return style == ResultsStyle::BySchedule ? results_by_schedule(db, words, days, shown)
                                             : grouped_results(db, words, style, days, shown);
}

Conditions matches_of_results(ResultsStyle style, const QStringList &days)
{
    // No condition lets every day through. By schedule must not leave here, because its two extra
    // limits below would be lost.
    if (days.isEmpty() && style != ResultsStyle::BySchedule)
        return {};
    Conditions matches = on_days(days);
    // The same limits as in the document by schedule, which skips the empty day and the clipboard
    // court. A count made with these conditions then covers the days and courts that are listed.
    if (style == ResultsStyle::BySchedule)
        matches.add("scheduledate<>'' and cid<>?", {cid_day_clipboard});
    return matches;
}

void add_undecided(Document &results, Database &db, const Words &words, Conditions matches)
{
    // The conditions came by value, so the caller's own stay as they were.
    matches.add(is_undecided);
    const auto count =
        static_cast<int>(db.number("select count(*) from schedule where " + matches.all(), matches.values));
    // With none the document gets no extra line. One match takes "has", two or more take "have".
    if (count > 0)
        add_texts(results,
                  {counted(count, words) + (count == 1 ? " has" : " have") + " points but no winner"});
}
